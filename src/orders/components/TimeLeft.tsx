import { useState } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';
import { CountDown, type TimeParts } from '@/components/text/CountDown';

/** "1天05:03:09", and without days "05:03:09". */
const timeText = ({ d, h, m, s }: TimeParts) =>
  `${Number(d) ? `${Number(d)}天` : ''}${h}:${m}:${s}`;

type Props = {
  until: number;
  /** A text behind the time: what happens when it is over. */
  what: string;
  /** Called when the time is over, to load the order again. */
  onEnd: () => unknown;
  style?: StyleProp<TextStyle>;
};

/** A countdown for an order; nothing once the time is over. */
export function TimeLeft({ until, what, onEnd, style }: Props) {
  const [ended, setEnded] = useState<number>();
  if (ended === until) return null;
  const end = () => {
    setEnded(until);
    onEnd();
  };
  return (
    <CountDown until={until} onEnd={end}>
      {(parts) => <Text style={style}>{timeText(parts) + what}</Text>}
    </CountDown>
  );
}
