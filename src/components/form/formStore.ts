import { isEmpty, mergeTree, readPath, sameContent, writePath } from './path';

// biome-ignore lint/suspicious/noExplicitAny: a form without a type of its own holds whatever its fields put in.
export type FormValues = Record<string, any>;

type NameOf<Values> = keyof Values & (string | number);
type Path<Values> = readonly [NameOf<Values>, ...(string | number)[]];

/** The name of a value, or the way to one inside of it, as in `['lines', 2, 'remark']`. */
export type FieldName<Values = FormValues> = NameOf<Values> | Path<Values>;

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

/**
 * A form in the hands of its screen. Values that no rule requires may be missing: `Values` tells
 * so by "?".
 */
export interface FormInstance<Values extends object = FormValues> {
  /** Resolves with the values of all fields, or of these; rejects with {`errorFields`}. */
  validateFields(): Promise<Values>;
  validateFields<Name extends NameOf<Values>>(names: readonly Name[]): Promise<Pick<Values, Name>>;
  validateFields(names: readonly FieldName<Values>[]): Promise<Partial<Values>>;
  getFieldValue<Name extends NameOf<Values>>(name: Name): Values[Name] | undefined;
  getFieldValue(path: Path<Values>): unknown;
  getFieldsValue(): Partial<Values>;
  setFieldsValue(values: Partial<Values>): void;
  setFieldValue<Name extends NameOf<Values>>(name: Name, value: Values[Name] | undefined): void;
  setFieldValue(path: Path<Values>, value: unknown): void;
  /**
   * Fills in values that the user has not typed, such as his own number: the form doesn't count as changed by
   * them. Alone, they are not kept either when he has to log in anew.
   */
  fillIn(values: Partial<Values>): void;
  /** Back to the initial values. Given ones, as of a record just loaded, are those from now on. */
  resetFields(initialValues?: Partial<Values>): void;
  /** Sends the form as a tap on its own button does, for a button that stands elsewhere. */
  submit(): Promise<void>;
}

export interface RegisteredField {
  name: FieldName;
  rules?: readonly FieldRule[];
  /** Place among the fields, where it is not the order in which they appeared. */
  order?: number;
  /** A value that may be lost without a question: a code, a new password, one choice out of a few. */
  isFleeting?: boolean;
}

export interface FormState {
  /** A value is another one than at first. */
  isDirty: boolean;
  /** Leaving the page would lose more than a line of text. */
  isFilled: boolean;
  /** A field is still at work on its value, as a picture that uploads. */
  isBusy: boolean;
  /** The form is being sent. */
  isSending: boolean;
}

export interface FormStore<Values extends object = FormValues> extends FormInstance<Values> {
  subscribe: (listener: () => void) => () => void;
  getState: () => FormState;
  /** A field that registers again, with new rules, keeps its place among the others. */
  register: (id: string, field: RegisteredField) => void;
  unregister: (id: string) => void;
  setInitialValues: (values: Partial<Values>) => void;
  /** All values, also those without a field on the screen. */
  getValues: () => Partial<Values>;
  /** Sets all values to those that `getValues` returned. */
  restore: (values: Partial<Values>) => void;
  /** Marks the form as busy or being sent until the returned function is called. */
  hold: (what: 'isBusy' | 'isSending') => () => void;
  /** Resolves with true once no field is busy, or with false after `giveUp`. */
  untilReady: () => Promise<boolean>;
  /** Makes the present values the initial ones, as they have been sent. */
  settle: () => void;
  /** Cancels a submit that waits for busy fields. */
  giveUp: () => void;
  setSubmit: (submit: () => Promise<void>) => void;
}

const toPath = (name: FieldName) => (Array.isArray(name) ? name : [name]) as (string | number)[];
const sameName = (a: FieldName, b: FieldName) => toPath(a).join('\n') === toPath(b).join('\n');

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

export function createForm<Values extends object = FormValues>(
  firstValues: Partial<Values> = {},
): FormStore<Values> {
  let values: FormValues = firstValues;
  let initialValues: FormValues = firstValues;
  let submit = async () => {};
  let state: FormState = {
    isDirty: false,
    isFilled: false,
    isBusy: false,
    isSending: false,
  };
  const holds = { isBusy: 0, isSending: 0 };
  const waiting = new Set<(isReady: boolean) => void>();
  const endWaiting = (isReady: boolean) => {
    for (const end of waiting) end(isReady);
    waiting.clear();
  };
  const fields = new Map<string, RegisteredField>();
  const listeners = new Set<() => void>();

  const notify = () => {
    for (const listener of listeners) listener();
  };
  const change = (part: Partial<FormState>) => {
    state = { ...state, ...part };
    notify();
  };
  const update = (next: FormValues) => {
    values = next;
    const isDirty = !sameContent(values, initialValues);
    const isFilled = isDirty && wouldBeMissed();
    if (isDirty === state.isDirty && isFilled === state.isFilled) notify();
    else change({ isDirty, isFilled });
  };
  function wouldBeMissed() {
    const shown = [...fields.values()];
    const [only, ...others] = shown.filter(({ isFleeting }) => !isFleeting);
    if (only && !others.length && typeof getFieldValue(only.name) === 'string') return false;
    let lasting = values;
    for (const { name, isFleeting } of shown)
      if (isFleeting)
        lasting = writePath(lasting, toPath(name), readPath(initialValues, toPath(name)));
    return !sameContent(lasting, initialValues);
  }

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

  const store: FormStore = {
    getFieldValue,
    getFieldsValue: () => collect(shownFields()),
    setFieldsValue: (changes) => update(mergeTree(values, changes)),
    setFieldValue: (name: FieldName, value: unknown) =>
      update(writePath(values, toPath(name), value)),
    fillIn(given) {
      initialValues = mergeTree(initialValues, given);
      update(mergeTree(values, given));
    },
    resetFields(given) {
      if (given) initialValues = given;
      update(initialValues);
    },

    async validateFields(names?: readonly FieldName[]) {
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

    submit: () => submit(),
    setSubmit(newest) {
      submit = newest;
    },

    getState: () => state,
    hold(what) {
      if (++holds[what] === 1) change({ [what]: true });
      return () => {
        if (--holds[what] > 0) return;
        change({ [what]: false });
        if (what === 'isBusy') endWaiting(true);
      };
    },
    untilReady: async () => !state.isBusy || new Promise((resolve) => waiting.add(resolve)),
    giveUp: () => endWaiting(false),
    setInitialValues(given) {
      initialValues = mergeTree(initialValues, given);
      values = mergeTree(given, values);
    },
    settle: () => store.resetFields(values),
    getValues: () => values,
    restore: update,
    register: (id, field) => void fields.set(id, field),
    unregister: (id) => void fields.delete(id),
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
  return store as FormStore<Values>;
}

/** The message to show after `validateFields` rejected: the first rule of the first field. */
export function firstFieldError(reason: unknown): string | undefined {
  return (reason as { errorFields?: FieldError[] } | undefined)?.errorFields?.[0]?.errors[0];
}
