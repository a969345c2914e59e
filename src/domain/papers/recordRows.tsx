/*
 * Supplies the rows of a certification form: validated texts, the choice of an area and the
 * pictures. Each builder returns a descriptor for the form to draw, and the values meet in the
 * form under the field names of `AuthFormValues`. The area row is the only one that needs the form
 * instance itself, because it also reads its value outside of its field.
 */
import { Text, View } from 'react-native';
import { ChoiceLook } from '@/components/form/ChoiceRow';
import { Field, useFieldValue } from '@/components/form/Field';
import type { FieldRule, FormInstance } from '@/components/form/formStore';
import type { ComponentDescriptor, TextDescriptor } from '@/components/form/PackInputForm';
import { withTitle } from '@/components/form/withTitle';
import { createStyle } from '@/components/theme';
import { PictureField } from '@/components/upload/PictureField';
import { AddressPicker } from '@/domain/area/AddressPicker';
import type { RegionAddress } from '@/domain/area/addressApi';
import { areaText } from '@/domain/area/addressLine';

/** The values of a certification form. */
export type AuthFormValues = {
  shopName: string;
  tel: string;
  contact: string;
  location: Partial<RegionAddress>;
  address: string;
  salesManTel?: string;
  license: string;
  images: string[];
};

type AuthForm = FormInstance<AuthFormValues>;
export type TextName = 'shopName' | 'tel' | 'contact' | 'address' | 'license';
/**
 * `pattern` and `message` become a second rule after the required one; a `message` without a
 * `pattern` is dropped. All other options are spread last, so they replace the row's defaults,
 * even its `rules`.
 */
export type RowOptions = Partial<TextDescriptor<AuthFormValues>> & FieldRule;

/** The row of a required text. */
export const textRow = (
  name: TextName,
  title: string,
  hint: string,
  { pattern, message, ...more }: RowOptions = {},
) =>
  withTitle<AuthFormValues>(title, {
    name,
    text: hint,
    rules: [{ required: true, message: hint }, ...(pattern ? [{ pattern, message }] : [])],
    ...more,
  });

export const areaRow = (form: AuthForm): ComponentDescriptor => ({
  type: 'component',
  name: 'location',
  component: <AreaChoice form={form} />,
});

export const picturesRow = (caption: string): ComponentDescriptor => ({
  type: 'component',
  name: 'images',
  component: (
    <View style={styles.pictures}>
      <Text style={styles.caption}>{caption}</Text>
      <Field name="images">
        <PictureField max={5} limit={10} multiple={false} />
      </Field>
    </View>
  ),
});

/**
 * A component of its own, since `useFieldValue` is a hook and `areaRow` is a plain function that
 * builds a descriptor.
 */
function AreaChoice({ form }: { form: AuthForm }) {
  // A form without an area yet gives an empty object here, so `areaText` always has something to
  // read.
  const location = useFieldValue(form, 'location') ?? {};
  return (
    <Field name="location">
      {({ value, onChange }) => (
        <AddressPicker level={4} initAddress={value} handleOk={onChange}>
          <ChoiceLook title="所在地区" value={areaText(location, ' ')} placeholder="请选择地址" />
        </AddressPicker>
      )}
    </Field>
  );
}

const styles = createStyle({
  pictures: { padding: 15, gap: 12 },
  caption: { fontSize: 16, color: '$textColor' },
});
