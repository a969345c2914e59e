import { toast } from '@/components/overlay/toast';
import type { PickedFile } from '@/components/upload/pickedFile';
import {
  type PickHandlers,
  type PickOptions,
  pickFiles,
  receiveFiles,
} from '@/components/upload/pickFiles';
import { uploadPictures } from '@/components/upload/uploadImage';
import type { Permission } from '@/device/permissions';
import { stampPhoto } from '@/device/photoDrawing';
import type { PickerResponse } from '@/device/pictures';
import { getPosition } from '@/device/position';
import { geocode } from '@/domain/area/mapApi';
import { toMapLocation } from '@/domain/area/mapPosition';
import { checkMultiplePermissions } from '@/kernel/permissions';
import { isAndroid } from '@/kernel/platform';
import { within } from '@/kernel/utils';

/** The system grants the exact position only together with the coarse one. */
const PERMISSIONS: readonly Permission[] = [
  'android.permission.ACCESS_FINE_LOCATION',
  'android.permission.ACCESS_COARSE_LOCATION',
  'android.permission.WRITE_EXTERNAL_STORAGE',
  'android.permission.CAMERA',
];
const LOCATE_TIME_LIMIT = 15_000;
const MEGABYTES = 12;
const FILE_TYPES = ['jpg', 'jpeg', 'bmp', 'png', 'gif', 'webp', 'heic'];

/** The address where the phone is. `isOff`: the position is not allowed, or can't be found. */
export async function findAddress(): Promise<{ address?: string; isOff?: boolean }> {
  // On other systems the position service and the camera ask for permissions by themselves.
  if (isAndroid && !(await checkMultiplePermissions(PERMISSIONS))) return { isOff: true };
  const position = await within(LOCATE_TIME_LIMIT, getPosition()).catch(() => undefined);
  if (!position) return { isOff: true };
  const place = await within(LOCATE_TIME_LIMIT, geocode(toMapLocation(position))).catch(
    () => undefined,
  );
  return { address: place?.address };
}

const OPTIONS: PickOptions = {
  quality: 0.4,
  mediaType: 'photo',
  limit: MEGABYTES,
  fileTypes: FILE_TYPES,
  noAlbumButton: true,
};

const handlersFor = (done: (photo?: PickedFile) => void): PickHandlers => ({
  onFiles: ([photo]) => done(photo),
  onCancel: () => done(),
  onFail: (reason) => {
    toast.info(reason instanceof Error ? reason.message : '拍照失败，请重试');
    done();
  },
  refusals: {
    tooLarge: (limit) => new Error(`照片不能超过${limit}M，请重新拍照`),
    wrongType: () => new Error('照片格式不支持，请重新拍照'),
  },
});

/** Takes a photo with the camera. Without one the user has been told why. */
export const takePhoto = (onAnswer: () => void) =>
  new Promise<PickedFile | undefined>((done) => pickFiles(OPTIONS, handlersFor(done), onAnswer));

/** The same for a photo that was taken before the system restarted the app. */
export const receivePhoto = (picture: PickerResponse) =>
  new Promise<PickedFile | undefined>((done) => receiveFiles(picture, OPTIONS, handlersFor(done)));

export type Proof = { stamped: string; url: string };

/** Stamps the photo and uploads it. Resolves with its address on the phone and on the server. */
export async function storeProof(photo: PickedFile, stamp: string): Promise<Proof> {
  const stamped = await stampPhoto(addressOf(photo.uri), stamp);
  const file = { ...photo, uri: stamped, type: 'image/jpeg', name: `check-in-${Date.now()}.jpg` };
  const [url = ''] = await uploadPictures([file]);
  return { stamped, url };
}

/** The phone's picker gives a compressed picture as a path without "file://". */
export const addressOf = (path: string) => (path.startsWith('/') ? `file://${path}` : path);

const DAYS = ['日', '一', '二', '三', '四', '五', '六'];

/** When a photo was taken, as its stamp tells: 9:5, 2024/5/5 星期日. */
export const stampTexts = (at: Date) => ({
  time: `${at.getHours()}:${at.getMinutes()}`,
  day: `${at.getFullYear()}/${at.getMonth() + 1}/${at.getDate()} 星期${DAYS[at.getDay()]}`,
});
