import { CODE_KINDS } from './codeKinds';

/** The codes in a picture. */
export async function decodePicture(address: string): Promise<string[]> {
  const { scanFromURLAsync } = await import('expo-camera');
  const codes = await scanFromURLAsync(address, Object.values(CODE_KINDS));
  return codes.map(({ data }) => data);
}

/** Phones need no decoder of ours: see the twin of this file. */
export const prepareDecoder = async () => {};
