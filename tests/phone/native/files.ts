/*
 * Keeps files as entries of the shared disk.files, where a folder is only a prefix of URIs.
 */
import { disk } from './start';

/** The app's cache folder. */
export const CACHE = 'file:///data/user/0/app/cache/';

export const filesIn = (folder: string) =>
  [...disk.files.keys()].filter((uri) => uri.startsWith(folder));

export function read(uri: string): Uint8Array {
  const file = disk.files.get(uri);
  if (!file) throw new Error(`${uri}: open failed: ENOENT (No such file or directory)`);
  return file.content;
}

/**
 * Copies the bytes, so later changes to the caller's array don't reach the file.
 */
export const write = (uri: string, content: Uint8Array) =>
  void disk.files.set(uri, { content: new Uint8Array(content), changed: Date.now() });
