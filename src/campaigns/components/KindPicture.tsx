/*
 * Draws a white line drawing on a rounded, coloured square as the sign of a kind of activity. The
 * code of the kind is looked up in a table of colours and paths, and a code without an entry gets
 * the drawing of shelves, so an unknown kind still shows something.
 */
import { View } from 'react-native';
import { PathDrawing } from '@/components/icons/PathDrawing';

type Props = {
  /** The code of a kind of activity. */
  kind: string;
  /**
   * Side of the square; corners and drawing scale with it, so 38 gives a radius of 7.6 and a
   * drawing of about 25.
   */
  size: number;
  /** In grey: it is over. */
  isOver?: boolean;
};

/** The sign of a kind of activity. */
export function KindPicture({ kind, size, isOver = false }: Props) {
  // Both tables stand further down, which works because they are read at render, after the module
  // has run.
  const { color, lines } = signs[kind] ?? shelves;
  return (
    <View
      style={{
        width: size,
        height: size,
        borderRadius: size / 5,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: isOver ? '#C9CDD4' : color,
      }}
    >
      <PathDrawing
        drawing={lines.map((d) => ({ d, line: 1.8 }))}
        width={size * 0.66}
        height={size * 0.66}
        color="#fff"
        viewBox="0 0 24 24"
      />
    </View>
  );
}

/**
 * Each line is path data in the 24 by 24 view box.
 */
type Sign = { color: string; lines: readonly string[] };

const shelves: Sign = {
  color: '#3173E8',
  lines: ['M4 10v10h16V10', 'M3 10l2-6h14l2 6Z', 'M10 20v-5h4v5'],
};

/**
 * The `Category-` keys must equal the codes that NewActivitySheet builds from its task names.
 */
const signs: Record<string, Sign | undefined> = {
  // A price tag with a falling price.
  FIXED_PRICE: {
    color: '#F5554A',
    lines: ['M3 4h8l10 10-7 7L3 11Z', 'M7.5 8h.01', 'M12 10.5v5m-2-2 2 2 2-2'],
  },
  PER_DEDUCTION: {
    color: '#F28956',
    lines: ['M8 3l4 6 4-6', 'M12 9v8', 'M8.5 10h7M8.5 13.5h7', 'M5 21h14'],
  },
  EMIT_FREE_GIFT: {
    color: '#E6499B',
    lines: [
      'M4 11h16v9H4Z',
      'M3 7.5h18V11H3Z',
      'M12 7.5V20',
      'M12 7.5C6 7 7 2.5 12 7.5c5-5 6-.5 0 0',
    ],
  },
  LIVE_ENTRY: { color: '#8B5CF6', lines: ['M3 6.5h12v11H3Z', 'M15 10.5l6-3.5v10l-6-3.5'] },
  'Category-卖进任务': {
    color: '#12A594',
    lines: ['M2.5 4h3l2.5 11h10l2-8H6.5', 'M9.5 19.5h.01M17 19.5h.01'],
  },
  'Category-陈列任务': {
    color: '#0EA5E9',
    lines: ['M4 3v18M20 3v18', 'M4 11h16M4 19h16', 'M8 11V7h3v4M14 19v-4h3v4'],
  },
  'Category-销量任务': {
    color: '#F59E0B',
    lines: ['M3 21h18', 'M6 17.5v-4M12 17.5v-8M18 17.5v-12'],
  },
  'Category-路演任务': {
    color: '#EF6C3B',
    lines: ['M4 10v4h3l9 4.5v-13L7 10Z', 'M19 9.5v5', 'M8 14.5l1.5 5'],
  },
};
