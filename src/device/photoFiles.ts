import { loadFiles } from './files';
import { onPhone } from './phone';
import { withoutNotes } from './photoPosition';

/** The address of a photo that no longer tells where it was taken. */
export async function withoutPosition(address: string): Promise<string> {
  if (!onPhone) return address;
  const { File, Paths } = await loadFiles();
  const photo = new File(address.startsWith('/') ? `file://${address}` : address);
  const content = await photo.bytes();
  const clean = withoutNotes(content);
  if (clean === content) return address;
  // A copy that the picker made can be overwritten; a photo of the album must stay as it is.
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
  const { Paths } = await loadFiles();
  for (const entry of Paths.cache.list())
    if (entry.name === PICKED || /\.(jpe?g|png)$/i.test(entry.name)) entry.delete();
}
