/*
 * Presents goods of a group buy as a card with two targets: the card opens the goods, and the
 * strip with the prices calls onPress. What is shown depends on the session: a shop that isn't
 * certified sees a placeholder instead of the prices, and a salesman gets no join button and can't
 * press the strip. Whether the group buy is running changes the look of the button only, so the
 * parent's onPress has to deal with a tap outside that time.
 */
import { Pressable, Text, View } from 'react-native';
import { CardTitle, PressCard } from '@/components/button/PressCard';
import { GradientView } from '@/components/page/GradientView';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle, themes, useScaleSize } from '@/components/theme';
import { openItem } from '@/domain/goods/openGoods';
import { HIDDEN_PRICE } from '@/domain/goods/usePriceText';
import { useWho } from '@/domain/session/who';
import { formatPrice, Unit } from '@/kernel/format';
import type { GroupBuyGoods } from '../api';

type Props = {
  goods: GroupBuyGoods;
  /**
   * Only passed on to openItem together with the goods' id; nothing on the card shows it.
   */
  operatorId?: number;
  isRunning: boolean;
  /** Called by a tap on the strip with the price. */
  onPress: () => unknown;
};

/** Goods that get cheaper once enough shops buy them together. */
export function GroupBuyCard({ goods, operatorId, isRunning, onPress }: Props) {
  // Scaled once and used for both sides, which keeps the picture square.
  const size = useScaleSize()(120);
  const { role, shop } = useWho();
  const { itemId, name, mainImage, attributes, teamworkNum, minNum, unit } = goods;
  // Any other value, an unknown one included, counts as not certified, so in doubt the prices stay
  // hidden.
  const isCertified = shop === 'certified';
  // Both prices go through this function, so the check for the certificate is made in one place.
  // The ¥ stands outside it and is drawn either way; the leading space sets the placeholder apart
  // from it.
  const priceOf = (fen: number) => (isCertified ? formatPrice(fen) : ` ${HIDDEN_PRICE}`);
  // Governs the colours and aria-disabled, not the tap, since disabled below looks at the role
  // alone. For a shop with isRunning false, the button is grey, yet a tap on the strip still
  // reaches onPress.
  const canJoin = isRunning && role !== 'salesman';
  // The team size is a Text nested in the name, so both flow together and share the limit of two
  // lines: a teamworkNum of 3 gives 3人团 followed by the name. The attribute values are joined
  // without a separator, so 红 and 大 read 红大.
  return (
    <PressCard onPress={() => openItem({ id: itemId, operatorId })} style={styles.card}>
      <ProductImage src={mainImage} width={size} height={size} style={styles.picture} />
      <View style={styles.texts}>
        <CardTitle name={name}>
          <Text numberOfLines={2} style={styles.name}>
            <Text style={styles.size}>{` ${teamworkNum}人团 `}</Text>
            {`  ${name ?? ''}`}
          </Text>
        </CardTitle>
        <Text numberOfLines={1} style={styles.note}>
          {attributes?.map(({ attrVal }) => attrVal).join('')}
        </Text>
        <View style={styles.line}>
          <Text style={styles.promise}>未成团自动退款</Text>
          <Text style={styles.note}>{`起拼量   ${minNum}${Unit(unit)}`}</Text>
        </View>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`${name ?? ''}去拼团`}
          aria-disabled={!canJoin}
          disabled={role === 'salesman'}
          onPress={onPress}
          style={({ pressed }) => pressed && styles.pressed}
        >
          <View style={styles.strip}>
            <View style={styles.prices}>
              <Text style={styles.normal}>原价 ¥{priceOf(goods.channelPrice)}</Text>
              <Text style={styles.label}>
                {isCertified ? '拼团价 ' : ''}
                <Text style={styles.price}>¥{priceOf(goods.teamworkPrice)}</Text>
              </Text>
            </View>
            {role === 'salesman' ? null : (
              <GradientView
                start={canJoin ? '#FF8A5C' : '#C9CDD4'}
                end={canJoin ? themes.$primaryColor : '#C9CDD4'}
                style={styles.go}
              >
                <Text style={styles.goText}>去拼团</Text>
              </GradientView>
            )}
          </View>
        </Pressable>
      </View>
    </PressCard>
  );
}

/**
 * In windows up to 350 wide, the button shrinks from 66 to 54, which leaves 12 more for the
 * prices, and the price itself drops from 18 to 15. The button has no height of its own: it
 * stretches with the strip when a long price wraps.
 */
const styles = createStyle({
  card: {
    flexDirection: 'row',
    marginTop: 10,
    marginHorizontal: 12,
    padding: 10,
    borderRadius: 8,
    columnGap: 10,
    backgroundColor: '$white',
  },
  picture: { borderRadius: 6 },
  texts: { flex: 1, rowGap: 4 },
  name: { fontSize: 14, lineHeight: 20, fontWeight: '500', color: '$ink' },
  size: { fontSize: 11, color: '$white', backgroundColor: '$primaryColor' },
  note: { fontSize: 12, lineHeight: 16, color: '$inkSoft' },
  line: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  promise: {
    paddingHorizontal: 4,
    borderWidth: 0.5,
    borderColor: '#FFB59E',
    borderRadius: 2,
    fontSize: 10,
    lineHeight: 14,
    color: '#F0592A',
  },
  strip: {
    // Higher when a long price needs a second line.
    minHeight: 46,
    flexDirection: 'row',
    marginTop: 2,
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: '#FCF4F2',
  },
  pressed: { opacity: 0.8 },
  prices: { flex: 1, justifyContent: 'center', paddingVertical: 4, paddingLeft: 8 },
  normal: { fontSize: 11, lineHeight: 14, color: '$inkFaint', textDecorationLine: 'line-through' },
  label: { fontSize: 11, color: '$price_color' },
  price: { fontSize: 18, lineHeight: 24, fontWeight: '700' },
  go: { width: 66, alignItems: 'center', justifyContent: 'center' },
  goText: { fontSize: 14, fontWeight: '600', color: '$white' },
  '@media (max-width: 350)': {
    price: { fontSize: 15 },
    go: { width: 54 },
  },
});
