/*
 * Turns a list of field descriptions into form fields, drawn in the order of the list. The type of
 * a description selects the component, and what remains of it becomes that component's props. The
 * picture fields put CertificatePicture into a labelled row, and the result of an upload flows
 * back through local state into that row's verifyIfPassed. Names have to be unique within a list,
 * as they serve as React keys.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { FormTextInput, type FormTextInputProps } from '@/components/form/dataForm/FormTextInput';
import { InputWrap, type InputWrapProps } from '@/components/form/dataForm/InputWrap';
import { createStyle } from '@/components/theme';
import { identityBack, identityFront } from '../pictures';
import type { OcrProps } from './api';
import { CertificatePicture, EmptyPicture, type Passed } from './CertificatePicture';

type Labels = Pick<InputWrapProps, 'label' | 'required' | 'lablelInfoTxt'>;
type SingleImage = Labels & {
  name: string;
  label: string;
  /**
   * Goes on as imageType, so it decides what the picture is checked against.
   */
  ocrType: OcrProps['imageType'];
  customUploadBackground?: ReactNode;
  onChange?: (passed: Passed) => unknown;
};

/** One field of the qualification. */
export type FormItem = { name: string; required?: boolean } & (
  | ({ type: 'Input' } & FormTextInputProps)
  | ({ type: 'SingleImageUpload' } & SingleImage)
  | ({ type: 'IDUpload' } & Labels)
  | ({ type: 'WrapInput' } & InputWrapProps)
);

/** Draws the fields one under the other. */
export const FormItems = ({ formConfig = [] }: { formConfig?: readonly FormItem[] }) =>
  formConfig.map((item) => <Item key={item.name} {...item} />);

/**
 * The type is split off before the rest is spread, so it doesn't reach the field as a prop. An
 * unknown type draws nothing.
 */
function Item(item: FormItem) {
  switch (item.type) {
    case 'Input': {
      const { type, ...props } = item;
      return <FormTextInput {...props} />;
    }
    case 'SingleImageUpload': {
      const { type, ...props } = item;
      return <FormSingleImageUpload {...props} />;
    }
    case 'IDUpload': {
      // The name is dropped because the two sides write to the form under names of their own.
      const { type, name, ...props } = item;
      return <FormIDUpload {...props} />;
    }
    case 'WrapInput': {
      // The wrapper gets no name, so a node that edits the form must carry its own.
      const { type, name, ...props } = item;
      return <InputWrap {...props} />;
    }
    default:
      return null;
  }
}

function FormSingleImageUpload({
  name,
  label,
  ocrType,
  customUploadBackground,
  onChange,
  ...labels
}: SingleImage) {
  // Starts as true so that a field nobody has touched doesn't count as failed.
  const [isFine, setIsFine] = useState(true);
  const picture = (
    <View style={styles.single}>
      <CertificatePicture
        name={name}
        label={label}
        ocrProps={{ imageType: ocrType }}
        customBackground={customUploadBackground ?? <EmptyPicture text="上传照片" />}
        onChange={onChange}
        setUploadStatus={setIsFine}
      />
    </View>
  );
  // The label was taken out of the other labels for the picture's accessibility text, so it has to
  // be handed back here.
  return <InputWrap {...labels} label={label} verifyIfPassed={isFine} node={picture} />;
}

/**
 * The name is the form's key and the side is what the reading expects, so the two must stay
 * paired.
 */
const sides = [
  { name: 'identificationFrontUrl', side: 'front', label: '人像面', sample: identityFront },
  { name: 'identificationBackUrl', side: 'back', label: '国徽面', sample: identityBack },
] as const;

/** Both sides of an identity card. */
function FormIDUpload(labels: Labels) {
  const [isFine, setIsFine] = useState(true);
  const pair = (
    <View style={styles.pair}>
      {sides.map(({ name, side, label, sample }) => (
        <View key={name} style={styles.side}>
          <CertificatePicture
            name={name}
            label={label}
            ocrProps={{ imageType: '2', idCardSide: side }}
            customBackground={
              <EmptyPicture picture={sample} width={95.5} height={58.5} text={`上传${label}`} />
            }
            setUploadStatus={setIsFine}
          />
        </View>
      ))}
    </View>
  );
  return <InputWrap {...labels} verifyIfPassed={isFine} node={pair} />;
}

/**
 * The pictures fill their parents, so these heights are what gives them their size. Two sides of
 * 48% leave a gap of 4% between them.
 */
const styles = createStyle({
  single: { height: 170 },
  pair: { flexDirection: 'row', justifyContent: 'space-between' },
  side: {
    width: '48%',
    height: 110,
    borderWidth: 1,
    borderColor: '$line',
    borderRadius: 8,
    overflow: 'hidden',
  },
});
