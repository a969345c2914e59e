import { type StyleProp, Text, type TextStyle } from 'react-native';
import { CountDown, type TimeParts } from '@/components/text/CountDown';

/** "1天05:03:09", and without days "05:03:09". */
const timeText = ({ d, h, m, s }: TimeParts) =>
  `${Number(d) ? `${Number(d)}天` : ''}${h}:${m}:${s}`;

type Props = {
  until: number;
  /** What happens then, behind the time. */
  what: string;
  onEnd?: () => unknown;
  style?: StyleProp<TextStyle>;
};

/** How long something of an order goes on; nothing once the time is over. */
export const TimeLeft = ({ until, what, onEnd, style }: Props) => (
  <CountDown until={until} onEnd={() => onEnd?.()}>
    {(parts) => <Text style={style}>{timeText(parts) + what}</Text>}
  </CountDown>
);
