import { cbc } from '@noble/ciphers/aes.js';
import { utf8ToBytes } from '@noble/ciphers/utils.js';
import { settings } from '@/kernel/settings';

/** The server decrypts login fields only of requests that carry this as `appVersion`. */
export const NeedAESEncryptAppVersion = '1.11.3';

const latin1 = (text: string) => Uint8Array.from(text, (character) => character.charCodeAt(0));

/** AES-128-CBC with the key as initialisation vector, as Base64: what the server expects. */
export function aesEncrypt(value: string | number, key = settings.fieldKey) {
  const bytes = cbc(latin1(key), latin1(key)).encrypt(utf8ToBytes(String(value)));
  return btoa(String.fromCharCode(...bytes));
}
