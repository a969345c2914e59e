import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { Field, FormProvider, List, useForm } from './Field';
import { createForm, type FormInstance, type FormStore, type FormValues } from './formStore';
import { InputField } from './InputField';
import { type FormSubmit, useFormSubmit } from './useFormSubmit';

export interface AppFormProps<Values extends object> extends FormSubmit<NoInfer<Values>> {
  form?: FormInstance<Values>;
  /** Values that the fields hold when they first appear. */
  initialValues?: Partial<NoInfer<Values>>;
  children?: ReactNode;
  ref?: Ref<FormInstance<Values>>;
}

function FormContainer<Values extends object = FormValues>({
  form: given,
  initialValues,
  children,
  ref,
  ...sending
}: AppFormProps<Values>) {
  const [form] = useState(() => {
    const store = (given ?? createForm()) as FormStore<Values>;
    if (initialValues) store.setInitialValues(initialValues);
    return store;
  });
  useImperativeHandle(ref, () => form);
  useFormSubmit(form, sending);
  return <FormProvider form={form}>{children}</FormProvider>;
}

/** A form: fields with rules over one record of values. It draws nothing of its own. */
export const AppForm = Object.assign(FormContainer, {
  Field,
  List,
  FormProvider,
  useForm,
  InputField,
});

export { Field, FormProvider, InputField, List, useForm };
