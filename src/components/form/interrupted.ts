import { useEffect, useState, useSyncExternalStore } from 'react';
import { findLostPhoto } from '@/device/lostPhoto';
import type { PickerResponse } from '@/device/pictures';
import { INTERRUPTED_FORM } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import type { Page } from '@/kernel/openLogin';
import { isWeb } from '@/kernel/platform';
import { openParams } from '@/kernel/routeParams';
import { appStorage } from '@/kernel/storage';
import { useFilling } from './filled';
import { createForm, type FormStore, type FormValues } from './formStore';
import { arePagesTakenDown } from './takenDown';

/**
 * A form that goes on later. Phones with little memory end the app while the camera or the album is in
 * front; the next start then opens the page again, with the form's values and the photo. A form also
 * goes on after its user had to log in anew.
 */
type Interrupted = {
  page: Page;
  /** The field that asked for a picture, if one did. */
  field?: string;
  values: FormValues;
  at: number;
};

/** After this time nobody expects the form any more. */
const LASTS = 60 * 60_000;

/** Stores the form until the returned function is called. */
export function keepForm(form: Pick<Held, 'getValues'> | null, field: string): () => void {
  const page = NavigationService.getCurrentNav();
  if (isWeb || !form || !page) return () => {};
  const { name, params } = page;
  const kept: Interrupted = {
    // The storage isn't encrypted: hidden parameters stay out.
    page: { name, params: params && openParams(name, params) },
    field,
    values: form.getValues(),
    at: Date.now(),
  };
  appStorage.set(INTERRUPTED_FORM, JSON.stringify(kept, withoutSecrets));
  return () => void appStorage.remove(INTERRUPTED_FORM);
}

/** Numbers of bank cards and identity cards are typed once more: nothing encrypts the storage. */
const withoutSecrets = (_: string, value: unknown) =>
  typeof value === 'string' && /^(\d ?){15,}[\dX]?$/i.test(value) ? undefined : value;

let waiting: Interrupted | undefined;

/** For a logout: the next user of the phone must not find what was typed. */
export async function forgetForms(): Promise<void> {
  waiting = undefined;
  await appStorage.remove(INTERRUPTED_FORM);
}

/** Opens the page whose form was interrupted; to be called once at the start. */
export async function reopenPage(): Promise<void> {
  const text = await appStorage.get(INTERRUPTED_FORM);
  if (!text) return;
  await appStorage.remove(INTERRUPTED_FORM);
  const kept: Interrupted = JSON.parse(text);
  if (Date.now() - kept.at > LASTS) return;
  waiting = kept;
  NavigationService.navigate(kept.page.name, kept.page.params as never);
}

const isInFront = ({ name, params }: Interrupted['page']) => {
  const shown = NavigationService.getCurrentNav();
  return shown?.name === name && JSON.stringify(shown.params) === JSON.stringify(params);
};

/** The part of a form that is needed to keep it and to go on with it. */
type Held = Pick<FormStore, 'getValues' | 'restore'> & {
  getState: () => { isDirty: boolean; isSending?: boolean };
};

/**
 * To be called when a form appears; the returned function, when it goes. If its user was only sent to
 * the login, or the pages start afresh, the form gets its values back.
 */
export function follow(form: Held): () => void {
  const page = NavigationService.getCurrentNav()?.name;
  // After the page has filled in its own first values.
  let timer: ReturnType<typeof setTimeout> | undefined = setTimeout(() => {
    timer = undefined;
    goOnWith(form);
  });
  return () => {
    // The form went before it could take kept values: they wait for the next one.
    if (timer) return clearTimeout(timer);
    const shown = NavigationService.getCurrentNav();
    const { from } = (shown?.params ?? {}) as { from?: Page };
    const { isDirty, isSending } = form.getState();
    // The form of the login itself is not kept: sending it has made the pages start afresh.
    const afresh = arePagesTakenDown() && !isSending ? shown : undefined;
    const next = [from, afresh].find((one) => one?.name === page);
    if (next && isDirty) waiting = { page: next, values: form.getValues(), at: Date.now() };
  };
}

/** Gives a form its kept values back. */
function goOnWith(form: Held): void {
  const kept = waiting;
  if (!kept || !isInFront(kept.page)) return;
  waiting = undefined;
  form.restore(kept.values);
  if (kept.field) takeLostPhoto(form, kept.field, kept.at);
}

async function takeLostPhoto(form: Held, field: string, since: number) {
  const photo = await findLostPhoto(since).catch(() => undefined);
  if (photo) setTimeout(() => takers.get(form)?.get(field)?.(photo));
}

/**
 * `useState` for input on a page without form fields: it survives a login that has run out and a camera
 * that ends the app. The third result is the form, for the `FormContext` around picture buttons. With
 * `isSending`, the question before leaving says that the input will still arrive.
 */
export function useEntries<Entries extends object>(initial: Entries, isSending = false) {
  const [form] = useState(() => createForm<Entries>(initial) as FormStore);
  const entries = useSyncExternalStore(form.subscribe, form.getValues) as Entries;
  useEffect(() => (isSending ? form.hold('isSending') : undefined), [form, isSending]);
  useEffect(() => follow(form), [form]);
  useFilling(form);
  const setEntries = (next: Entries | ((last: Entries) => Entries)) =>
    form.restore(typeof next === 'function' ? next(form.getValues() as Entries) : next);
  return [entries, setEntries, form] as const;
}

type Taker = (photo: PickerResponse) => void;
const takers = new WeakMap<Held, Map<string, Taker>>();

/**
 * Registers the handler of a field for a photo that is found after a restart; the returned function removes it.
 */
export function takePhotosFor(form: Held | null, field: string, take: Taker) {
  if (!form) return undefined;
  const ofForm = takers.get(form) ?? new Map<string, Taker>();
  takers.set(form, ofForm.set(field, take));
  return () => {
    if (ofForm.get(field) === take) ofForm.delete(field);
  };
}
