import { use, useEffect, useId, useSyncExternalStore } from 'react';
import { FormContext } from '../Field';

const noChanges = () => () => {};

/**
 * One value of the form around a field, and how to write it. A function is given the value as it
 * is at that moment. Outside of a form there is no value, and nothing is written.
 */
export function useFormValue<Value>(name: string) {
  const form = use(FormContext);
  const id = useId();
  useEffect(() => {
    if (!form || !name) return;
    form.register(id, { name });
    return () => form.unregister(id);
  }, [form, id, name]);

  const value = useSyncExternalStore<Value | undefined>(form?.subscribe ?? noChanges, () =>
    form?.getFieldValue(name),
  );
  const write = (next: Value | ((current: Value | undefined) => Value)) =>
    form?.setFieldValue(
      name,
      typeof next === 'function'
        ? (next as (current: Value | undefined) => Value)(form.getFieldValue(name))
        : next,
    );
  return [value, write] as const;
}
