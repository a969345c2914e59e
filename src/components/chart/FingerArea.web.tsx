import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { FingerAreaProps } from './types';

/** From this distance on, a sideways move is a slide. */
const SLIP = 6;

/** Uses the browser's own events, as the gesture library is larger than all charts. */
export function FingerArea({
  onTouch,
  onLeave,
  accessibilityLabel,
  style,
  children,
}: FingerAreaProps) {
  const place = useRef<View>(null);
  const newest = useRef({ onTouch, onLeave });
  useEffect(() => {
    newest.current = { onTouch, onLeave };
  });

  useEffect(() => {
    const area = place.current as unknown as HTMLElement;
    const end = new AbortController();
    let start: number | undefined;
    const touch = ({ clientX, clientY }: MouseEvent) => {
      const { left, top } = area.getBoundingClientRect();
      newest.current.onTouch(clientX - left, clientY - top);
    };
    const slide = (event: PointerEvent) => {
      if (start === undefined || Math.abs(event.clientX - start) < SLIP) return;
      // From here on it follows every move.
      start = Number.NEGATIVE_INFINITY;
      touch(event);
    };
    const press = ({ clientX }: PointerEvent) => {
      start = clientX;
    };
    const letGo = () => {
      start = undefined;
    };
    area.addEventListener('click', touch, end);
    area.addEventListener('pointerdown', press, end);
    area.addEventListener('pointermove', slide, end);
    const leave = ({ target }: PointerEvent) => {
      if (!area.contains(target as Node)) newest.current.onLeave();
    };
    document.addEventListener('pointerdown', leave, end);
    for (const name of ['pointerup', 'pointercancel', 'pointerleave'])
      area.addEventListener(name, letGo, end);
    return () => end.abort();
  }, []);

  return (
    <View
      ref={place}
      accessible
      accessibilityRole="image"
      accessibilityLabel={accessibilityLabel}
      // The browser scrolls up and down itself; sideways moves are left to this area.
      style={[style, { touchAction: 'pan-y', userSelect: 'none' } as object]}
    >
      {children}
    </View>
  );
}
