import { UploadImg, type UploadImgProps } from '@/components/upload/UploadImg';
import { InputComponent, type InputComponentProps } from './InputComponent';
import { PickerSelector, type PickerSelectorProps } from './PickerSelector';
import type { FormRule } from './validateFormData';
import { WrapInput, type WrapInputProps } from './WrapInput';

export const InputTypeEnum = {
  Input: 'Input',
  Select: 'Select',
  UpImg: 'UpImg',
  WrapInput: 'WrapInput',
} as const;

/** One field of a `DataForm`. If it is `required` and empty, the form shows the message of its rules. */
export type FormConfigItem = { rules?: readonly FormRule[]; required?: boolean } & (
  | ({ type: 'Input' } & InputComponentProps)
  | ({ type: 'Select' } & PickerSelectorProps)
  | ({ type: 'UpImg'; label?: string } & UploadImgProps)
  | ({ type: 'WrapInput'; name?: string; placeholder?: string } & WrapInputProps)
);

/**
 * Draws a field of a `DataForm` as its description says. All other forms are a `PackInputForm`, whose
 * single line of text is the `InputField` one folder up.
 */
export function InputField({ rules, ...field }: FormConfigItem) {
  switch (field.type) {
    case 'Input': {
      const { type, ...props } = field;
      return <InputComponent {...props} />;
    }
    case 'Select': {
      const { type, ...props } = field;
      return <PickerSelector {...props} />;
    }
    case 'UpImg': {
      const { type, label, required, ...props } = field;
      return <UploadImg {...props} />;
    }
    case 'WrapInput': {
      const { type, name, placeholder, ...props } = field;
      return <WrapInput {...props} />;
    }
    default:
      return null;
  }
}
