import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { boxStyles } from '@/components/form/dataForm/FormTextInput';
import { InputWrap, type InputWrapProps } from '@/components/form/dataForm/InputWrap';
import { TextInputField, type TextInputFieldProps } from '@/components/form/TextInputField';
import { KitIcon } from '@/components/icons/KitIcon';
import { createStyle, themes } from '@/components/theme';

type Props = Pick<InputWrapProps, 'label' | 'lablelInfoTxt' | 'required' | 'problem' | 'onLayout'> &
  Omit<BoxedInputProps, 'accessibilityLabel'>;

/** A field of a form, with its name, what is wrong with it, and its text in a box. */
export const BoxedField = ({
  label,
  lablelInfoTxt,
  required,
  problem,
  onLayout,
  ...input
}: Props) => (
  <InputWrap
    {...{ label, lablelInfoTxt, required, problem, onLayout }}
    labelStyle={boxedStyles.label}
    style={boxedStyles.block}
    node={<BoxedInput accessibilityLabel={label} {...input} />}
  />
);

type BoxedInputProps = Omit<
  TextInputFieldProps,
  'value' | 'onChange' | 'onChangeText' | 'style'
> & {
  value: string;
  onChange: (text: string) => void;
  /** Shows a tick in place of the button that clears the text. */
  isAccepted?: boolean;
  /** Drawn after the text. */
  children?: ReactNode;
};

/** Only the box, with a button that clears its text. */
export const BoxedInput = ({ value, isAccepted, children, ...input }: BoxedInputProps) => (
  <View style={[boxStyles.box, styles.box]}>
    <TextInputField
      value={value}
      {...input}
      style={[styles.input, input.multiline && styles.lines]}
    />
    {isAccepted ? (
      <KitIcon type="checked-circle" size={18} color={themes.$successColor} />
    ) : value ? (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`清空${input.accessibilityLabel ?? ''}`}
        hitSlop={12}
        onPress={() => input.onChange('')}
      >
        <KitIcon type="close-circle" size={18} color={themes.$inkOff} />
      </Pressable>
    ) : null}
    {children}
  </View>
);

/** Also used by the choices between the fields. */
export const boxedStyles = createStyle({
  block: { marginTop: 16 },
  label: { fontSize: 15, fontWeight: '600', color: '$ink' },
});

const styles = createStyle({
  box: { flexDirection: 'row', alignItems: 'center', columnGap: 8, paddingHorizontal: 12 },
  input: { flex: 1, height: 46 },
  lines: { height: 70, marginVertical: 10, textAlignVertical: 'top' },
});
