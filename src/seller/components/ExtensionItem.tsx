/*
 * Draws one tool as a card, with its sign, texts and prices in a row above the description and the
 * button. Everything shown comes from the tool; the card keeps no state and leaves the press to
 * its caller. The second tip and both prices are left out when they are empty. The button's label
 * joins its text with the tool's title, so that cards with the same button text can be told apart.
 */
import { Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { createStyle } from '@/components/theme';
import type { PromotionTool } from '../lib/promotionTools';
import { Sign } from './Sign';

type Props = { tool: PromotionTool; onPress: () => unknown };

/** One of the tools with which a shop wins customers. */
export const ExtensionItem = ({ tool, onPress }: Props) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <Sign name={tool.sign} size={50} />
      <View style={styles.texts}>
        <Text style={styles.title}>{tool.title}</Text>
        <View style={styles.tips}>
          <Text style={[styles.tip, { backgroundColor: tool.tipColor }]}>{tool.tip}</Text>
          {tool.tipsDetail ? <Text style={styles.note}>{tool.tipsDetail}</Text> : null}
        </View>
      </View>
      <View style={styles.prices}>
        {tool.oldPirce ? <Text style={styles.old}>{tool.oldPirce}</Text> : null}
        {tool.price ? <Text style={styles.price}>{tool.price}</Text> : null}
      </View>
    </View>
    <Text style={styles.detail}>{tool.detail}</Text>
    <KitButton
      type="primary"
      accessibilityLabel={`${tool.btnTitle} ${tool.title}`}
      style={styles.button}
      textStyle={styles.buttonText}
      onPress={onPress}
    >
      {tool.btnTitle}
    </KitButton>
  </View>
);

/**
 * The texts take the width that sign and prices leave, so a long title wraps instead of pushing
 * the prices out. The tip needs its hidden overflow, because iOS otherwise paints the background
 * of a Text beyond the rounded corners.
 */
const styles = createStyle({
  card: { padding: 14, gap: 12, borderRadius: 8, backgroundColor: '$white' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  texts: { flex: 1, gap: 6 },
  title: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$primaryColor' },
  tips: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  tip: {
    paddingHorizontal: 6,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 11,
    lineHeight: 18,
    color: '$white',
  },
  note: { fontSize: 11, lineHeight: 16, color: '$inkFaint' },
  prices: { alignItems: 'flex-end', gap: 2 },
  old: {
    fontSize: 12,
    lineHeight: 17,
    color: '$inkFaint',
    textDecorationLine: 'line-through',
  },
  price: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$primaryColor' },
  detail: { fontSize: 13, lineHeight: 20, color: '$inkSoft' },
  button: { height: 40 },
  buttonText: { fontSize: 15 },
});
