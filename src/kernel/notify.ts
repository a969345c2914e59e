type Notifier = {
  /** A short message that leaves the screen usable; returns how to close it. */
  info: (text: string) => () => void;
  fail: (text: string) => void;
  /**
   * Resolves with the user's answer, or undefined if his page has closed. `page` is that page's key, for
   * callers that ask some time after his tap.
   */
  ask: (question: string, yes: string, no?: string, page?: string) => Promise<boolean | undefined>;
};

/** How modules without a view show messages: the app registers the kit's toast and dialog when it starts. */
export const notify: Notifier = { info: () => () => {}, fail() {}, ask: async () => false };

export const registerNotifier = (notifier: Notifier) => void Object.assign(notify, notifier);

const messages = new WeakMap<object, { text: string; close: () => void }>();

export const tellFailure = (failure: Error, text: string) =>
  void messages.set(failure, { text, close: notify.info(text) });

/**
 * Closes the message of a failure that the page shows in its own place, or that may yet turn out to be none.
 */
export const untellFailure = (failure: unknown) => messages.get(failure as object)?.close();

/** Changes the text that `retellFailure` would show. */
export const rewordFailure = (failure: unknown, text: string) =>
  void messages.set(failure as object, { text, close() {} });

/** Shows the failure's message, now that it is sure to be one. */
export function retellFailure(failure: unknown): void {
  const { text } = messages.get(failure as object) ?? {};
  if (text) tellFailure(failure as Error, text);
}
