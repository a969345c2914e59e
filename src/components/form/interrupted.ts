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
 * Phones with little memory end the app while their camera or album is in front. So what a form holds
 * is kept until these have answered. Where they never do, the next start opens the page again, and its
 * form goes on with the values and the photo. So does one whose user has to log in anew before he can
 * send it.
 */
type Interrupted = {
  page: Page;
  /** The one that asked for a picture, if that was it. */
  field?: string;
  values: FormValues;
  at: number;
};

/** Later nobody expects it any more. */
const LASTS = 60 * 60_000;

/** Keeps the form until what this returns is called. */
export function keepForm(form: Pick<Held, 'getValues'> | null, field: string): () => void {
  const page = NavigationService.getCurrentNav();
  if (isWeb || !form || !page) return () => {};
  const { name, params } = page;
  const kept: Interrupted = {
    // Stored in the clear, as the way back from a login is.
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

/** What somebody has typed is not for the next user of the phone. */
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

/** As much of a form as it takes to leave it and go on with it. */
type Held = Pick<FormStore, 'getValues' | 'restore'> & {
  getState: () => { isDirty: boolean; isSending?: boolean };
};

/**
 * To be called when a form is shown, and what it returns when it is left: whoever is only sent to the
 * login, or whose page starts afresh, finds his form again as it was.
 */
export function follow(form: Held): () => void {
  const page = NavigationService.getCurrentNav()?.name;
  // After what the page itself puts in at first.
  let timer: ReturnType<typeof setTimeout> | undefined = setTimeout(() => {
    timer = undefined;
    goOnWith(form);
  });
  return () => {
    // It holds nothing of its user yet: what waits for it waits for the next one.
    if (timer) return clearTimeout(timer);
    const shown = NavigationService.getCurrentNav();
    const { from } = (shown?.params ?? {}) as { from?: Page };
    const { isDirty, isSending } = form.getState();
    // A login's own form has done its work when the pages start afresh by it.
    const afresh = arePagesTakenDown() && !isSending ? shown : undefined;
    const next = [from, afresh].find((one) => one?.name === page);
    if (next && isDirty) waiting = { page: next, values: form.getValues(), at: Date.now() };
  };
}

/** Gives the form of a reopened page what it held. */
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
 * `useState` for what is filled in on a page without fields of a form: neither a login that has run out nor
 * a camera that has ended the app costs it. A picture's button finds what it belongs to by the third. What is
 * being sent arrives, also if its page is left: the question before that says so.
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

/** Tells who takes a photo for a field of the form; ends with what this returns. */
export function takePhotosFor(form: Held | null, field: string, take: Taker) {
  if (!form) return undefined;
  const ofForm = takers.get(form) ?? new Map<string, Taker>();
  takers.set(form, ofForm.set(field, take));
  return () => {
    if (ofForm.get(field) === take) ofForm.delete(field);
  };
}
