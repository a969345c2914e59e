/*
 * Reads a picked picture from its address and makes a `File` of what `withoutNotes` returns.
 */
import { withoutNotes } from '@/device/photoPosition';
import type { UploadPicture } from './pickedFile';

/** A browser's form wants the content itself. */
export async function formPart({ uri = '', name = '', type }: UploadPicture): Promise<Blob> {
  const content = await (await fetch(uri)).blob();
  const photo = withoutNotes(new Uint8Array(await content.arrayBuffer()));
  // The content's own type goes before the picked one.
  return new File([photo], name, { type: content.type || type });
}
