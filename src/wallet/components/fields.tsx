/*
 * Connects the wallet's choices, dates and photos to its form. Field holds a value under its name
 * and passes a control to the row inside, which shows the value and reports changes. Choices and
 * dates are required only under conditions that let the user fill them in. Photos are uploaded
 * first, and their addresses go to the wallet at once if the account is open already.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { Choice, type ChoiceProps } from '@/components/form/ChoiceRow';
import { Field, type FieldControl } from '@/components/form/Field';
import { createStyle } from '@/components/theme';
import { PictureField } from '@/components/upload/PictureField';
import { uploadPictures } from '@/components/upload/uploadImage';
import { DatePickerModal } from '@/components/wheel/DatePickerModal';
import { formatDate } from '@/kernel/format';
import { imageUploadReq } from '../api';
import { LONG_TERM } from '../lib/registration';
import { FormRow, RowAction } from './FormRow';

type ChoiceRowProps = Omit<ChoiceProps<string>, 'title' | 'placeholder'> & {
  title: string;
  isNeeded?: boolean;
  /** Shown for a value that isn't among the choices. */
  other?: string;
};

/** A row to choose one of a few values. */
export const ChoiceRow = ({ isNeeded, other, ...choice }: ChoiceRowProps) => (
  <Choice {...choice}>
    {(chosen) => <FormRow isNeeded={isNeeded} label={choice.title} value={chosen ?? other} />}
  </Choice>
);

const askFor = (title: string) => [{ required: true, message: `请选择${title}` }];

type ChoiceFieldProps = Omit<ChoiceRowProps, 'value' | 'onChange'> & { name: string };

/**
 * The rule is dropped while there are no choices, because nobody could satisfy it then. The
 * control is spread last, so the form's value and onChange are the ones used.
 */
export const ChoiceField = ({ name, ...row }: ChoiceFieldProps) => (
  <Field
    isFleeting
    name={name}
    rules={row.isNeeded && row.data.length ? askFor(row.title) : undefined}
  >
    {(control) => <ChoiceRow {...row} {...control} />}
  </Field>
);

type DateFieldProps = {
  name: string;
  label: string;
  enabled: boolean;
  /** Offers "长期", for a paper that never expires. */
  mayLast?: boolean;
};

/**
 * A disabled date has no rule: its row doesn't open the picker, so an empty one would block the
 * form for good.
 */
export const DateField = ({ name, ...row }: DateFieldProps) => (
  <Field name={name} rules={row.enabled ? askFor(row.label) : undefined}>
    {(control) => <DateRow {...row} {...control} />}
  </Field>
);

/**
 * The value is a day as text or LONG_TERM. The picker can't start from the latter, so it gets
 * undefined instead.
 */
function DateRow({
  label,
  enabled,
  mayLast,
  value,
  onChange,
}: Omit<DateFieldProps, 'name'> & FieldControl) {
  // Kept outside the form: cancelling only closes the picker and leaves the value as it was.
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <FormRow label={label} value={value} onPress={enabled ? () => setOpen(true) : undefined}>
        {mayLast ? <RowAction text="长期" onPress={() => onChange(LONG_TERM)} /> : null}
      </FormRow>
      <DatePickerModal
        visible={isOpen}
        currentValue={value && value !== LONG_TERM ? value : undefined}
        minDate="1949-2-1"
        maxDate="2100-1-31"
        handleCancel={close}
        handleOk={(day) => {
          // The picked day is turned into text before it reaches the form, as the row prints the
          // value directly.
          onChange(formatDate(day, 'day'));
          close();
        }}
      />
    </>
  );
}

/** The wallet's numbers for the kinds of pictures. */
const FILE_TYPES = { certfront: '3', certback: '4', buslicense: '1' } as const;
/**
 * Derived from the table, so a new kind of picture needs its number there before a form can name
 * it.
 */
export type PhotoName = keyof typeof FILE_TYPES;

type PhotoFieldsProps = {
  photos: readonly { name: PhotoName; label: string }[];
  enabled: boolean;
  /** The account is open already, so the wallet gets each picture as soon as it is chosen. */
  registers: boolean;
};

/**
 * Each photo is a field of its own: certfront, for example, is stored under that name and
 * registered with filetype "3".
 */
export const PhotoFields = ({ photos, enabled, registers }: PhotoFieldsProps) => (
  <View style={styles.photos}>
    {photos.map(({ name, label }) => (
      <View key={name} style={styles.photo}>
        <Field name={name}>
          <PictureField
            size={80}
            limit={30}
            disabled={!enabled}
            upload={async (files) => {
              // The wallet is given an address and not the file, so the upload has to finish
              // first. If it fails, nothing is registered and the error goes to PictureField.
              const urls = await uploadPictures(files);
              // Only the first address is registered, but the field gets them all.
              const [fileurl = ''] = urls;
              // If this fails, the picture is still sent with the form.
              if (registers)
                await imageUploadReq({ filetype: FILE_TYPES[name], fileurl }).catch(() => {});
              // Also reached when the registration failed, since its error is swallowed above; the
              // field merely waits for that attempt to end.
              return urls;
            }}
          />
        </Field>
        <Text style={styles.photoLabel}>{label}</Text>
      </View>
    ))}
  </View>
);

const styles = createStyle({
  photos: { flexDirection: 'row', columnGap: 32, paddingVertical: 16, paddingHorizontal: 15 },
  photo: { alignItems: 'center' },
  photoLabel: { marginTop: 8, fontSize: 13, color: '$gray' },
});
