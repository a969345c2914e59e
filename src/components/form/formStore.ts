import { mergeTree, readPath, writePath } from './path';

export type FieldName = string | number | readonly (string | number)[];

export interface FieldRule {
  required?: boolean;
  /** An empty value passes, so that an optional field may carry a pattern. */
  pattern?: RegExp;
  /** A rejection fails the field with the rejection's message. */
  validator?: (rule: FieldRule, value: never) => unknown;
  message?: string;
}

export interface FieldError {
  name: FieldName;
  errors: string[];
}

// biome-ignore lint/suspicious/noExplicitAny: a form holds whatever its fields put in.
export type FormValues = Record<string, any>;

export interface FormInstance {
  /** Resolves with the values of these fields (or of all); rejects with {`errorFields`}. */
  validateFields: (names?: readonly FieldName[]) => Promise<FormValues>;
  getFieldValue: (name: FieldName) => FormValues[string];
  getFieldsValue: () => FormValues;
  setFieldsValue: (values: FormValues) => void;
  setFieldValue: (name: FieldName, value: unknown) => void;
  resetFields: () => void;
}

export interface RegisteredField {
  name: FieldName;
  rules?: readonly FieldRule[];
  /** Place among the fields, where it is not the order in which they appeared. */
  order?: number;
}

export interface FormStore extends FormInstance {
  subscribe: (listener: () => void) => () => void;
  /** Told again, with new rules, a field keeps its place among the others. */
  register: (id: string, field: RegisteredField) => void;
  unregister: (id: string) => void;
  setInitialValues: (values: FormValues) => void;
}

const toPath = (name: FieldName) => (Array.isArray(name) ? name : [name]) as (string | number)[];
const sameName = (a: FieldName, b: FieldName) => toPath(a).join('\n') === toPath(b).join('\n');

const isEmpty = (value: unknown) =>
  value === undefined ||
  value === null ||
  value === '' ||
  (Array.isArray(value) && value.length === 0);

/** The rule's message when the value breaks it. */
async function check(rule: FieldRule, value: unknown): Promise<string | undefined> {
  if (rule.required && isEmpty(value)) return rule.message ?? '请填写此项';
  if (rule.pattern && !isEmpty(value)) {
    // A pattern with the flag "g" would go on where its last match ended.
    rule.pattern.lastIndex = 0;
    if (!rule.pattern.test(String(value))) return rule.message ?? '格式不正确';
  }
  try {
    await rule.validator?.(rule, value as never);
  } catch (error) {
    const reason = error instanceof Error ? error.message : error;
    return reason ? String(reason) : (rule.message ?? '格式不正确');
  }
}

export function createForm(): FormStore {
  let values: FormValues = {};
  let initialValues: FormValues = {};
  const fields = new Map<string, RegisteredField>();
  const listeners = new Set<() => void>();

  const update = (next: FormValues) => {
    values = next;
    for (const listener of listeners) listener();
  };

  const getFieldValue = (name: FieldName) => readPath(values, toPath(name));

  const shownFields = (names?: readonly FieldName[]) =>
    [...fields.values()]
      .filter((field) => !names || names.some((name) => sameName(name, field.name)))
      .sort((a, b) => (a.order ?? 0) - (b.order ?? 0));

  const collect = (chosen: RegisteredField[]) =>
    chosen.reduce<FormValues>(
      (record, { name }) => writePath(record, toPath(name), getFieldValue(name)),
      {},
    );

  return {
    getFieldValue,
    getFieldsValue: () => collect(shownFields()),
    setFieldsValue: (changes) => update(mergeTree(values, changes)),
    setFieldValue: (name, value) => update(writePath(values, toPath(name), value)),
    resetFields: () => update(initialValues),

    async validateFields(names) {
      const chosen = shownFields(names);
      const results = await Promise.all(
        chosen.map(async ({ name, rules = [] }): Promise<FieldError> => {
          const value = getFieldValue(name);
          const errors = await Promise.all(rules.map((rule) => check(rule, value)));
          return { name, errors: errors.filter((error) => error !== undefined) };
        }),
      );
      const errorFields = results.filter(({ errors }) => errors.length > 0);
      if (errorFields.length > 0) throw { errorFields, values: collect(chosen) };
      return collect(chosen);
    },

    setInitialValues(given) {
      initialValues = given;
      values = mergeTree(given, values);
    },
    register: (id, field) => void fields.set(id, field),
    unregister: (id) => void fields.delete(id),
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
}

/** The message to show after `validateFields` rejected: the first rule of the first field. */
export function firstFieldError(reason: unknown): string | undefined {
  return (reason as { errorFields?: FieldError[] } | undefined)?.errorFields?.[0]?.errors[0];
}
