/*
 * Draws one row per channel, as stateOf judges it for this amount and shop: absent rows are
 * skipped, greyed ones are shown but cannot be pressed. The choice lives with the parent, which
 * gets the tapped row through onSelect and passes it back as selected.
 */
import { Pressable, Text, View } from 'react-native';
import { CheckMark } from '@/components/form/KitCheckbox';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { toYuan } from '@/kernel/money';
import type { CurrentShop } from '../api';
import { type ChannelRow, stateOf } from '../lib/channelRows';

type Props = {
  rows: ChannelRow[];
  totalAmount: number;
  shop: CurrentShop;
  /**
   * Must be the very object from rows, since it is compared by identity. A copy with equal fields
   * would mark no row.
   */
  selected: ChannelRow | undefined;
  onSelect: (row: ChannelRow) => void;
};

/** The ways to pay, one of which is chosen. */
export const CashierChannelList = ({ rows, totalAmount, shop, selected, onSelect }: Props) => (
  <View style={styles.panel}>
    {rows.map((row, place) => {
      const state = stateOf(row, totalAmount, shop);
      // Skipped rows still use up their index. If the second of three is absent, the third keeps
      // key 2, so the keys of the others do not shift when it appears later.
      if (state === 'absent') return null;
      // A greyed row gets a plain circle in place of the check mark, even if it is the selected
      // one.
      const isGreyed = state === 'greyed';
      return (
        <Pressable
          // Two channels may have the same name.
          // biome-ignore lint/suspicious/noArrayIndexKey: the rows never move
          key={place}
          accessibilityRole="radio"
          accessibilityLabel={row.name}
          aria-checked={row === selected}
          aria-disabled={isGreyed}
          disabled={isGreyed}
          onPress={() => onSelect(row)}
          style={[styles.row, isGreyed && styles.greyed]}
        >
          <Picture name={row.logo} style={styles.logo} />
          <Text style={styles.name}>{row.name}</Text>
          {row.payHint ? (
            <Text style={styles.hint}>{`应付金额达到${toYuan(shop.b2bPayThreshold)}元可用`}</Text>
          ) : null}
          <View style={styles.space} />
          {isGreyed ? <View style={styles.circle} /> : <CheckMark checked={row === selected} />}
        </Pressable>
      );
    })}
  </View>
);

/**
 * The empty space view takes up the width that is left, which pushes the mark to the right edge
 * whether or not a hint is drawn.
 */
const styles = createStyle({
  panel: {
    marginHorizontal: 12,
    paddingHorizontal: 16,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  row: { minHeight: 60, flexDirection: 'row', alignItems: 'center' },
  greyed: { opacity: 0.3 },
  logo: { width: 28, height: 28 },
  name: { marginLeft: 12, fontSize: 16, color: '$colorText' },
  hint: {
    marginLeft: 8,
    paddingHorizontal: 4,
    borderWidth: 0.5,
    borderRadius: 2,
    borderColor: '$price_color',
    fontSize: 10,
    lineHeight: 16,
    color: '$price_color',
  },
  space: { flex: 1 },
  circle: {
    width: 20,
    height: 20,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: '$inkOff',
    backgroundColor: '$line',
  },
});
