const LENGTH = 7;

const cut = (name: string) => (name.length > LENGTH ? `${name.slice(0, LENGTH)}...` : name);

/** A shop and its customer channel, as short as a list needs them. */
export const shopText = (shop = '', channel?: string | null) => cut(shop) + channelText(channel);

export const channelText = (channel?: string | null) => (channel ? `（${cut(channel)}）` : '');
