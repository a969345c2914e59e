/*
 * Shows the app files and folders that exist only as entries of disk.files, keyed by URI. In the
 * base class, delete, exists and size work through the prefix search of filesIn, so they serve a
 * folder as well as a file.
 */
import { CACHE, filesIn, read, write } from '../files';
import { disk } from '../start';
import { SharedObject } from './objects';

/** FileSystemPath.kt. */
class Entry extends SharedObject {
  constructor(readonly uri: string) {
    super();
  }
  validatePath() {}
  delete() {
    for (const file of filesIn(this.uri)) disk.files.delete(file);
  }
  get exists() {
    return filesIn(this.uri).length > 0;
  }
  get size() {
    return filesIn(this.uri).reduce((sum, file) => sum + read(file).length, 0);
  }
}

/** FileSystemFile.kt. */
class FileSystemFile extends Entry {
  async bytes() {
    return new Uint8Array(read(this.uri));
  }
  write(content: Uint8Array) {
    write(this.uri, content);
  }
  get type() {
    return /\.jpe?g$/.test(this.uri) ? 'image/jpeg' : '';
  }
  get lastModified() {
    return disk.files.get(this.uri)?.changed ?? null;
  }
}

/** FileSystemDirectory.kt. */
class FileSystemDirectory extends Entry {
  constructor(uri: string) {
    // The closing slash keeps the folder "a" from matching files in "ab".
    super(uri.replace(/\/?$/, '/'));
  }
  listAsRecords() {
    const length = this.uri.length;
    // Keeps the first step below the folder: "b/c.txt" becomes "b/", which the Set then lists
    // once.
    const names = filesIn(this.uri).map((uri) => uri.slice(length).replace(/\/.*/, '/'));
    return [...new Set(names)].map((name) => ({
      uri: this.uri + name,
      isDirectory: name.endsWith('/'),
    }));
  }
}

/** FileSystemModule.kt of expo-file-system. */
export const FileSystem = { FileSystemDirectory, FileSystemFile, cacheDirectory: CACHE };
