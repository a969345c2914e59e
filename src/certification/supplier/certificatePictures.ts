import type { PickedFile } from '@/components/upload/pickedFile';
import { uploadPictures } from '@/components/upload/uploadImage';
import { drawOnPhoto } from '@/device/photoDrawing';

/** File extensions of papers. */
export const accept = ['jpg', 'jpeg', 'bmp', 'png', 'webp', 'heic'] as const;

const TEXT = '仅限于小禾集认证使用';

/** A copy of a paper's picture that is good for the certification alone. */
export async function addWatermark({ uri, width = 0, height = 0 }: PickedFile): Promise<string> {
  const textSize = 0.08 * width;
  const x = (width - textSize * TEXT.length) / 2;
  const y = (height - textSize) / 2;
  return drawOnPhoto(uri, [{ position: { x, y }, text: TEXT, textSize, color: '#F51E1D80' }]);
}

/** Marks a picture and stores it; resolves with its address. */
export async function uploadMarked(file: PickedFile): Promise<string> {
  const uri = await addWatermark(file);
  const name = `${file.name.replace(/\.\w+$/, '')}.jpg`;
  const [url = ''] = await uploadPictures([{ ...file, uri, name, type: 'image/jpeg' }]);
  return url;
}
