import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { boxStyles } from '@/components/form/dataForm/FormTextInput';
import { InputWrap, type InputWrapProps } from '@/components/form/dataForm/InputWrap';
import { TextInputField, type TextInputFieldProps } from '@/components/form/TextInputField';
import { KitIcon } from '@/components/icons/KitIcon';
import { createStyle, themes } from '@/components/theme';

type Props = Pick<InputWrapProps, 'label' | 'lablelInfoTxt' | 'required' | 'problem' | 'onLayout'> &
  Omit<BoxedInputProps, 'accessibilityLabel'>;

/** A line of a form: its name and what is wrong with it, and the box with its text. */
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
  /** Ticks what is filled in well, in the place of the mark that empties it. */
  isAccepted?: boolean;
  /** Stands behind the text. */
  children?: ReactNode;
};

/** The box alone, with a mark that empties it. */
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

/** Also for the choices that stand among the lines. */
export const boxedStyles = createStyle({
  block: { marginTop: 16 },
  label: { fontSize: 15, fontWeight: '600', color: '$ink' },
});

const styles = createStyle({
  box: { flexDirection: 'row', alignItems: 'center', columnGap: 8, paddingHorizontal: 12 },
  input: { flex: 1, height: 46 },
  lines: { height: 70, marginVertical: 10, textAlignVertical: 'top' },
});
