/** The files that users have uploaded, by name. */
export type FilesState = {
  uploads: Map<string, { type: string; bytes: Uint8Array<ArrayBuffer> }>;
};

export const createFiles = (): FilesState => ({ uploads: new Map() });
