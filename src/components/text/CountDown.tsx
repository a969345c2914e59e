import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { serverNow } from '@/kernel/serverClock';
import { useIsShown } from '@/kernel/useInFront';
import { callAt, TOGETHER_MS } from './callAt';

export type TimeParts = { d: string; h: string; m: string; s: string; restTime: number };

export type CountDownProps = {
  /** The moment to count to, by the platform's clock. A new one starts a new count. */
  until?: number;
  /** In place of `until`, the milliseconds that are left. */
  restTime?: number;
  /** Called once, when the time is over and not before: what is loaded then is the new state. */
  onEnd: () => unknown;
  children: (parts: TimeParts) => ReactNode;
  /** Characters of each part. */
  leftPadLength?: number;
  /** Shown when the time lies in the past already. */
  overText?: string;
  /** True when created: the count stands still. */
  stop?: boolean;
  style?: StyleProp<ViewStyle>;
};

const wholeSeconds = (milliseconds: number) => Math.trunc(milliseconds / 1000);

/** Whole seconds of a time in milliseconds, none for a time in the past. */
export const getRestTime = (milliseconds: number) => Math.max(0, wholeSeconds(milliseconds));

export function getFormateTime(seconds: number, leftPadLength = 2): TimeParts {
  const pad = (value: number) => `${value}`.padStart(leftPadLength, '0');
  return {
    d: pad(Math.floor(seconds / 86400)),
    h: pad(Math.floor(seconds / 3600) % 24),
    m: pad(Math.floor(seconds / 60) % 60),
    s: pad(seconds % 60),
    restTime: seconds,
  };
}

function begin(until: number | undefined, restTime: number) {
  const rest = until === undefined ? restTime : until - serverNow();
  const seconds = wholeSeconds(rest);
  return {
    given: until ?? restTime,
    endsAt: until ?? Date.now() + restTime,
    // The last part of a second counts as one.
    seconds: rest > 0 ? Math.max(1, seconds) : seconds,
  };
}

/**
 * Counts down second by second, and draws nothing but itself. A new `restTime` moves a running
 * count; one that has ended or never ran is started again by a new `key`.
 */
export function CountDown({
  until,
  restTime = Number.NaN,
  onEnd,
  children,
  leftPadLength = 2,
  overText = '',
  stop = false,
  style,
}: CountDownProps) {
  const [count, setCount] = useState(() => begin(until, restTime));
  if (!Object.is(count.given, until ?? restTime)) setCount(begin(until, restTime));
  const { endsAt, seconds } = count;

  const left = () => endsAt - (until === undefined ? Date.now() : serverNow());
  const isShown = useIsShown();
  /** Shows the time that is left, and returns when that changes next; on a hidden page, when it ends. */
  const tick = useEffectEvent(() => {
    const rest = left();
    if (rest <= 0) {
      onEnd();
      return undefined;
    }
    if (!isShown) return Date.now() + rest;
    const shown = Math.min(seconds, Math.max(1, Math.ceil((rest - TOGETHER_MS) / 1000)));
    setCount({ ...count, seconds: shown });
    return Date.now() + rest - (shown - 1) * 1000;
  });
  const runs = useEffectEvent(() => !stop && left() > 0);

  useEffect(() => {
    let cancel = () => {};
    const goOn = () => {
      const next = tick();
      if (next) cancel = callAt(next, goOn);
    };
    if (runs()) goOn();
    return () => cancel();
  }, [until, isShown]);

  if (!seconds) return null;
  return (
    <View style={style}>
      {seconds < 0 ? <Text>{overText}</Text> : children(getFormateTime(seconds, leftPadLength))}
    </View>
  );
}
