import { type ReactNode, type Ref, useImperativeHandle } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import type { PickedFile } from './pickedFile';
import { type PickOptions, pickFiles, type Refusals } from './pickFiles';

export type PickerButtonHandle = { onPress: () => void };

type Common = PickOptions & {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Why there is no picture. */
  onError?: (reason: unknown) => void;
  ref?: Ref<PickerButtonHandle>;
  accessibilityLabel?: string;
};

type Plain = { upload?: undefined; onUpload?: (files: PickedFile[]) => void };
/** With an upload function of its own the caller gets the call, ready to be made. */
type Uploading<T> = {
  upload: (files: PickedFile[]) => T;
  onUpload?: (start: () => T) => void;
};

export type PickerButtonProps<T = unknown> = Common & (Plain | Uploading<T>);

function PickerButton<T>(props: PickerButtonProps<T> & { refusals: Refusals }) {
  const { children, style, onError, ref, accessibilityLabel = '选择图片', refusals } = props;

  function onPress() {
    pickFiles(props, {
      refusals,
      onFail: onError,
      onFiles(files) {
        if (props.upload) {
          const { upload } = props;
          props.onUpload?.(() => upload(files));
        } else props.onUpload?.(files);
      },
    });
  }

  useImperativeHandle(ref, () => ({ onPress }));
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      style={style}
      onPress={onPress}
    >
      {children}
    </Pressable>
  );
}

const inWords: Refusals = {
  tooLarge: (limit) => `文件不能超过${limit}M`,
  wrongType: () => '文件类型不支持',
};

const asErrors: Refusals = {
  tooLarge: (limit) => Object.assign(new Error('file size exceeds limit'), { limit }),
  wrongType: () => new Error('file type does not match'),
};

/** An area whose press lets the user take or choose pictures. Refusals come as texts. */
export const ImagePickerTrigger = <T,>(props: PickerButtonProps<T>) => (
  <PickerButton {...props} refusals={inWords} />
);

/** The same with refusals as errors, the form that `onUploadError` reads. */
export const MediaPickerButton = <T,>(props: PickerButtonProps<T>) => (
  <PickerButton {...props} refusals={asErrors} />
);
