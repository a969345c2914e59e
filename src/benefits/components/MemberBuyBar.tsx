/*
 * Draws the bar that sells the chosen membership: price and period on the left, the buy button on
 * the right, the agreement link below. It holds no state; the page passes the product and does the
 * ordering in `onBuy`. The price is in fen and is divided by 100 for display, so 19900 with a
 * `productDay` of 365 reads "¥199/365天". A period of 0 or none leaves the suffix out.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import type { MemberProduct } from '@/domain/promotion/membershipApi';
import { NavigationService } from '@/kernel/navigation';
import { accDiv } from '@/kernel/utils';
import { memberBuyButton } from '../pictures';

type Props = { product: MemberProduct; onBuy: () => unknown };

/**
 * Serves both as the title of the article page and as the link text, so the two can't differ.
 */
const AGREEMENT = '小禾集VIP会员协议';
const openAgreement = () =>
  NavigationService.navigate('Article', { articleId: 31, title: AGREEMENT, buttons: false });

/** What the chosen membership costs, and the button that buys it. */
export const MemberBuyBar = ({ product, onBuy }: Props) => (
  <View style={styles.bar}>
    <View style={styles.button}>
      <CachedImage source={memberBuyButton} resizeMode="stretch" style={StyleSheet.absoluteFill} />
      <Text numberOfLines={1} style={styles.price}>
        ¥<Text style={styles.amount}>{accDiv(product.price, 100)}</Text>
        {product.productDay ? `/${product.productDay}天` : ''}
      </Text>
      <Pressable
        accessibilityRole="button"
        onPress={onBuy}
        style={({ pressed }) => [styles.buy, pressed && styles.pressed]}
      >
        <Text style={styles.buyText}>确认协议并开通</Text>
      </Pressable>
    </View>
    <Pressable accessibilityRole="link" hitSlop={5} onPress={openAgreement}>
      <Text style={styles.terms}>
        支付即视为同意<Text style={styles.agreement}>{`《${AGREEMENT}》`}</Text>
      </Text>
    </Pressable>
  </View>
);

/**
 * The picture is stretched over the whole pill, but only the part right of the price, which takes
 * 40% of the width, reacts to a press.
 */
const styles = createStyle({
  bar: {
    paddingTop: 8,
    paddingBottom: 10,
    rowGap: 6,
    alignItems: 'center',
    backgroundColor: '$white',
  },
  button: {
    alignSelf: 'stretch',
    height: 44,
    marginHorizontal: 12,
    borderRadius: 22,
    flexDirection: 'row',
    alignItems: 'center',
    overflow: 'hidden',
    // Shown until the button's picture has loaded.
    backgroundColor: '#2B2E4A',
  },
  price: { width: '40%', fontSize: 12, textAlign: 'center', color: '#F6CF87' },
  amount: { fontSize: 18, fontWeight: 'bold' },
  buy: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center' },
  buyText: { fontSize: 18, color: '$white' },
  pressed: { opacity: 0.7 },
  terms: { fontSize: 12, color: '$colorTextAssist' },
  agreement: { color: '#165DFF' },
});
