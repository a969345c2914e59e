/** A file or a folder on the phone. */
export type FileOnPhone = {
  uri: string;
  name: string;
  /** By its extension. */
  type?: string;
  size: number | null;
  lastModified: number | null;
  bytes(): Promise<Uint8Array<ArrayBuffer>>;
  write(content: Uint8Array): void;
  delete(): void;
};
type Folder = FileOnPhone & { exists: boolean; list(): FileOnPhone[] };

/** What we use of the file library, whose types for browsers are empty. */
type Library = {
  Paths: { cache: Folder };
  File: new (...path: (string | Folder)[]) => FileOnPhone;
  Directory: new (parent: Folder, name: string) => Folder;
};

export const loadFiles = async () => (await import('expo-file-system')) as unknown as Library;
