import type { KeyboardTypeOptions } from 'react-native';
import { isMoneyString, toPlainNumber } from '@/kernel/money';
import { useFormValue } from './useFormValue';

export interface TextEntry {
  /** Key of the text in the form. */
  name: string;
  /**
   * With "numeric" the field takes amounts of money alone, with "number-pad" digits alone, with
   * "phone-pad" also "-".
   */
  keyboardType?: KeyboardTypeOptions;
  /** Called with each new text, and once more when the field is left. */
  onChange?: (text: string) => unknown;
}

const textOf = (value: unknown) => (value === undefined || value === null ? '' : String(value));

/** Binds a text input to the form. `own` shows a text from elsewhere in place of the form's. */
export function useTextEntry(
  { name, keyboardType, onChange }: TextEntry,
  own?: { value: unknown },
) {
  const [held, write] = useFormValue<unknown>(name);
  const value = textOf(own ? own.value : held);
  return {
    value,
    keyboardType,
    onChange(typed: string) {
      const isNumber = ['numeric', 'number-pad', 'phone-pad'].includes(keyboardType ?? '');
      const text = isNumber ? toPlainNumber(typed) : typed;
      if (keyboardType === 'numeric' && !isMoneyString(text)) return;
      if (keyboardType === 'number-pad' && /\D/.test(text)) return;
      if (keyboardType === 'phone-pad' && /[^\d-]/.test(text)) return;
      if (!own) write(text);
      onChange?.(text);
    },
    onBlur: () => void onChange?.(value),
  };
}
