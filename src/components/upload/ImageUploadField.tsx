import { useRef, useState } from 'react';
import {
  type ImageStyle,
  Pressable,
  type StyleProp,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { onUploadError } from '@/components/overlay/dialogs';
import { CachedImage, type CachedImageProps } from '@/components/picture/CachedImage';
import { pictures } from '@/images';
import { createStyle } from '../theme';
import { ImagePickerTrigger } from './PickerButton';
import type { PickedFile, UploadPicture } from './pickedFile';
import { thumbOf, type Viewable } from './viewable';

type Props = {
  /** With "add" the picked file, with "remove" an empty record. */
  onChange?: (
    file: UploadPicture,
    kind: 'add' | 'remove',
    extra: undefined,
    imgKey: string,
    /** Makes the tile show the picture once it is uploaded. */
    show?: (picture: Viewable) => void,
  ) => void;
  /** Called with the reason when there is no picture; by default an alert shows it. */
  onFail?: (reason: unknown) => void;
  /** Megabytes. */
  limit?: number;
  accept?: readonly string[];
  imgBtnSize?: number;
  delBtnSize?: number;
  /** Handed back in `onChange`, for screens with several tiles. */
  imgKey?: string;
  enable?: boolean;
  /** The picture held at first. */
  imgUrl?: string;
  trggerIcon?: CachedImageProps['source'];
  deleteicon?: CachedImageProps['source'];
  /** Shows a text in the empty tile that asks for a picture; a disabled empty tile isn't drawn. */
  fromSalesmanAuth?: boolean;
  styles?: {
    container?: StyleProp<ViewStyle>;
    image?: StyleProp<ImageStyle>;
    del?: StyleProp<ViewStyle>;
  };
};

const ACCEPTED = ['jpg', 'jpeg', 'bmp', 'png', 'gif', 'webp', 'heic'];

/** A tile for one picture. The screen uploads what was picked and then has the tile show it. */
export function ImageUploadField({
  onChange,
  onFail = onUploadError,
  limit = 30,
  accept = ACCEPTED,
  imgBtnSize = 80,
  delBtnSize = 20,
  imgKey = 'default',
  enable = true,
  imgUrl,
  trggerIcon = pictures.add,
  deleteicon = pictures.del,
  fromSalesmanAuth = false,
  styles: given = {},
}: Props) {
  const [shown, setShown] = useState<Viewable | undefined>(imgUrl || undefined);
  const choice = useRef(0);

  function add(files: PickedFile[]) {
    const [file] = files;
    if (!file || files.length > 1) return;
    const turn = ++choice.current;
    // An upload may end after the picture was removed or another one chosen.
    const show = (picture: Viewable) => {
      if (turn === choice.current) setShown(picture);
    };
    onChange?.(file, 'add', undefined, imgKey, show);
  }

  function remove() {
    choice.current++;
    setShown(undefined);
    onChange?.({}, 'remove', undefined, imgKey);
  }

  const size = { width: imgBtnSize, height: imgBtnSize };
  const picture = (
    <CachedImage
      source={shown ? thumbOf(shown, imgBtnSize) : trggerIcon}
      defaultSource={shown && pictures['not-found']}
      style={[size, shown && given.image]}
    />
  );
  if (!enable) return shown || !fromSalesmanAuth ? picture : null;
  return (
    <View style={[styles.tile, given.container]}>
      <ImagePickerTrigger
        style={styles.trigger}
        accessibilityLabel={shown ? '更换图片' : '上传图片'}
        quality={0.4}
        multiple={false}
        mediaType="photo"
        limit={limit}
        fileTypes={accept}
        onUpload={add}
        onError={onFail}
      >
        {picture}
        {fromSalesmanAuth && !shown ? <Text style={styles.hint}>请上传图片</Text> : null}
      </ImagePickerTrigger>
      {shown ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="删除图片"
          hitSlop={8}
          onPress={remove}
          style={[
            styles.badge,
            { width: delBtnSize, height: delBtnSize, borderRadius: delBtnSize / 2 },
            given.del,
          ]}
        >
          <CachedImage source={deleteicon} style={styles.cross} />
        </Pressable>
      ) : null}
    </View>
  );
}

const styles = createStyle({
  tile: { width: 80, height: 80 },
  trigger: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  hint: { marginTop: 4, fontSize: 12, color: '$lightGray' },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    overflow: 'hidden',
    backgroundColor: '$primaryColor',
  },
  cross: { width: '100%', height: '100%' },
});
