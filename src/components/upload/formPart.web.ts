import type { UploadPicture } from './pickedFile';

/** A browser's form wants the content itself. */
export async function formPart({ uri = '', name = '', type }: UploadPicture): Promise<Blob> {
  const content = await (await fetch(uri)).blob();
  return new File([content], name, { type: content.type || type });
}
