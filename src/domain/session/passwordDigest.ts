import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** Passwords leave the device only in this form: SHA-256 in lower-case hexadecimal. */
export const passwordDigest = (password: string) => bytesToHex(sha256(utf8ToBytes(password)));
