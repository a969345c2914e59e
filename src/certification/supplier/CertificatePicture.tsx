/*
 * Takes one picked photo, stores a marked copy of it, has that copy read, and writes its address
 * to the form if both steps succeed. The form holds a list under the given name, and its first
 * address decides what is drawn: a picker while there is none, else a thumbnail that opens a
 * viewer and can be removed. Control runs from the picker through add to check and back, and the
 * parent then learns the result through its callbacks. The empty place that can serve as the
 * picker's background is drawn here too.
 */
import { type ReactNode, use, useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, Pressable, Text, View } from 'react-native';
import { useFormValue } from '@/components/form/dataForm/useFormValue';
import { AskingField, FormContext, useBusyField } from '@/components/form/Field';
import { Icon } from '@/components/icons/Icon';
import { toast } from '@/components/overlay/toast';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle, themes } from '@/components/theme';
import { ImageViewerModal } from '@/components/upload/ImageViewerModal';
import { ImagePickerTrigger } from '@/components/upload/PickerButton';
import type { PickedFile } from '@/components/upload/pickedFile';
import { thumbOf } from '@/components/upload/viewable';
import { imgIdentify, type OcrProps, type Recognition } from './api';
import { accept, uploadMarked } from './certificatePictures';

/**
 * The image is the address of the stored copy, not of the picked file. The data may be null even
 * though the picture passed.
 */
export type Passed = { data: Recognition | null; image: string };

type Props = {
  /** Key of the list with the picture's address in the form. */
  name: string;
  /** What the picture is, for people who can't see it. */
  label: string;
  ocrProps: OcrProps;
  /** Drawn where no picture is yet. */
  customBackground: ReactNode;
  /** Gets what was read from a picture that passed. */
  onChange?: (passed: Passed) => unknown;
  /** Gets whether the newest picture passed. */
  setUploadStatus: (passed: boolean) => void;
};

/** The field for a picture of one paper. It is kept only if it could be marked, stored and read. */
export function CertificatePicture({
  name,
  label,
  ocrProps,
  customBackground,
  onChange,
  setUploadStatus,
}: Props) {
  const form = use(FormContext);
  // While the form has no value under this name, the default turns undefined into an empty list,
  // which leaves url undefined and brings up the picker.
  const [[url] = [], write] = useFormValue<readonly string[]>(name);
  const [isChecking, setIsChecking] = useState(false);
  const [isOpen, setIsOpen] = useState(false);
  const [width, setWidth] = useState(0);
  useBusyField(isChecking);

  // An answer that comes after the field was closed belongs to another form.
  const isThere = useRef(false);
  // The flag is set in the effect and not just as an initial value, so that it becomes true again
  // if React runs the cleanup and then the effect once more.
  useEffect(() => {
    isThere.current = true;
    return () => {
      isThere.current = false;
    };
  }, []);

  // The order matters, as reading needs the address that storing gives. A rejection of either step
  // passes through to add.
  async function check(file: PickedFile): Promise<Passed> {
    const image = await uploadMarked(file);
    // A picture of type '3' is read together with the company's name from the form. For '1' and
    // '2', or where there is no form or name, an empty string is sent.
    const companyName = ocrProps.imageType === '3' ? form?.getFieldValue('companyName') : '';
    const data = await imgIdentify({
      ...ocrProps,
      companyName: companyName ?? '',
      imageUrl: image,
    });
    return { data, image };
  }

  async function add([file]: PickedFile[]) {
    if (!file) return;
    setIsChecking(true);
    // The handler logs and gives undefined, so a failure doesn't throw here and the lines below
    // run for both outcomes.
    const passed = await check(file).catch(
      (error) => void console.log('证照上传失败', error?.message),
    );
    if (!isThere.current) return;
    setIsChecking(false);
    if (passed) {
      // A failed check skips this write, so no address of a rejected picture gets into the form.
      write([passed.image]);
      onChange?.(passed);
    }
    setUploadStatus(Boolean(passed));
  }

  if (!url)
    return (
      <AskingField value={name}>
        <ImagePickerTrigger
          accessibilityLabel={`上传${label}`}
          mediaType="photo"
          quality={1}
          multiple={false}
          limit={20}
          fileTypes={accept}
          onUpload={add}
          onError={(reason) => void toast.fail(String(reason))}
          style={styles.area}
        >
          {customBackground}
        </ImagePickerTrigger>
      </AskingField>
    );
  // The width is 0 until the first layout, and the image waits for it because its thumbnail is
  // requested by width: 163.6 asks for 164.
  return (
    <View
      style={styles.area}
      onLayout={({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width)}
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`查看${label}`}
        onPress={() => setIsOpen(true)}
        style={styles.area}
      >
        {width ? (
          <CachedImage
            source={thumbOf(url, Math.round(width))}
            resizeMode="contain"
            style={styles.picture}
          />
        ) : null}
      </Pressable>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`删除${label}`}
        hitSlop={10}
        onPress={() => write([])}
        style={styles.remove}
      >
        <Icon type="item-delete" size={25} color={themes.$lightGray} />
      </Pressable>
      {isOpen ? <ImageViewerModal imageUrls={[{ url }]} onCancel={() => setIsOpen(false)} /> : null}
    </View>
  );
}

type BackgroundProps = { picture?: string; width?: number; height?: number; text: string };

/** An empty place for a picture, with a sample of what belongs there. */
export const EmptyPicture = ({ picture, width, height, text }: BackgroundProps) => (
  <View style={[styles.area, styles.empty]}>
    {picture ? (
      <CachedImage source={picture} style={{ width, height }} />
    ) : (
      <Icon type="camera" size={40} color={themes.$lightGray} />
    )}
    <Text style={styles.text}>{text}</Text>
  </View>
);

/**
 * The area takes its size from its parent, so whoever places the field must give it a height, or
 * it collapses.
 */
const styles = createStyle({
  area: { width: '100%', height: '100%' },
  picture: {
    width: '100%',
    height: '100%',
    borderRadius: 8,
    borderWidth: 0.5,
    borderColor: '$line',
  },
  remove: {
    position: 'absolute',
    top: 0,
    right: 0,
    borderRadius: 13,
    backgroundColor: '$white',
  },
  empty: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 8,
    backgroundColor: '$colorBackground',
  },
  text: { fontSize: 12, color: '$lightGray' },
});
