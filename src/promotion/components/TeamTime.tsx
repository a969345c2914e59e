/*
 * Draws the time that is left as hours, minutes, seconds and a tenths digit; `CountDown` supplies
 * the first three, while the digit has its own timer.
 */
import { useState } from 'react';
import { Text } from 'react-native';
import { CountDown, type TimeParts } from '@/components/text/CountDown';
import { useInterval } from '@/components/text/useInterval';
import { createStyle } from '@/components/theme';
import { useIsShown } from '@/kernel/useInFront';

/** How long a team can still be joined. A day counts as 24 hours. */
export const TeamTime = (props: { until: number; onEnd: () => unknown }) => (
  <CountDown {...props}>{(parts) => <Running {...parts} />}</CountDown>
);

function Running({ restTime, m, s }: TimeParts) {
  const [tenths, setTenths] = useState(0);
  useInterval(() => setTenths((last) => (last + 1) % 10), useIsShown() ? 100 : null);
  // `restTime` is in seconds and days go into the hours: 90000 gives 25. `padStart` fills up to
  // two digits and cuts nothing from 100 hours on.
  const hours = String(Math.floor(restTime / 3600)).padStart(2, '0');
  return <Text style={styles.time}>{`${hours}:${m}:${s}.${tenths}`}</Text>;
}

const styles = createStyle({
  time: { fontSize: 12, lineHeight: 16, fontVariant: ['tabular-nums'], color: '$inkFaint' },
});
