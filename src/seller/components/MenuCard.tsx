/*
 * Turns an array into the rows of one card. A row's place in the array gives the number it shows
 * when it has no icon, and marks the last row for `SettingRow`. A press goes to the row's own
 * handler or else to the card's.
 */
import { Text, View } from 'react-native';
import { SvgIcon } from '@/components/icons/SvgIcon';
import { SettingRow } from '@/components/list/SettingRow';
import { createStyle } from '@/components/theme';

export type MenuRow = {
  /**
   * Also the React key, so it has to be unique within the card.
   */
  name: string;
  /** The name of an `SvgIcon`. Without one, the row shows its number. */
  icon?: string;
  detail?: string;
  /** A grey text at the end of the row. */
  hint?: string;
  /** Replaces the card's `onPress` for this row. */
  onPress?: () => unknown;
};

type Props = {
  rows: readonly MenuRow[];
  /**
   * Applies to icons only; a number keeps its circle of 44.
   */
  iconSize?: number;
  /**
   * A minimum: a row whose texts need more can grow.
   */
  rowHeight?: number;
  /**
   * Takes no argument, so it can't tell the rows apart. A row that leads elsewhere needs its own
   * `onPress`.
   */
  onPress: () => unknown;
};

/** A card with rows that open something. */
export const MenuCard = ({ rows, iconSize = 22, rowHeight = 52, onPress }: Props) => (
  <View style={styles.card}>
    {rows.map(({ name, icon, detail, hint, onPress: open = onPress }, at) => (
      <SettingRow
        key={name}
        extra={hint}
        last={at === rows.length - 1}
        style={{ minHeight: rowHeight }}
        onPress={open}
      >
        <View style={styles.subject}>
          {icon ? (
            <SvgIcon icon={icon} size={iconSize} />
          ) : (
            <Text style={styles.number}>{at + 1}</Text>
          )}
          <View style={styles.texts}>
            <Text style={styles.name}>{name}</Text>
            {detail ? <Text style={styles.detail}>{detail}</Text> : null}
          </View>
        </View>
      </SettingRow>
    ))}
  </View>
);

/**
 * The line height of `number` equals its height, which centres the digit, and the radius of 22
 * makes it a circle.
 */
const styles = createStyle({
  card: { borderRadius: 8, backgroundColor: '$white' },
  subject: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  number: {
    width: 44,
    height: 44,
    borderRadius: 22,
    overflow: 'hidden',
    fontSize: 16,
    lineHeight: 44,
    textAlign: 'center',
    color: '$inkFaint',
    backgroundColor: '$fill',
  },
  texts: { flexShrink: 1, gap: 2 },
  name: { fontSize: 15, lineHeight: 21, color: '$ink' },
  detail: { fontSize: 12, lineHeight: 17, color: '$inkFaint' },
});
