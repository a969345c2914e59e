import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** For `digestOf`, which brings this when it is needed. */
export const passwordDigest = (password: string) => bytesToHex(sha256(utf8ToBytes(password)));
