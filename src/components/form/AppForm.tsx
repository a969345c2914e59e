import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { Field, FormProvider, List, useForm } from './Field';
import { createForm, type FormInstance, type FormStore, type FormValues } from './formStore';
import { InputField } from './InputField';

export interface AppFormProps {
  form?: FormInstance;
  /** Values that the fields hold when they first appear. */
  initialValues?: FormValues;
  children?: ReactNode;
  ref?: Ref<FormInstance>;
}

function FormContainer({ form: given, initialValues, children, ref }: AppFormProps) {
  const [form] = useState(() => {
    const store = (given ?? createForm()) as FormStore;
    if (initialValues) store.setInitialValues(initialValues);
    return store;
  });
  useImperativeHandle(ref, () => form);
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
