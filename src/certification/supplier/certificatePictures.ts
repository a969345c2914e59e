import type { PickedFile } from '@/components/upload/pickedFile';
import { uploadPictures } from '@/components/upload/uploadImage';
import { writeOnPhoto } from '@/device/photoDrawing';

/** File extensions of papers. */
export const accept = ['jpg', 'jpeg', 'bmp', 'png', 'webp', 'heic'] as const;

/** A copy of a paper's picture that is good for the certification alone. */
export const addWatermark = (picture: string): Promise<string> =>
  writeOnPhoto(picture, { text: '仅限于小禾集认证使用', size: 0.08, color: '#F51E1D80' });

/** Marks a picture and stores it; resolves with its address. */
export async function uploadMarked(file: PickedFile): Promise<string> {
  const uri = await addWatermark(file.uri);
  const name = `${file.name.replace(/\.\w+$/, '')}.jpg`;
  const [url = ''] = await uploadPictures([{ ...file, uri, name, type: 'image/jpeg' }]);
  return url;
}
