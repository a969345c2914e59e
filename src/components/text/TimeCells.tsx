import { Fragment } from 'react';
import { type ColorValue, Text, View } from 'react-native';
import { createStyle, themes } from '@/components/theme';
import type { TimeParts } from './CountDown';

type Props = {
  parts: TimeParts;
  /** Colours of the figures, of their boxes and of the marks between them. */
  color?: ColorValue;
  ground?: ColorValue;
  markColor?: ColorValue;
  /** The text after the days. */
  daysMark?: string;
  /** Shows the days also where there are none. */
  hasDays?: boolean;
};

/** The time that a `CountDown` has left, with a box for each figure: days, hours, minutes, seconds. */
export function TimeCells({
  parts: { d, h, m, s },
  color = themes.$primaryColor,
  ground = themes.$white,
  markColor = themes.$white,
  daysMark = '天',
  hasDays = false,
}: Props) {
  const days = hasDays ? d : String(Number(d));
  const cells = { ...((hasDays || days !== '0') && { [daysMark]: days }), ':': h, ' : ': m, '': s };
  return (
    <View style={styles.row}>
      {Object.entries(cells).map(([mark, figure]) => (
        <Fragment key={mark}>
          <Text style={[styles.cell, { color, backgroundColor: ground }]}>{figure}</Text>
          {mark ? <Text style={[styles.mark, { color: markColor }]}>{mark.trim()}</Text> : null}
        </Fragment>
      ))}
    </View>
  );
}

const styles = createStyle({
  row: { flexDirection: 'row', alignItems: 'center' },
  cell: {
    minWidth: 20,
    paddingHorizontal: 3,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 13,
    lineHeight: 19,
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
    textAlign: 'center',
  },
  mark: { paddingHorizontal: 3, fontSize: 12, lineHeight: 19 },
});
