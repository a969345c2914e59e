import { AppForm, type AppFormProps } from '../AppForm';
import { type Described, validateFormData } from './validateFormData';

type Props<Values extends object> = AppFormProps<Values> & {
  /** The descriptions of its fields; those that are `required` have to be filled before it is sent. */
  fields: readonly (Described & { required?: boolean })[];
};

/** A form whose fields are described in a list, as suppliers fill in. */
export const DataForm = <Values extends object>({ fields, onSubmit, ...form }: Props<Values>) => (
  <AppForm
    {...form}
    onSubmit={async (values) => {
      const required = fields.filter((field) => field.required);
      if (validateFormData(values, required)) await onSubmit?.(values);
    }}
  />
);
