import { imagePicker, type PickerResponse } from '@/device/pictures';
import {
  checkFileSize,
  checkFileTypes,
  extensionsOf,
  type PickedFile,
  toPickedFile,
} from './pickedFile';

export type PickOptions = {
  multiple?: boolean;
  /** 0 to 1. */
  quality?: number;
  /** "photo" or "video"; without it both will do. */
  mediaType?: string;
  /** Megabytes that one picture may have. */
  limit?: number;
  /** Accepted file extensions, lower-case. */
  fileTypes?: readonly string[];
  /** Pictures come from the album alone. */
  noTakePhotoButton?: boolean;
  /** The camera opens at once: old pictures won't do. */
  noAlbumButton?: boolean;
};

/** What a caller is told when a picture is refused. */
export type Refusals = {
  tooLarge: (limit: number) => unknown;
  wrongType: () => unknown;
};

type Handlers = {
  onFiles: (files: PickedFile[]) => void;
  onFail: ((reason: unknown) => void) | undefined;
  onCancel?: () => void;
  refusals: Refusals;
};

/** Lets the user take or choose pictures. One that is refused refuses the whole choice. */
export function pickFiles(options: PickOptions, { onFiles, onFail, onCancel, refusals }: Handlers) {
  const { multiple, quality, mediaType, limit = 5, noTakePhotoButton, noAlbumButton } = options;
  const extensions = options.fileTypes ?? extensionsOf(mediaType);

  function receive(answer: PickerResponse | PickerResponse[]) {
    const pictures = [answer].flat();
    if (pictures.some(({ didCancel, customButton }) => didCancel || customButton))
      return onCancel?.();
    const error = pictures.find((picture) => picture.error)?.error;
    if (error) return onFail?.(error);
    if (!pictures.every(({ fileSize }) => checkFileSize(fileSize, limit)))
      return onFail?.(refusals.tooLarge(limit));
    if (!pictures.every((picture) => checkFileTypes(nameOf(picture), extensions)))
      return onFail?.(refusals.wrongType());
    onFiles(pictures.map((picture) => toPickedFile(picture, multiple)));
  }

  imagePicker.showImagePicker(
    {
      title: '请选择',
      cancelButtonTitle: '取消',
      takePhotoButtonTitle: noTakePhotoButton ? '' : '拍照',
      chooseFromLibraryButtonTitle: noAlbumButton ? '' : '相册',
      ...(multiple !== undefined && { multiple }),
      ...(quality !== undefined && { quality }),
      ...(mediaType !== undefined && { mediaType }),
      storageOptions: { skipBackup: true },
      allowsEditing: false,
      permissionDenied: {
        title: '权限获取失败',
        text: '为了正常使用图片功能，请开始相机及相册访问权限',
        reTryTitle: '前往设置',
        okTitle: '取消',
      },
    },
    receive,
  );
}

const nameOf = ({ compressPath, fileName, uri }: PickerResponse) =>
  compressPath || fileName || uri || '';
