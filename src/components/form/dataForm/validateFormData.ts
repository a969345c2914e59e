import { toast } from '@/components/overlay/toast';
import { isEmpty } from '../path';

export type FormRule = { required?: boolean; message?: string };

/** The part of a field's description from which the message for an empty field is made. */
export type Described = {
  name?: string;
  label?: string;
  placeholder?: string;
  rules?: readonly FormRule[];
};

const isMissing = (value: unknown) => isEmpty(typeof value === 'string' ? value.trim() : value);

/** True if all these fields are filled; else a toast asks for the first empty one. */
export function validateFormData(formData: object, fields: readonly Described[]): boolean {
  const values = formData as Record<string, unknown>;
  const missing = fields.find(({ name }) => name && isMissing(values[name]));
  if (!missing) return true;
  const { label = '', placeholder, rules = [] } = missing;
  const message = rules.find((rule) => rule.message)?.message;
  toast.info(message || placeholder || `请上传${label}`);
  return false;
}
