/** A name as short as its place wants it. */
export const cut = (name = '', length = 7) =>
  name.length > length ? `${name.slice(0, length)}...` : name;

export const channelText = (channel?: string | null) => (channel ? `（${cut(channel)}）` : '');

/** A shop and its customer channel, as lists name them. */
export const shopText = (shop?: string, channel?: string | null) =>
  cut(shop) + channelText(channel);
