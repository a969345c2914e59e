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
import { useFilling } from './filled';
import {
  createForm,
  type FieldName,
  type FormInstance,
  type FormState,
  type FormStore,
  type FormValues,
  type RegisteredField,
} from './formStore';
import { follow } from './interrupted';

/** The form around a field, also for fields in sheets. */
export const FormContext = carryIntoLayers(createContext<FormStore | null>(null));

/** The name of the field around an upload button, which gets a photo back if the camera ends the app. */
export const AskingField = carryIntoLayers(createContext(''));

/** The place of a group of fields in its form. */
export const FieldOrder = createContext(0);

/** A new form, kept for as long as the screen lives. */
export function useForm<Values extends object = FormValues>(
  initialValues?: Partial<Values>,
): [FormInstance<Values>] {
  const [form] = useState(() => createForm(initialValues));
  return [form];
}

// biome-ignore lint/suspicious/noExplicitAny: whoever looks at a form from outside takes any.
const storeOf = (form: FormInstance<any>) => form as FormStore;

/** Whether the form has been changed, waits for a field, or is on its way. */
export function useFormState<Values extends object>(form: FormInstance<Values>): FormState {
  const { subscribe, getState } = storeOf(form);
  return useSyncExternalStore(subscribe, getState);
}

/** One value of the form, for what is drawn outside of its fields. */
export function useFieldValue<Values extends object, Name extends keyof Values & string>(
  form: FormInstance<Values>,
  name: Name,
): Values[Name] | undefined {
  const { subscribe } = storeOf(form);
  return useSyncExternalStore(subscribe, () => form.getFieldValue(name));
}

/**
 * Keeps the form around a field from being sent while the field is busy. The returned function cancels a
 * submit that waits for it. Without a form nothing happens.
 */
export function useBusyField(isBusy: boolean) {
  const form = use(FormContext);
  useEffect(() => (isBusy ? form?.hold('isBusy') : undefined), [form, isBusy]);
  return () => form?.giveUp();
}

/** Marks the form as being sent until `sent` has ended, for buttons other than the form's own. */
export function whileSending<Values extends object>(
  form: FormInstance<Values>,
  sent: Promise<unknown>,
) {
  const release = storeOf(form).hold('isSending');
  return sent.finally(release);
}

type FormProviderProps<Values extends object> = {
  form: FormInstance<Values>;
  children?: ReactNode;
};

/** Hands a form to the fields below it. */
export function FormProvider<Values extends object>({ form, children }: FormProviderProps<Values>) {
  useEffect(() => follow(storeOf(form)), [form]);
  useFilling(storeOf(form));
  return <FormContext value={storeOf(form)}>{children}</FormContext>;
}

function useFormStore() {
  const form = use(FormContext);
  if (!form) throw new Error('A field needs a form around it');
  return form;
}

// biome-ignore lint/suspicious/noExplicitAny: any control can stand in a field.
export type FieldControl = { value: any; onChange: (value: any) => void };

export interface FieldProps extends RegisteredField {
  /** One control that takes `value` and `onChange`, or a function that draws it. */
  children: ReactElement | ((control: FieldControl) => ReactNode);
}

/** Binds a control to one value of the form. */
export function Field({ name, rules, order, isFleeting, children }: FieldProps) {
  const form = useFormStore();
  const place = use(FieldOrder);
  const value = useSyncExternalStore(form.subscribe, () => form.getFieldValue(name as string));
  const id = useId();
  useEffect(() => form.register(id, { name, rules, order: order ?? place, isFleeting }));
  useEffect(() => () => form.unregister(id), [form, id]);

  const control: FieldControl = {
    value,
    onChange: (next) => form.setFieldValue(name as string, next),
  };
  return (
    <AskingField value={String(name)}>
      {typeof children === 'function'
        ? children(control)
        : cloneElement(children as ReactElement<FieldControl>, control)}
    </AskingField>
  );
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
    form.getFieldValue(name as string),
  );
  const entries = rows ?? [];
  return children(
    entries.map((_, index) => ({ key: index, name: index })),
    {
      add: (value) => form.setFieldValue(name as string, [...entries, value]),
      remove: (index) =>
        form.setFieldValue(
          name as string,
          entries.filter((_, place) => place !== index),
        ),
    },
  );
}
