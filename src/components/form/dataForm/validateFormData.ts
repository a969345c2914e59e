import { toast } from '@/components/overlay/toast';
import { isEmpty } from '../path';

export type FormRule = { required?: boolean; message?: string };

/** What a description tells of a field that is missing. */
export type Described = {
  name?: string;
  label?: string;
  placeholder?: string;
  rules?: readonly FormRule[];
};

const isMissing = (value: unknown) => isEmpty(typeof value === 'string' ? value.trim() : value);

/** Whether all these fields are filled. The first one that is not is told. */
export function validateFormData(formData: object, fields: readonly Described[]): boolean {
  const values = formData as Record<string, unknown>;
  const missing = fields.find(({ name }) => name && isMissing(values[name]));
  if (!missing) return true;
  const { label = '', placeholder, rules = [] } = missing;
  const message = rules.find((rule) => rule.message)?.message;
  toast.info(message || placeholder || `请上传${label}`);
  return false;
}
