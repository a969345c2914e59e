/** Browsers press only anchors by the Enter key; the client's links are none. */
export function watchLinkKeys() {
  const press = ({ key, target }: KeyboardEvent) => {
    if (key === 'Enter' && target instanceof HTMLElement && target.matches('[role=link]:not(a)'))
      target.click();
  };
  // Before the touchables, which keep the key for themselves.
  window.addEventListener('keydown', press, true);
}
