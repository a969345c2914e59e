/**
 * SHA-256 in lower-case hexadecimal: passwords leave the device only in this form. Its code comes
 * once something is sent with it, so that no other screen waits for it.
 */
export const digestOf = async (text: string): Promise<string> =>
  (await import('./passwordDigest')).passwordDigest(text);
