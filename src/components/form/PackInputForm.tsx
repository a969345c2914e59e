import {
  Fragment,
  type ReactElement,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useRef,
} from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { View } from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { toast } from '@/components/overlay/toast';
import { isWeb } from '@/kernel/platform';
import { createStyle } from '../theme';
import { AppForm, useForm } from './AppForm';
import { type FieldRule, type FormInstance, type FormValues, firstFieldError } from './formStore';
import { InputField } from './InputField';
import { TextInputField, type TextInputFieldProps, type TextInputHandle } from './TextInputField';

/** One row of a form. Further fields, such as `keyboardType`, go to the input unchanged. */
export interface FormFieldDescriptor extends Omit<TextInputFieldProps, 'value' | 'style' | 'ref'> {
  name: string;
  key?: string;
  /** "password" hides the text, "component" draws `component`, all others are plain text. */
  type?: 'text' | 'digit' | 'number' | 'normal' | 'password' | 'component' | (string & {});
  /** The placeholder. */
  text?: string;
  rules?: readonly FieldRule[];
  /** Drawn at the end of the row, after the input. */
  operateEle?: () => ReactNode;
  /** Leaves room before the input for an icon that `operateEle` places. */
  hasIcon?: boolean;
  inputStyle?: StyleProp<TextStyle>;
  /** The row has no bottom border. */
  last?: boolean;
  /** Shown in place of the form's value; it does not become the form's value. */
  value?: string;
  component?: ReactElement;
}

export interface PackInputFormProps {
  packInputArray: readonly FormFieldDescriptor[];
  initialValues?: FormValues;
  /** The submit button is drawn only when this is given. */
  submitText?: string;
  onSubmit?: (values: FormValues) => void;
  submitEnabled?: boolean;
  ref?: Ref<FormInstance>;
}

/** Shows what is wrong with a form after its `validateFields` rejected. */
export function showFieldError(reason: unknown) {
  const message = firstFieldError(reason);
  if (message) toast.info(message, 2);
}

/** A form drawn from a list of field descriptors. */
export function PackInputForm({
  packInputArray,
  initialValues,
  submitText,
  onSubmit,
  submitEnabled = true,
  ref,
}: PackInputFormProps) {
  const [form] = useForm();
  const inputs = useRef(new Map<string, TextInputHandle>());
  useImperativeHandle(ref, () => form);

  const typed = packInputArray.filter((row) => row.type !== 'component' && row.editable !== false);
  const nextOf = (name: string) => typed[typed.findIndex((row) => row.name === name) + 1];

  const submit = async () => {
    let values: FormValues;
    try {
      values = await form.validateFields();
    } catch (reason) {
      return showFieldError(reason);
    }
    onSubmit?.(values);
  };

  return (
    <>
      <View style={formContainerStyle.container}>
        <AppForm form={form} initialValues={initialValues}>
          {packInputArray.map((descriptor, order) => {
            const { key, name, rules, type, component, ...row } = descriptor;
            if (type === 'component') return <Fragment key={key ?? name}>{component}</Fragment>;
            const next = nextOf(name);
            return (
              <InputField
                key={key ?? name}
                name={name}
                rules={rules}
                order={order}
                component={({ value, onChange }) => (
                  <InputRow
                    clearButtonMode="while-editing"
                    secureTextEntry={type === 'password'}
                    returnKeyType={next ? 'next' : 'done'}
                    submitBehavior={next ? 'submit' : 'blurAndSubmit'}
                    onSubmitEditing={() => next && inputs.current.get(next.name)?.focus()}
                    {...row}
                    value={row.value ?? value}
                    onChange={(text) => {
                      onChange(text);
                      row.onChange?.(text);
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
        <GradientButton text={submitText} enabled={submitEnabled} onPress={submit} />
      ) : null}
    </>
  );
}

type InputRowProps = TextInputFieldProps &
  Pick<FormFieldDescriptor, 'text' | 'operateEle' | 'hasIcon' | 'inputStyle' | 'last'>;

/** One row: an input and, at its end, what `operateEle` gives. */
function InputRow({ text, operateEle, hasIcon, inputStyle, last, ...input }: InputRowProps) {
  return (
    <View style={[formInputStyle.container, last && styles.last]}>
      <TextInputField
        placeholder={text}
        allowFontScaling={false}
        {...input}
        style={[formInputStyle.input, hasIcon && styles.afterIcon, inputStyle]}
      />
      {operateEle?.()}
    </View>
  );
}

export const formContainerStyle = createStyle({
  container: { flexDirection: 'column', backgroundColor: '$white', borderRadius: 4 },
  submitBtn: { marginTop: 24 },
});

export const formInputStyle = createStyle({
  container: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    height: 54,
    marginLeft: 15,
    paddingRight: 15,
    borderBottomWidth: 1,
    borderBottomColor: '#f0f0f0',
  },
  input: { height: 40, flex: 1, paddingVertical: 5, paddingHorizontal: 0, fontSize: 16 },
});

const styles = createStyle({
  last: { borderBottomWidth: 0 },
  afterIcon: { marginLeft: isWeb ? 30 : 15 },
});
