/** A short message that leaves the screen usable. */
type Notifier = { info: (text: string) => void; fail: (text: string) => void };

/** How technique speaks to people: the app registers the kit's toast when it starts. */
export const notify: Notifier = { info() {}, fail() {} };

export const registerNotifier = (notifier: Notifier) => void Object.assign(notify, notifier);
