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
 * A browser cuts off what a page asks for when the page is reloaded or left. Nobody has to deal
 * with that failure, unless the browser's back button brings the page back.
 */
export async function untilPageShows(): Promise<void> {
  await shownAgain;
}
