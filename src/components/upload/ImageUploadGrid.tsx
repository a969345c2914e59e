import { useState } from 'react';
import { type ImageStyle, Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { KitIcon } from '@/components/icons/KitIcon';
import { onUploadError } from '@/components/overlay/dialogs';
import { CachedImage } from '@/components/picture/CachedImage';
import { pictures } from '@/images';
import { createStyle, getThemeValue } from '../theme';
import { ImageViewerModal } from './ImageViewerModal';
import { upload } from './miniProgramUpload';
import { MediaPickerButton } from './PickerButton';
import type { PickedFile, UploadPicture } from './pickedFile';
import { addressOf, thumbOf, type Viewable } from './viewable';

type Props = {
  /** With "add" the new pictures alone, with "remove" those that remain and the index removed. */
  onChange?: (files: UploadPicture[], kind: 'add' | 'remove', index?: number) => void;
  /** Why there is no picture; by default an alert tells it. */
  onFail?: (reason: unknown) => void;
  /** Without it the grid shows what it handed on last. */
  files?: readonly Viewable[];
  /** Shows the tile that adds pictures. */
  selectable?: boolean;
  multiple?: boolean;
  accept?: readonly string[];
  /** Megabytes for each picture. */
  limit?: number;
  /** Most pictures taken from one choice. */
  total?: number;
  /** Most thumbnails shown. */
  length?: number;
  disableDelete?: boolean;
  /** A press on a thumbnail opens the viewer. */
  preview?: boolean;
  styles?: {
    imageContainer?: StyleProp<ViewStyle>;
    image?: StyleProp<ImageStyle>;
    icon?: StyleProp<ViewStyle>;
    upload?: StyleProp<ViewStyle>;
  };
};

const THUMB = 52;

/** Thumbnails with a tile that adds more. The screen uploads what was picked. */
export function ImageUploadGrid({
  onChange,
  onFail = onUploadError,
  files,
  selectable = true,
  multiple,
  accept,
  limit = 5,
  total = 6,
  length = 6,
  disableDelete = false,
  preview = true,
  styles: given = {},
}: Props) {
  const [own, setOwn] = useState<readonly Viewable[]>([]);
  const [opened, setOpened] = useState<number>();
  const shown = files ?? own;

  function add(picked: PickedFile[]) {
    const taken = picked.slice(0, total);
    setOwn(taken);
    onChange?.(taken, 'add');
  }

  function remove(index: number) {
    const rest = shown.filter((_, place) => place !== index);
    setOwn(rest);
    onChange?.(rest as UploadPicture[], 'remove', index);
  }

  return (
    <View style={[styles.row, given.imageContainer]}>
      {shown.slice(0, length).map((picture, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may stand there twice
        <View key={`${index} ${addressOf(picture)}`}>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`查看第 ${index + 1} 张图片`}
            disabled={!preview}
            onPress={() => setOpened(index)}
          >
            <CachedImage
              source={thumbOf(picture, THUMB)}
              defaultSource={pictures['not-found']}
              style={[styles.thumb, given.image]}
            />
          </Pressable>
          {disableDelete ? null : (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={`删除第 ${index + 1} 张图片`}
              hitSlop={8}
              style={styles.badge}
              onPress={() => remove(index)}
            >
              <KitIcon svg name="xiaotushanchu" size={16} style={given.icon} />
            </Pressable>
          )}
        </View>
      ))}
      {selectable ? (
        <MediaPickerButton
          accessibilityLabel="添加图片"
          quality={1}
          multiple={multiple}
          mediaType="photo"
          fileTypes={accept}
          limit={limit}
          style={given.upload}
          onUpload={add}
          onError={onFail}
        >
          <View style={styles.add}>
            <KitIcon type="plus" size={32} color={getThemeValue('$image_picker_icon_color')} />
          </View>
        </MediaPickerButton>
      ) : null}
      {opened !== undefined ? (
        <ImageViewerModal
          imageUrls={shown.map((picture) => ({ url: addressOf(picture) }))}
          index={opened}
          onCancel={() => setOpened(undefined)}
        />
      ) : null}
    </View>
  );
}

/** The upload of mini-program screens. */
ImageUploadGrid.uploadFunc = upload;

const styles = createStyle({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  thumb: { width: THUMB, height: THUMB },
  badge: { position: 'absolute', top: -8, right: -8 },
  add: {
    width: 62,
    height: 62,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: '$image_picker_border_color',
  },
});
