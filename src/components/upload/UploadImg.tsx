import {
  type ImageStyle,
  type StyleProp,
  Text,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useFormValue } from '@/components/form/dataForm/useFormValue';
import { AskingField } from '@/components/form/Field';
import { Icon } from '@/components/icons/Icon';
import { toast } from '@/components/overlay/toast';
import { createStyle, themes } from '@/components/theme';
import { ImagePickerTrigger } from './PickerButton';
import { PictureField } from './PictureField';
import type { PickedFile } from './pickedFile';
import { updaeImge } from './uploadImage';

export interface UploadImgProps {
  /** Key of the list of addresses in the form. */
  name: string;
  /** Most pictures. */
  total?: number;
  /** Megabytes for each picture. */
  limit?: number;
  accept?: readonly string[];
  /** Several pictures may be chosen at once. */
  multiple?: boolean;
  selectable?: boolean;
  disableDelete?: boolean;
  /** A touch on a picture opens it. */
  preview?: boolean;
  /** Doesn't mark the first picture as the main one. */
  noMainIcon?: boolean;
  /** Pictures come from the album alone. */
  noTakePhotoButton?: boolean;
  /** Stores a picture in place of `updaeImge`; a failure may also be an answer without `url`. */
  uploadMethod?: (files: PickedFile[]) => Promise<{ url?: string } | undefined>;
  /** Called with a text that says why a picture was refused; by default a toast shows it. */
  onFail?: (reason: string) => unknown;
  styles?: {
    imageContainer?: StyleProp<ViewStyle>;
    image?: StyleProp<ImageStyle>;
    icon?: StyleProp<ViewStyle>;
  };
}

/** A list of pictures in a form, the first of them the main one. */
export function UploadImg({
  name,
  total = 6,
  limit = 5,
  multiple = false,
  noMainIcon = false,
  noTakePhotoButton = true,
  uploadMethod = updaeImge,
  onFail = toast.fail,
  ...look
}: UploadImgProps) {
  // Four tiles to a row, beside the margins of a card.
  const { width } = useWindowDimensions();
  const size = Math.min(70, Math.floor((width - 48 - 3 * 12) / 4));
  const [urls = [], write] = useFormValue<readonly string[]>(name);

  // An answer names one picture, so each one is sent by itself.
  async function send(file: PickedFile) {
    const url = (await uploadMethod([file]))?.url;
    if (!url) throw new Error('upload failed');
    return url;
  }

  return (
    <AskingField value={name}>
      <PictureField
        {...look}
        value={urls}
        onChange={write}
        max={total}
        limit={limit}
        quality={0.8}
        multiple={multiple}
        noTakePhotoButton={noTakePhotoButton}
        size={size}
        upload={(files) => Promise.all(files.map(send))}
        trigger={ImagePickerTrigger}
        onFail={(reason) => void onFail(String(reason))}
        firstMark={noMainIcon ? undefined : <Text style={styles.main}>主图</Text>}
        addTile={
          <View style={[styles.add, { width: size, height: size }]}>
            <Icon type="camera" size={26} color={themes.$lightGray} />
            <Text style={styles.count}>{`${urls.length}/${total}`}</Text>
          </View>
        }
      />
    </AskingField>
  );
}

const styles = createStyle({
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: '$colorBackground',
  },
  count: { marginTop: 4, fontSize: 12, color: '$lightGray' },
  main: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: 32,
    height: 15,
    lineHeight: 15,
    fontSize: 10,
    textAlign: 'center',
    color: '$white',
    backgroundColor: '$brand_color',
  },
});
