import { findLostPhoto } from '@/device/lostPhoto';
import type { PickerResponse } from '@/device/pictures';
import { INTERRUPTED_FORM } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { isWeb } from '@/kernel/platform';
import type { RouteName } from '@/kernel/routes';
import { appStorage } from '@/kernel/storage';
import type { FormStore, FormValues } from './formStore';

/**
 * Phones with little memory end the app while their camera or album is in front. So what a form holds
 * is kept until these have answered. Where they never do, the next start opens the page again, and its
 * form goes on with the values and the photo.
 */
type Interrupted = {
  page: { name: RouteName; params?: object };
  /** The one that asked for a picture. */
  field: string;
  values: FormValues;
  at: number;
};

/** Later nobody expects it any more. */
const LASTS = 60 * 60_000;

/** Keeps the form until what this returns is called. */
export function keepForm(form: FormStore | null, field: string): () => void {
  const page = NavigationService.getCurrentNav();
  if (isWeb || !form || !page) return () => {};
  const { name, params } = page;
  const kept: Interrupted = {
    page: { name, params },
    field,
    values: form.getValues(),
    at: Date.now(),
  };
  appStorage.set(INTERRUPTED_FORM, JSON.stringify(kept));
  return () => void appStorage.remove(INTERRUPTED_FORM);
}

let waiting: Interrupted | undefined;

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

/** Gives the form of the reopened page what it held; to be called when a form is shown. */
export function goOnWith(form: FormStore): void {
  const kept = waiting;
  if (!kept || !isInFront(kept.page)) return;
  waiting = undefined;
  // After what the page itself puts in at first.
  setTimeout(async () => {
    form.restore(kept.values);
    const photo = await findLostPhoto(kept.at).catch(() => undefined);
    if (photo) setTimeout(() => takers.get(form)?.get(kept.field)?.(photo));
  });
}

type Taker = (photo: PickerResponse) => void;
const takers = new WeakMap<FormStore, Map<string, Taker>>();

/** Tells who takes a photo for a field of the form; ends with what this returns. */
export function takePhotosFor(form: FormStore | null, field: string, take: Taker) {
  if (!form) return undefined;
  const ofForm = takers.get(form) ?? new Map<string, Taker>();
  takers.set(form, ofForm.set(field, take));
  return () => {
    if (ofForm.get(field) === take) ofForm.delete(field);
  };
}
