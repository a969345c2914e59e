import { CachedImage } from '@/components/picture/CachedImage';
import { pictures } from '@/images';
import { ImageUploadGrid, type ImageUploadGridProps } from './ImageUploadGrid';
import type { PickedFile } from './pickedFile';
import { uploadPictures } from './uploadImage';
import { type PictureValue, type Upload, usePictureUploads } from './usePictureUploads';

type Look = Pick<
  ImageUploadGridProps,
  | 'accept'
  | 'addTile'
  | 'firstMark'
  | 'noTakePhotoButton'
  | 'onFail'
  | 'preview'
  | 'styles'
  | 'trigger'
>;

export interface PictureFieldProps extends Partial<PictureValue>, Look {
  /** Most pictures. */
  max?: number;
  /** Several pictures may be chosen at once; by default where there is room for them. */
  multiple?: boolean;
  /** Shows the pictures alone. */
  disabled?: boolean;
  /** False: no more pictures are taken. */
  selectable?: boolean;
  disableDelete?: boolean;
  /** Megabytes for each picture. */
  limit?: number;
  /** 0 to 1: how much of a photo's detail is kept. */
  quality?: number;
  /** Width and height of a picture. */
  size?: number;
  upload?: Upload;
}

const ACCEPTED = ['jpg', 'jpeg', 'bmp', 'png', 'gif', 'webp', 'heic'];

/**
 * Pictures from the camera or the album, uploaded as soon as they are chosen. They can be looked
 * at, deleted and replaced.
 */
export function PictureField({
  value: given = [],
  onChange,
  max = 1,
  multiple = true,
  disabled = false,
  selectable = true,
  disableDelete = false,
  limit = 10,
  quality = 0.4,
  size = 72,
  upload = uploadPictures,
  ...look
}: PictureFieldProps) {
  // Records may hold pictures without an address.
  const value = given.filter(Boolean);
  const { sending, add, drop, change } = usePictureUploads({ value, onChange }, upload);

  // A picture that uploads covers the one that it replaces.
  const shown = [
    ...value.map((url) => sending.find(({ replaces }) => replaces === url) ?? url),
    ...sending.filter(({ replaces }) => !replaces || !value.includes(replaces)),
  ];

  function remove(index: number) {
    const picture = shown[index];
    if (typeof picture === 'object') drop(picture);
    else change(value.filter((_, place) => place !== index));
  }
  function replace(index: number, file: PickedFile) {
    const picture = shown[index];
    if (typeof picture === 'object') drop(picture);
    add([file], typeof picture === 'object' ? picture.replaces : picture);
  }

  return (
    <ImageUploadGrid
      files={shown.map((picture) =>
        typeof picture === 'object' ? { uri: picture.file.uri, isSending: true } : picture,
      )}
      length={shown.length}
      total={max - shown.length}
      multiple={multiple && max - shown.length > 1}
      selectable={selectable && !disabled && shown.length < max}
      disableDelete={disabled || disableDelete}
      accept={ACCEPTED}
      limit={limit}
      quality={quality}
      size={size}
      addTile={<CachedImage source={pictures.add} style={{ width: size, height: size }} />}
      onChange={(files, kind, index = 0) =>
        kind === 'add' ? add(files as PickedFile[]) : remove(index)
      }
      onReplace={disabled || disableDelete || !selectable ? undefined : replace}
      {...look}
    />
  );
}
