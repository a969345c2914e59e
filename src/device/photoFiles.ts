import { onPhone } from './phone';
import { withoutNotes } from './photoPosition';

/** What the file library has on a phone; its types for browsers are empty. */
type FileOnPhone = {
  uri: string;
  name: string;
  bytes(): Promise<Uint8Array<ArrayBuffer>>;
  write(content: Uint8Array): void;
  delete(): void;
};
type Cache = { uri: string; list(): FileOnPhone[] };
type Library = { File: new (...path: unknown[]) => FileOnPhone; Paths: { cache: Cache } };

const loadLibrary = async () => (await import('expo-file-system')) as unknown as Library;

/** The address of a photo that no longer tells where it was taken. */
export async function withoutPosition(address: string): Promise<string> {
  if (!onPhone) return address;
  const { File, Paths } = await loadLibrary();
  const photo = new File(address.startsWith('/') ? `file://${address}` : address);
  const content = await photo.bytes();
  const clean = withoutNotes(content);
  if (clean === content) return address;
  // What the picker has copied is the app's own; a photo of the album stays as it is.
  const isOwn = photo.uri.startsWith(Paths.cache.uri);
  const copy = isOwn ? photo : new File(Paths.cache, `sent-${photo.name}`);
  copy.write(clean);
  return copy.uri;
}

/** Where the picker keeps its copies. */
const PICKED = 'ImagePicker';

/** Deletes the copies of photos that were picked, stamped or drawn: papers and identity cards. */
export async function forgetPhotos(): Promise<void> {
  if (!onPhone) return;
  const { Paths } = await loadLibrary();
  for (const entry of Paths.cache.list())
    if (entry.name === PICKED || /\.(jpe?g|png)$/i.test(entry.name)) entry.delete();
}
