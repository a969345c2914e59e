import { withoutPosition } from '@/device/photoFiles';
import type { UploadPicture } from './pickedFile';

/** React Native's fetch takes a file by its address, and streams it; metro.config.js keeps it. */
export async function formPart(file: UploadPicture): Promise<Blob> {
  const uri = file.uri && (await withoutPosition(file.uri));
  return { ...file, uri } as unknown as Blob;
}
