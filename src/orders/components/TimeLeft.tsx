import { useState } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';
import { CountDown, type TimeParts } from '@/components/text/CountDown';

/** "1天05:03:09", and without days "05:03:09". */
const timeText = ({ d, h, m, s }: TimeParts) =>
  `${Number(d) ? `${Number(d)}天` : ''}${h}:${m}:${s}`;

type Props = {
  until: number;
  /** What happens then, behind the time. */
  what: string;
  /** What has become of it, is asked for then. */
  onEnd: () => unknown;
  style?: StyleProp<TextStyle>;
};

/** How long something of an order goes on; nothing once the time is over. */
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
