import {
  cloneElement,
  createContext,
  type ReactElement,
  type ReactNode,
  use,
  useEffect,
  useId,
  useState,
  useSyncExternalStore,
} from 'react';
import { carryIntoLayers } from '@/components/overlay/layers';
import {
  createForm,
  type FieldName,
  type FieldRule,
  type FormInstance,
  type FormStore,
} from './formStore';

const FormContext = carryIntoLayers(createContext<FormStore | null>(null));

/** A new form instance, kept for as long as the screen lives. */
export function useForm(): [FormInstance] {
  const [form] = useState(createForm);
  return [form];
}

/** Hands a form to the fields below it. */
export function FormProvider({ form, children }: { form: FormInstance; children?: ReactNode }) {
  return <FormContext value={form as FormStore}>{children}</FormContext>;
}

function useFormStore() {
  const form = use(FormContext);
  if (!form) throw new Error('A field needs a form around it');
  return form;
}

// biome-ignore lint/suspicious/noExplicitAny: any control can stand in a field.
export type FieldControl = { value: any; onChange: (value: any) => void };

export interface FieldProps {
  name: FieldName;
  rules?: readonly FieldRule[];
  /** Place in the form, where fields come and go: errors are reported in this order. */
  order?: number;
  /** One control that takes `value` and `onChange`, or a function that draws it. */
  children: ReactElement | ((control: FieldControl) => ReactNode);
}

/** Binds a control to one value of the form. */
export function Field({ name, rules, order, children }: FieldProps) {
  const form = useFormStore();
  const value = useSyncExternalStore(form.subscribe, () => form.getFieldValue(name));
  const id = useId();
  useEffect(() => form.register(id, { name, rules, order }));
  useEffect(() => () => form.unregister(id), [form, id]);

  const control: FieldControl = { value, onChange: (next) => form.setFieldValue(name, next) };
  return typeof children === 'function'
    ? children(control)
    : cloneElement(children as ReactElement<FieldControl>, control);
}

export interface ListProps {
  name: FieldName;
  children: (
    fields: { key: number; name: number }[],
    operations: { add: (value?: unknown) => void; remove: (index: number) => void },
  ) => ReactNode;
}

/** Draws one group of fields for each entry of a list value. */
export function List({ name, children }: ListProps) {
  const form = useFormStore();
  const rows = useSyncExternalStore<unknown[] | undefined>(form.subscribe, () =>
    form.getFieldValue(name),
  );
  const entries = rows ?? [];
  return children(
    entries.map((_, index) => ({ key: index, name: index })),
    {
      add: (value) => form.setFieldValue(name, [...entries, value]),
      remove: (index) =>
        form.setFieldValue(
          name,
          entries.filter((_, place) => place !== index),
        ),
    },
  );
}
