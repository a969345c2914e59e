import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';

export type TimeParts = { d: string; h: string; m: string; s: string; restTime: number };

export type CountDownProps = {
  /** Milliseconds. */
  restTime: number;
  /** Called once, when the last second has been shown. */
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

/**
 * Counts down second by second. A new `restTime` moves a running count; a count that has
 * ended or never ran is started again by a new `key`.
 */
export function CountDown({
  restTime,
  onEnd,
  children,
  leftPadLength = 2,
  overText = '',
  stop = false,
  style,
}: CountDownProps) {
  const [given, setGiven] = useState(restTime);
  const [seconds, setSeconds] = useState(() => wholeSeconds(restTime));
  if (!Object.is(given, restTime)) {
    setGiven(restTime);
    setSeconds(wholeSeconds(restTime));
  }

  // A phone that slept ran no timers: count what has passed, not the ticks.
  const lastTick = useRef(0);
  useEffect(() => {
    lastTick.current = Date.now();
  }, [restTime]);

  const tick = useEffectEvent(() => {
    const passed = Math.max(1, Math.round((Date.now() - lastTick.current) / 1000));
    lastTick.current = Date.now();
    const isOver = seconds - passed <= 0;
    if (isOver) onEnd();
    else setSeconds(seconds - passed);
    return isOver;
  });
  const runs = useEffectEvent(() => !stop && getRestTime(restTime) > 0);
  useEffect(() => {
    if (!runs()) return;
    const timer = setInterval(() => tick() && clearInterval(timer), 1000);
    return () => clearInterval(timer);
  }, []);

  if (!seconds) return null;
  return (
    <View style={style}>
      {seconds < 0 ? <Text>{overText}</Text> : children(getFormateTime(seconds, leftPadLength))}
    </View>
  );
}
