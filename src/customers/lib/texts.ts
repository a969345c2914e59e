/** Cuts a long name, so that it fits its place. */
export const cut = (name = '', length = 7) =>
  name.length > length ? `${name.slice(0, length)}...` : name;

export const channelText = (channel?: string | null) => (channel ? `（${cut(channel)}）` : '');

/** A shop and its customer channel, as lists show them. */
export const shopText = (shop?: string, channel?: string | null) =>
  cut(shop) + channelText(channel);
