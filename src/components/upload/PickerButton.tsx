/*
 * Gives a pressable area that opens the picture picker and hands the result to its owner. A press
 * and a call through `ref` take the same path into `pickFiles`, while photos handed over by
 * `takePhotosFor` enter through `receiveFiles`; both ways end in the same `handlers`. The two
 * exported components differ just in the refusals that they pass in.
 */
import {
  type ReactNode,
  type Ref,
  use,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
} from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { AskingField, FormContext } from '@/components/form/Field';
import { keepForm, takePhotosFor } from '@/components/form/interrupted';
import type { PickerResponse } from '@/device/pictures';
import type { PickedFile } from './pickedFile';
import { type PickOptions, pickFiles, type Refusals, receiveFiles } from './pickFiles';

export type PickerButtonHandle = { onPress: () => void };

type Common = PickOptions & {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Called with the reason when there is no picture. */
  onError?: (reason: unknown) => void;
  ref?: Ref<PickerButtonHandle>;
  accessibilityLabel?: string;
};

/**
 * The absent `upload` tells this case from `Uploading`, so a check of `props.upload` settles the
 * type of `onUpload`.
 */
type Plain = { upload?: undefined; onUpload?: (files: PickedFile[]) => void };
/** With `upload`, `onUpload` gets a function that uploads the chosen files. */
type Uploading<T> = {
  upload: (files: PickedFile[]) => T;
  onUpload?: (start: () => T) => void;
};

export type PickerButtonProps<T = unknown> = Common & (Plain | Uploading<T>);

function PickerButton<T>(props: PickerButtonProps<T> & { refusals: Refusals }) {
  const { children, style, onError, ref, accessibilityLabel = '选择图片', refusals } = props;

  const form = use(FormContext);
  const field = use(AskingField);

  const handlers = {
    refusals,
    onFail: onError,
    // With `upload` nothing is sent yet: the owner gets a function and decides when to call it.
    // Without `onUpload` the files go nowhere.
    onFiles(files: PickedFile[]) {
      if (props.upload) {
        const { upload } = props;
        props.onUpload?.(() => upload(files));
      } else props.onUpload?.(files);
    },
  };
  const onPress = () => pickFiles(props, handlers, keepForm(form, field));

  // Sees the props and handlers of the latest render, though the effect below doesn't depend on
  // them and runs again just for another form or field.
  const take = useEffectEvent((photo: PickerResponse) => receiveFiles(photo, props, handlers));
  useEffect(() => takePhotosFor(form, field, (photo) => take(photo)), [form, field]);

  // Has no dependency list, so the handle is renewed with each render and its `onPress` never
  // works with old props.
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
  // The error carries the limit as a property, so a reader needn't take the number out of the
  // message.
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
