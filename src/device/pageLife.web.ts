let shownAgain: Promise<void> | undefined;

/** To be called at the start, before the page can be left. */
export function watchPage(): void {
  addEventListener('pagehide', () => {
    shownAgain = new Promise((resolve) => {
      addEventListener('pageshow', () => resolve(), { once: true });
    });
  });
}

/**
 * A browser aborts the requests of a page that is reloaded or left. Waiting for this keeps such a
 * failure from being handled, unless the browser's back button brings the page back.
 */
export async function untilPageShows(): Promise<void> {
  await shownAgain;
}
