import type { PickerResponse } from '@/device/pictures';
import { isAndroid } from '@/kernel/platform';

/** A picked picture. As it stands it can be a part of a multipart upload. */
export type PickedFile = Omit<
  PickerResponse,
  'data' | 'base64' | 'compressPath' | 'fileName' | 'uri' | 'type'
> & { uri: string; name: string; type: string };

/** A picked picture; it has a `url` once it is uploaded. */
export type UploadPicture = Partial<PickedFile> & { url?: string };

const PHOTOS = ['jpg', 'jpeg', 'bmp', 'png', 'gif'];
const VIDEOS = ['mp4'];

/** The file extensions that a kind of media may have. */
export function extensionsOf(mediaType: string | undefined, photos = PHOTOS): readonly string[] {
  if (mediaType === 'photo') return photos;
  return mediaType === 'video' ? VIDEOS : [...photos, ...VIDEOS];
}

/** A size that is not known is too large. */
export const checkFileSize = (bytes: unknown, limitInMegabytes: number) =>
  Math.ceil(Number(bytes) / 1024) <= 1024 * limitInMegabytes;

export function checkFileTypes(name: string, extensions: readonly string[]) {
  const extension = name.slice(name.lastIndexOf('.') + 1);
  return extension === 'unknown' || extensions.includes(extension.toLowerCase());
}

const lastSegment = (path: string) => path.slice(path.lastIndexOf('/') + 1);

/** An address inside the browser ends in no file name. */
const isFilePath = (uri: string) => !/^(blob|data):/.test(uri);

export function toPickedFile(picture: PickerResponse, multiple: boolean | undefined): PickedFile {
  const { data, base64, compressPath, fileName, uri = '', type, ...rest } = picture;
  const path = compressPath || uri;
  const ownName = (isAndroid && !multiple) || !isFilePath(path) ? fileName : undefined;
  return {
    ...rest,
    type: type || 'application/octet-stream',
    uri: isAndroid ? path : uri.replace('file://', ''),
    name: ownName || lastSegment(path),
  };
}
