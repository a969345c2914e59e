interface PullListener {
  /** How far the view follows the finger so far, in points. */
  onPull: (distance: number) => void;
  /** The finger has left; `distance` is 0 where it never pulled. */
  onRelease: (distance: number) => void;
}

/** The further the finger goes, the less the view follows. */
const followed = (way: number) => 120 * (1 - Math.exp(-way / 160));
/** A held mouse wobbles: only from this distance on is it a pull. */
const MOUSE_SLIP = 8;

/**
 * Watches in a browser for a finger or a mouse that pulls a view down whose scroller stands at its
 * top. Returns how to stop.
 */
export function watchPull(view: HTMLElement, { onPull, onRelease }: PullListener): () => void {
  const end = new AbortController();
  const listening = { signal: end.signal, passive: false } as const;
  let start: { x: number; y: number } | undefined;
  let distance = 0;

  const isAtTop = (target: EventTarget | null) => {
    for (let part = target as Element | null; part && part !== view; part = part.parentElement)
      if (part.scrollTop > 0) return false;
    return true;
  };

  const grab = (event: Event, { clientX: x, clientY: y }: { clientX: number; clientY: number }) => {
    start = isAtTop(event.target) ? { x, y } : undefined;
    distance = 0;
  };

  /** Whether the gesture is a pull, which nothing else may take for its own. */
  const drag = ({ clientX, clientY }: { clientX: number; clientY: number }, slip: number) => {
    if (!start) return false;
    const [aside, down] = [Math.abs(clientX - start.x), clientY - start.y];
    if (distance === 0) {
      if (aside < slip && Math.abs(down) < slip) return false;
      // The first move decides: a page that began to scroll or to turn goes on with that.
      if (down <= aside) start = undefined;
      if (!start) return false;
    }
    distance = followed(Math.max(1, down));
    onPull(distance);
    return true;
  };

  const letGo = (isCancelled: boolean) => {
    if (distance > 0) onRelease(isCancelled ? 0 : distance);
    start = undefined;
    distance = 0;
  };

  const touched = (event: TouchEvent) => {
    const [finger] = event.touches;
    if (event.touches.length === 1 && finger) grab(event, finger);
    else letGo(true);
  };
  const moved = (event: TouchEvent) => {
    const [finger] = event.touches;
    if (finger && drag(finger, 1)) event.preventDefault();
  };
  view.addEventListener('touchstart', touched, { ...listening, passive: true });
  view.addEventListener('touchmove', moved, listening);
  view.addEventListener('touchend', () => letGo(false), listening);
  view.addEventListener('touchcancel', () => letGo(true), listening);

  const pressed = (event: PointerEvent) => {
    if (event.pointerType !== 'mouse' || event.button !== 0) return;
    grab(event, event);
  };
  const dragged = (event: PointerEvent) => {
    if (event.pointerType !== 'mouse' || !drag(event, MOUSE_SLIP)) return;
    getSelection()?.removeAllRanges();
  };
  const released = (event: PointerEvent) => {
    if (event.pointerType !== 'mouse') return;
    // The release must not count as a click on what lies under the mouse.
    if (distance > 0) addEventListener('click', swallow, { capture: true, once: true });
    setTimeout(() => removeEventListener('click', swallow, { capture: true }));
    letGo(false);
  };
  const swallow = (event: Event) => {
    event.stopPropagation();
    event.preventDefault();
  };
  view.addEventListener('pointerdown', pressed, listening);
  addEventListener('pointermove', dragged, listening);
  addEventListener('pointerup', released, listening);
  return () => end.abort();
}
