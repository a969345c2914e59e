let isLocked = false;

/** Runs a tap's action unless another one ran within `wait` ms; all taps share one lock. */
export function throttleTap<T>(action: () => T, wait = 600): T | undefined {
  if (isLocked) return undefined;
  isLocked = true;
  setTimeout(() => {
    isLocked = false;
  }, wait);
  return action();
}
