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
  /** Most pictures that may be chosen at once. */
  total?: number;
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

export type PickHandlers = {
  onFiles: (files: PickedFile[]) => void;
  onFail: ((reason: unknown) => void) | undefined;
  onCancel?: () => void;
  refusals: Refusals;
};

/** Hands on what the user has taken or chosen. One picture that is refused refuses the whole choice. */
export function receiveFiles(
  answer: PickerResponse | PickerResponse[],
  { multiple, mediaType, limit = 5, fileTypes = extensionsOf(mediaType) }: PickOptions,
  { onFiles, onFail, onCancel, refusals }: PickHandlers,
) {
  const pictures = [answer].flat();
  if (pictures.some(({ didCancel, customButton }) => didCancel || customButton))
    return onCancel?.();
  const error = pictures.find((picture) => picture.error)?.error;
  if (error) return onFail?.(error);
  if (!pictures.every(({ fileSize }) => checkFileSize(fileSize, limit)))
    return onFail?.(refusals.tooLarge(limit));
  if (!pictures.every((picture) => checkFileTypes(nameOf(picture), fileTypes)))
    return onFail?.(refusals.wrongType());
  onFiles(pictures.map((picture) => toPickedFile(picture, multiple)));
}

/** Lets the user take or choose pictures; `onAnswer` is called first, whatever he does. */
export function pickFiles(options: PickOptions, handlers: PickHandlers, onAnswer = () => {}) {
  const { multiple, total, quality, mediaType, noTakePhotoButton, noAlbumButton } = options;
  imagePicker.showImagePicker(
    {
      title: '请选择',
      cancelButtonTitle: '取消',
      takePhotoButtonTitle: noTakePhotoButton ? '' : '拍照',
      chooseFromLibraryButtonTitle: noAlbumButton ? '' : '相册',
      ...(multiple !== undefined && { multiple }),
      ...(multiple && total && { selectionLimit: total }),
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
    (answer) => {
      onAnswer();
      receiveFiles(answer, options, handlers);
    },
  );
}

const nameOf = ({ compressPath, fileName, uri }: PickerResponse) =>
  compressPath || fileName || uri || '';
