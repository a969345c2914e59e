type Notifier = {
  /** A short message that leaves the screen usable; returns how to close it. */
  info: (text: string) => () => void;
  fail: (text: string) => void;
  /**
   * Resolves with whether the user wants it; with nothing if his page has gone. `page` is the key of
   * that where others may have come in front since his tap.
   */
  ask: (question: string, yes: string, no?: string, page?: string) => Promise<boolean | undefined>;
};

/** How technique speaks to people: the app registers the kit's toast and dialog when it starts. */
export const notify: Notifier = { info: () => () => {}, fail() {}, ask: async () => false };

export const registerNotifier = (notifier: Notifier) => void Object.assign(notify, notifier);

const messages = new WeakMap<object, { text: string; close: () => void }>();

export const tellFailure = (failure: Error, text: string) =>
  void messages.set(failure, { text, close: notify.info(text) });

/** For a place on the screen that tells the failure itself, and while it may be none. */
export const untellFailure = (failure: unknown) => messages.get(failure as object)?.close();

/** Tells it in better words, if it is one after all. */
export const rewordFailure = (failure: unknown, text: string) =>
  void messages.set(failure as object, { text, close() {} });

/** It is one after all. */
export function retellFailure(failure: unknown): void {
  const { text } = messages.get(failure as object) ?? {};
  if (text) tellFailure(failure as Error, text);
}
