import { type ReactNode, useState } from 'react';
import {
  ActivityIndicator,
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { KitIcon } from '@/components/icons/KitIcon';
import { onUploadError } from '@/components/overlay/dialogs';
import { CachedImage } from '@/components/picture/CachedImage';
import { pictures } from '@/images';
import { createStyle, getThemeValue } from '../theme';
import { ImageViewerModal } from './ImageViewerModal';
import { upload } from './miniProgramUpload';
import { MediaPickerButton } from './PickerButton';
import type { PickedFile, UploadPicture } from './pickedFile';
import { addressOf, isSending, thumbOf, type Viewable } from './viewable';

export type ImageUploadGridProps = {
  /** With "add" the new pictures alone, with "remove" those that remain and the index removed. */
  onChange?: (files: UploadPicture[], kind: 'add' | 'remove', index?: number) => void;
  /** Lets the viewer offer another picture in place of the one it shows. */
  onReplace?: (index: number, file: PickedFile) => void;
  /** Called with the reason when there is no picture; by default an alert shows it. */
  onFail?: (reason: unknown) => void;
  /** Without it the grid shows what it handed on last. */
  files?: readonly Viewable[];
  /** Shows the tile that adds pictures. */
  selectable?: boolean;
  multiple?: boolean;
  accept?: readonly string[];
  /** Megabytes for each picture. */
  limit?: number;
  /** 0 to 1. */
  quality?: number;
  /** Most pictures taken from one choice. */
  total?: number;
  /** Most thumbnails shown. */
  length?: number;
  disableDelete?: boolean;
  /** A press on a thumbnail opens the viewer. */
  preview?: boolean;
  /** Width and height of the thumbnails. */
  size?: number;
  /** Drawn in the tile that adds pictures. */
  addTile?: ReactNode;
  /** Marks the first picture, and the tile for it while there is none. */
  firstMark?: ReactNode;
  /** Pictures come from the album alone. */
  noTakePhotoButton?: boolean;
  /** Decides whether `onFail` gets the reason of a refusal as a text or as an error. */
  trigger?: typeof MediaPickerButton;
  styles?: {
    imageContainer?: StyleProp<ViewStyle>;
    image?: StyleProp<ImageStyle>;
    icon?: StyleProp<ViewStyle>;
    upload?: StyleProp<ViewStyle>;
  };
};

/** Thumbnails with a tile that adds more. The screen uploads what was picked. */
export function ImageUploadGrid({
  onChange,
  onReplace,
  onFail = onUploadError,
  files,
  selectable = true,
  multiple,
  accept,
  limit = 5,
  quality = 1,
  total = 6,
  length = 6,
  disableDelete = false,
  preview = true,
  size = 52,
  addTile,
  firstMark,
  noTakePhotoButton,
  trigger: Trigger = MediaPickerButton,
  styles: given = {},
}: ImageUploadGridProps) {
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

  const picking = {
    mediaType: 'photo',
    fileTypes: accept,
    limit,
    quality,
    noTakePhotoButton,
    onError: onFail,
  };
  const frame = { width: size, height: size };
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
              source={thumbOf(picture, size)}
              defaultSource={pictures['not-found']}
              style={[frame, given.image]}
            />
            {isSending(picture) ? (
              <View accessibilityLabel="上传中" style={styles.sending}>
                <ActivityIndicator color="#FFFFFF" />
              </View>
            ) : null}
            {index === 0 ? firstMark : null}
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
        <Trigger
          {...picking}
          accessibilityLabel="添加图片"
          multiple={multiple}
          total={total}
          style={given.upload}
          onUpload={add}
        >
          {addTile ?? (
            <View style={styles.add}>
              <KitIcon type="plus" size={32} color={getThemeValue('$image_picker_icon_color')} />
            </View>
          )}
          {shown.length === 0 ? firstMark : null}
        </Trigger>
      ) : null}
      {opened !== undefined ? (
        <ImageViewerModal
          imageUrls={shown.map((picture) => ({ url: addressOf(picture) }))}
          index={opened}
          onCancel={() => setOpened(undefined)}
          action={
            onReplace &&
            ((index) => (
              <Trigger
                {...picking}
                accessibilityLabel="更换图片"
                multiple={false}
                onUpload={([file]) => {
                  setOpened(undefined);
                  if (file) onReplace(index, file);
                }}
              >
                <Text style={styles.replace}>更换图片</Text>
              </Trigger>
            ))
          }
        />
      ) : null}
    </View>
  );
}

/** The upload of mini-program screens. */
ImageUploadGrid.uploadFunc = upload;

const styles = createStyle({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  sending: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
  // White, as the picture would show through the cross, which is cut out of its disc.
  badge: { position: 'absolute', top: -8, right: -8, borderRadius: 8, backgroundColor: '$white' },
  add: {
    width: 62,
    height: 62,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: '$image_picker_border_color',
  },
  replace: {
    paddingHorizontal: 20,
    lineHeight: 36,
    borderRadius: 18,
    overflow: 'hidden',
    fontSize: 15,
    color: '$white',
    backgroundColor: 'rgba(255,255,255,0.25)',
  },
});
