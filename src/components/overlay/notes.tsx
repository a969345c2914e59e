import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/picture/Picture';
import { Wording } from '@/components/text/Wording';
import { createStyle } from '@/components/theme';
import { openLayer } from './layers';

type Place = 'middle' | 'bottom';

const closers: Partial<Record<Place, () => void>> = {};

/**
 * Shows a short note above everything else. Each place has one at a time, and no note closes or
 * holds up a dialog. Without `seconds` it stays until it is closed.
 */
export function showNote(
  place: Place,
  note: ReactNode,
  seconds: number,
  onClose?: () => unknown,
): () => void {
  closers[place]?.();
  const layer = openLayer('toast', note);
  let timer: ReturnType<typeof setTimeout> | undefined;
  const close = () => {
    if (closers[place] !== close) return;
    delete closers[place];
    clearTimeout(timer);
    layer.close();
    onClose?.();
  };
  if (seconds > 0) timer = setTimeout(close, seconds * 1000);
  closers[place] = close;
  return close;
}

/** Closes the note in the middle, which would lie over a question that comes. */
export const closeNote = () => closers.middle?.();

/** A note in the middle, with a tick for a success. Nothing else can be touched meanwhile. */
export function NoteBox({ content, hasTick }: { content: ReactNode; hasTick: boolean }) {
  return (
    // Catches the touches, and so must stay a native view.
    <View collapsable={false} style={styles.layer}>
      <View accessibilityRole="alert" style={[styles.box, hasTick && styles.tickBox]}>
        {hasTick ? <Picture name="toast_success" style={styles.tick} /> : null}
        <Wording style={[styles.boxText, hasTick && styles.underTick]}>{content}</Wording>
      </View>
    </View>
  );
}

/** A note at the lower edge, out of the way. */
export function NotePill({ content }: { content: ReactNode }) {
  return (
    <View pointerEvents="none" accessibilityRole="alert" style={styles.pill}>
      <Wording style={styles.pillText}>{content}</Wording>
    </View>
  );
}

const styles = createStyle({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  box: {
    maxWidth: '76%',
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.8)',
  },
  tickBox: { width: 120, height: 120, padding: 0 },
  tick: { width: 48, height: 48 },
  boxText: { fontSize: 14, color: '$white', textAlign: 'center' },
  underTick: { marginTop: 6 },
  pill: {
    position: 'absolute',
    bottom: 60,
    left: '50%',
    marginLeft: -100,
    width: 200,
    minHeight: 24,
    paddingVertical: 3,
    paddingHorizontal: 14,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  pillText: { fontSize: 12, color: '$white', textAlign: 'center' },
});
