import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** Only for `digestOf`, which loads this file when it needs it. */
export const passwordDigest = (password: string) => bytesToHex(sha256(utf8ToBytes(password)));
