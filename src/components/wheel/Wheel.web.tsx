import { type PointerEvent, useEffect, useLayoutEffect, useRef } from 'react';
import { setTurning } from './turning';
import { rowAt, type WheelProps } from './types';
import { WheelRow } from './WheelRow';

/** A wheel that hasn't moved for this long has come to rest, if the browser doesn't say so itself. */
const REST_MS = 100;
/** How far a released wheel runs on, in milliseconds of its last speed. */
const RUN_ON_MS = 150;
const DRAG_STARTS_AT = 4;

/**
 * One turning column: a finger scrolls it, a mouse drags it, and each notch of a mouse wheel turns
 * it by one row.
 */
export function Wheel({
  labels,
  index,
  onRest,
  itemHeight,
  height,
  itemStyle,
  isNarrow,
  name,
}: WheelProps) {
  const box = useRef<HTMLDivElement>(null);
  const shown = useRef<number>(undefined);
  const resting = useRef<ReturnType<typeof setTimeout>>(undefined);
  const drag = useRef<Drag>(null);
  /** True while the wheel moves by itself to a row that was reported already. */
  const isSent = useRef(false);

  useLayoutEffect(() => {
    // A wheel that turns towards the row already is left to its smooth way there.
    if (!box.current || shown.current === index) return;
    shown.current = index;
    isSent.current = true;
    box.current.scrollTop = index * itemHeight;
  }, [index, itemHeight]);

  const report = (row: number) => {
    if (row !== shown.current) {
      shown.current = row;
      onRest(row);
    }
    setTurning(shown, false);
  };

  const turnTo = (row: number) => {
    isSent.current = true;
    box.current?.scrollTo({ top: row * itemHeight, behavior: 'smooth' });
    // Reported before the wheel gets there, as the user may confirm at once.
    report(row);
  };

  const rest = () => {
    clearTimeout(resting.current);
    if (!box.current || drag.current?.moves) return;
    isSent.current = false;
    box.current.style.scrollSnapType = SNAP;
    report(rowAt(box.current.scrollTop, itemHeight, labels.length));
  };
  const scrolled = () => {
    if (!isSent.current) setTurning(shown, true);
    clearTimeout(resting.current);
    resting.current = setTimeout(rest, REST_MS);
  };

  useEffect(
    () => () => {
      clearTimeout(resting.current);
      setTurning(shown, false);
    },
    [],
  );

  useEffect(() => {
    const element = box.current;
    let target = 0;
    let last = 0;
    const notch = (event: WheelEvent) => {
      isSent.current = false;
      // Small steps come from a touch pad, which scrolls by itself.
      if (Math.abs(event.deltaY) < 50 || !element) return;
      event.preventDefault();
      const now = Date.now();
      const from = now - last < 300 ? target : element.scrollTop / itemHeight;
      last = now;
      target = Math.min(Math.max(Math.round(from) + Math.sign(event.deltaY), 0), labels.length - 1);
      element.scrollTo({ top: target * itemHeight, behavior: 'smooth' });
    };
    element?.addEventListener('wheel', notch, { passive: false });
    return () => element?.removeEventListener('wheel', notch);
  }, [itemHeight, labels.length]);

  const press = (event: PointerEvent<HTMLDivElement>) => {
    isSent.current = false;
    if (event.pointerType !== 'mouse' || !box.current) return;
    drag.current = {
      startY: event.clientY,
      startTop: box.current.scrollTop,
      lastY: event.clientY,
      lastTime: event.timeStamp,
      speed: 0,
      moves: false,
    };
  };

  const move = (event: PointerEvent<HTMLDivElement>) => {
    const held = drag.current;
    if (!held || !box.current) return;
    if (!held.moves) {
      if (Math.abs(event.clientY - held.startY) < DRAG_STARTS_AT) return;
      held.moves = true;
      // From here on the mouse belongs to the wheel, so that its release presses no row.
      box.current.setPointerCapture(event.pointerId);
      box.current.style.scrollSnapType = 'none';
    }
    const elapsed = Math.max(event.timeStamp - held.lastTime, 1);
    held.speed = (held.lastY - event.clientY) / elapsed;
    held.lastY = event.clientY;
    held.lastTime = event.timeStamp;
    box.current.scrollTop = held.startTop + held.startY - event.clientY;
  };

  const release = (event: PointerEvent<HTMLDivElement>) => {
    const held = drag.current;
    drag.current = null;
    if (!held?.moves || !box.current) return;
    const isThrown = event.timeStamp - held.lastTime < 60;
    const end = box.current.scrollTop + (isThrown ? held.speed * RUN_ON_MS : 0);
    turnTo(rowAt(end, itemHeight, labels.length));
    scrolled();
  };

  return (
    <div
      ref={box}
      role="radiogroup"
      aria-label={name}
      onScroll={scrolled}
      onScrollEnd={rest}
      onPointerDown={press}
      onPointerMove={move}
      onPointerUp={release}
      onPointerCancel={release}
      style={{
        height,
        overflowY: 'auto',
        overscrollBehavior: 'contain',
        scrollbarWidth: 'none',
        scrollSnapType: SNAP,
        userSelect: 'none',
      }}
    >
      <div style={{ padding: `${(height - itemHeight) / 2}px 0` }}>
        {labels.map((label, row) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: labels may repeat, rows never move.
          <div key={row} style={{ scrollSnapAlign: 'center' }}>
            <WheelRow
              label={label}
              selected={row === index}
              height={itemHeight}
              style={itemStyle}
              isSmall={isNarrow && label.length > 5}
              onPress={() => turnTo(row)}
            />
          </div>
        ))}
      </div>
    </div>
  );
}

const SNAP = 'y mandatory';

interface Drag {
  startY: number;
  startTop: number;
  lastY: number;
  lastTime: number;
  speed: number;
  moves: boolean;
}
