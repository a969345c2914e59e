import { type ReactElement, type ReactNode, type Ref, useRef } from 'react';
import {
  type DimensionValue,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { isWeb } from '@/kernel/platform';
import { createStyle } from '../theme';
import { AppForm } from './AppForm';
import { FieldOrder, useForm } from './Field';
import { FormBar } from './FormBar';
import type { FieldRule, FormInstance, FormValues } from './formStore';
import { InputField } from './InputField';
import { TextInputField, type TextInputFieldProps, type TextInputHandle } from './TextInputField';
import type { FormSubmit } from './useFormSubmit';

/** One row of a form. Further fields, such as `keyboardType`, go to the input unchanged. */
export interface TextDescriptor<Values extends object = FormValues>
  extends Omit<TextInputFieldProps, 'value' | 'style' | 'ref'> {
  name: keyof Values & string;
  key?: string;
  /** "password" hides the text, all others are plain text. */
  type?: 'text' | 'digit' | 'number' | 'normal' | 'password';
  /** The placeholder. */
  text?: string;
  rules?: readonly FieldRule[];
  isFleeting?: boolean;
  /** Turns what was typed into the text that the form keeps. */
  clean?: (text: string) => string;
  /** Drawn at the end of the row, after the input. */
  operateEle?: () => ReactNode;
  /** Leaves room before the input for an icon that `operateEle` places. */
  hasIcon?: boolean;
  inputStyle?: StyleProp<TextStyle>;
  /** The row has no bottom border. */
  last?: boolean;
  /** Shows the field's name above its text, which hides the placeholder. */
  keepsName?: boolean;
  /** Shown in place of the form's value; it does not become the form's value. */
  value?: string;
}

/** For a field whose text may be long, such as an address: its row grows with it. */
export const longText = {
  multiline: true,
  clean: (typed: string) => typed.replace(/\n/g, ''),
};

/** A row that draws itself; it has a value where it holds a `Field`. */
export interface ComponentDescriptor {
  type: 'component';
  name: string;
  key?: string;
  component: ReactElement;
}

export type FormFieldDescriptor<Values extends object = FormValues> =
  TextDescriptor<Values> | ComponentDescriptor;

export interface PackInputFormProps<Values extends object> extends FormSubmit<NoInfer<Values>> {
  packInputArray: readonly FormFieldDescriptor<NoInfer<Values>>[];
  /** The form of `useForm`; without it the rows have one of their own. */
  form?: FormInstance<Values>;
  initialValues?: Partial<NoInfer<Values>>;
  /** The submit button is drawn only when this is given; another one calls `form.submit`. */
  submitText?: string;
  /** Of the box around the rows. */
  style?: StyleProp<ViewStyle>;
  ref?: Ref<FormInstance<Values>>;
}

/** A form drawn from a list of field descriptors. */
export function PackInputForm<Values extends object = FormValues>({
  packInputArray,
  form: given,
  initialValues,
  submitText,
  style,
  ref,
  ...sending
}: PackInputFormProps<Values>) {
  const [own] = useForm<Values>();
  const form = given ?? own;
  const inputs = useRef(new Map<string, TextInputHandle>());

  const typed = packInputArray.filter((row) => row.type !== 'component' && row.editable !== false);
  /** The keyboard's enter key leads to the next field; in the last one it sends the form. */
  const goOn = (name: string) => {
    const next = typed[typed.findIndex((row) => row.name === name) + 1];
    if (next) inputs.current.get(next.name)?.focus();
    else form.submit();
  };
  const lastName = typed.at(-1)?.name;

  return (
    <>
      <View style={[formContainerStyle.container, style]}>
        <AppForm ref={ref} form={form} initialValues={initialValues} {...sending}>
          {packInputArray.map((descriptor, order) => {
            if (descriptor.type === 'component')
              return (
                <FieldOrder key={descriptor.key ?? descriptor.name} value={order}>
                  {descriptor.component}
                </FieldOrder>
              );
            const { key, name, rules, isFleeting, type, clean, ...row } = descriptor;
            const isLast = name === lastName;
            return (
              <InputField
                key={key ?? name}
                name={name}
                rules={rules}
                order={order}
                isFleeting={isFleeting}
                component={({ value, onChange }) => (
                  <InputRow
                    clearButtonMode="while-editing"
                    secureTextEntry={type === 'password'}
                    returnKeyType={isLast ? 'done' : 'next'}
                    submitBehavior={isLast ? 'blurAndSubmit' : 'submit'}
                    onSubmitEditing={() => goOn(name)}
                    {...row}
                    value={row.value ?? value}
                    onChange={(text) => {
                      const kept = clean ? clean(text) : text;
                      onChange(kept);
                      row.onChange?.(kept);
                    }}
                    ref={(input) => {
                      if (input) inputs.current.set(name, input);
                      return () => void inputs.current.delete(name);
                    }}
                  />
                )}
              />
            );
          })}
        </AppForm>
      </View>
      {submitText ? (
        <FormBar text={submitText} enabled={sending.submitEnabled} onPress={() => form.submit()} />
      ) : null}
    </>
  );
}

type InputRowProps = TextInputFieldProps &
  Pick<TextDescriptor, 'text' | 'operateEle' | 'hasIcon' | 'inputStyle' | 'last' | 'keepsName'>;

/** One row: an input and, at its end, what `operateEle` gives. */
function InputRow(props: InputRowProps) {
  const { text = '', operateEle, hasIcon, inputStyle, last, keepsName, ...input } = props;
  return (
    <View style={[formInputStyle.container, last && styles.last]}>
      {keepsName && input.value ? (
        <KeptName text={text} left={StyleSheet.flatten(inputStyle)?.marginLeft} />
      ) : null}
      <TextInputField
        placeholder={text}
        allowFontScaling={false}
        {...input}
        style={[
          formInputStyle.input,
          input.multiline && styles.growing,
          hasIcon && styles.afterIcon,
          inputStyle,
          keepsName && input.value ? belowName : null,
        ]}
      />
      {operateEle?.()}
    </View>
  );
}

type KeptNameProps = { text: string; left?: DimensionValue };

/** The name of a field above its text, for a row of `formInputStyle`. */
export const KeptName = ({ text, left }: KeptNameProps) => (
  <Text aria-hidden pointerEvents="none" style={[styles.name, { left: left ?? 0 }]}>
    {text}
  </Text>
);

/** Moves a text down a little where its name stands above it. */
export const belowName = { position: 'relative', top: 8 } as const;

export const formContainerStyle = createStyle({
  container: { flexDirection: 'column', backgroundColor: '$white', borderRadius: 4 },
  submitBtn: { marginTop: 24 },
});

export const formInputStyle = createStyle({
  container: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    minHeight: 54,
    marginLeft: 15,
    paddingRight: 15,
    borderBottomWidth: 1,
    borderBottomColor: '$backgroundColorBase',
  },
  input: {
    height: 40,
    flex: 1,
    paddingVertical: 5,
    paddingHorizontal: 0,
    fontSize: 16,
  },
});

const styles = createStyle({
  last: { borderBottomWidth: 0 },
  name: { position: 'absolute', top: 7, fontSize: 11, lineHeight: 14, color: '$gray' },
  growing: {
    height: 'auto',
    minHeight: 30,
    marginVertical: 12,
    paddingVertical: 4,
    lineHeight: 22,
    // Phones let a field grow with its text by themselves, browsers only with this.
    ...({ fieldSizing: 'content' } as object),
  },
  afterIcon: { marginLeft: isWeb ? 30 : 15 },
});
