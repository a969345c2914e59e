import { useEffect } from 'react';
import { Keyboard } from 'react-native';
import { toast } from '@/components/overlay/toast';
import { useInFront } from '@/kernel/useInFront';
import { useSubmit } from '@/kernel/useSubmit';
import { type FormInstance, type FormStore, firstFieldError } from './formStore';

/** Shows what is wrong with a form after its `validateFields` rejected. */
export function showFieldError(reason: unknown) {
  const message = firstFieldError(reason);
  if (message) toast.info(message, 2);
}

/** A correction that a phone's keyboard proposes is taken when the field is left, a little later. */
const LATE_TEXT = 50;

/** Leaves the field that is being typed in, so that text which the keyboard still holds back arrives. */
async function finishTyping() {
  const wasTyping = Keyboard.isVisible();
  Keyboard.dismiss();
  if (wasTyping) await new Promise((resolve) => setTimeout(resolve, LATE_TEXT));
}

export interface FormSubmit<Values> {
  /** Called with the values once every field has passed. The form counts as being sent until it ends. */
  onSubmit?: (values: Values) => unknown;
  /** Called with the reason when `onSubmit` fails; the request client has told the user already. */
  onFailure?: (reason: unknown) => unknown;
  /** False: the form can't be sent yet. */
  submitEnabled?: boolean;
}

async function checkAndSend<Values extends object>(
  { untilReady, validateFields }: FormStore<Values>,
  onSubmit: (values: Values) => unknown,
) {
  if (!(await untilReady())) return;
  const values = await validateFields().catch(showFieldError);
  if (values) await onSubmit(values);
}

/**
 * What `form.submit()` does: waits for pictures that upload, checks the fields and sends their
 * values, one at a time.
 */
export function useFormSubmit<Values extends object>(
  form: FormInstance<Values>,
  { onSubmit, onFailure = () => {}, submitEnabled = true }: FormSubmit<Values>,
) {
  const store = form as FormStore<Values>;
  const isInFront = useInFront();
  const submit = useSubmit(async () => {
    // The second half of a double tap may arrive when the first has already sent the form and left its page.
    if (!submitEnabled || !onSubmit || !isInFront()) return;
    const release = store.hold('isSending');
    await finishTyping();
    if (store.getState().isBusy) toast.info('图片上传中，请稍候');
    await checkAndSend(store, onSubmit).finally(release);
  }, onFailure);
  useEffect(() => store.setSubmit(submit), [store, submit]);
  // Leaving the page cancels a submit that waits for pictures.
  useEffect(() => store.giveUp, [store]);
}
