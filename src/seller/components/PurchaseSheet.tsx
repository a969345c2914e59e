/*
 * Shows a tool's sign and price, then chips for the weeks and the place. The chosen week stays in
 * this component's state: the button calls `onOpenShop` without it. `Chips` draws both groups and
 * keeps no state, so the choice comes in as `chosen` and a tap goes out through `onChoose`.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { SheetHead } from '@/components/overlay/SheetHead';
import { createStyle } from '@/components/theme';
import type { PromotionTool } from '../lib/promotionTools';
import { Sign } from './Sign';

type Props = { tool: PromotionTool; onOpenShop: () => unknown; onClose: () => unknown };

/** The price of a promotion tool. Its button leads to opening a shop, which is needed to buy it. */
export function PurchaseSheet({ tool, onOpenShop, onClose }: Props) {
  // Without `purchase`, the title falls back to the tool's own, the price stays blank and neither
  // group of chips is drawn.
  const { name, price, weeks, place } = tool.purchase ?? {};
  // Starts at the first option, such as "1周" out of eight. This is read at mount only, so another
  // tool needs a newly mounted sheet.
  const [chosen, setChosen] = useState(weeks?.[0]);
  return (
    <>
      <SheetHead title={name ?? tool.title} onClose={onClose} />
      <View style={styles.body}>
        <View style={styles.row}>
          <Sign name={tool.sign} size={34} />
          <Text style={styles.text}>
            价格：<Text style={styles.price}>{price}</Text>
          </Text>
        </View>
        {weeks ? <Chips label="时间：" chips={weeks} chosen={chosen} onChoose={setChosen} /> : null}
        {place ? <Chips label="位置：" chips={[place]} chosen={place} /> : null}
      </View>
      <GradientButton text="我要开店" styles={{ container: styles.open }} onPress={onOpenShop} />
    </>
  );
}

type ChipsProps = {
  label: string;
  /**
   * Each text is the key and is compared with `chosen`, so no two may be equal.
   */
  chips: readonly string[];
  chosen: string | undefined;
  /**
   * Left out for the place, whose single chip is chosen from the start; a tap on it changes
   * nothing.
   */
  onChoose?: (chip: string) => unknown;
};

/**
 * The choice is given by `aria-checked` as well as by colour, so that a screen reader can tell it
 * too.
 */
const Chips = ({ label, chips, chosen, onChoose }: ChipsProps) => (
  <View style={styles.choice}>
    <Text style={styles.text}>{label}</Text>
    <View accessibilityRole="radiogroup" style={styles.chips}>
      {chips.map((chip) => (
        <Pressable
          key={chip}
          accessibilityRole="radio"
          aria-checked={chip === chosen}
          onPress={() => onChoose?.(chip)}
          style={[styles.chip, chip === chosen && styles.chosen]}
        >
          <Text style={[styles.chipText, chip === chosen && styles.chosenText]}>{chip}</Text>
        </Pressable>
      ))}
    </View>
  </View>
);

/**
 * The line height of `text` matches the chip height of 32, which keeps the label level with the
 * first line of chips when they wrap.
 */
const styles = createStyle({
  body: { paddingHorizontal: 16, paddingTop: 4, gap: 18 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  text: { fontSize: 14, lineHeight: 32, color: '$ink' },
  price: { fontWeight: '600', color: '$primaryColor' },
  choice: { flexDirection: 'row' },
  chips: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  chip: {
    height: 32,
    paddingHorizontal: 14,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: '$primaryColor',
  },
  chosen: { backgroundColor: '$primaryColor' },
  chipText: { fontSize: 14, color: '$primaryColor' },
  chosenText: { color: '$white' },
  open: { height: 45, marginTop: 28 },
});
