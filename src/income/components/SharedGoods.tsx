/*
 * Shows one product with its price, least quantity and the shop's earnings, and opens the share
 * dialog for it. The price is formatted once, for both the card and the title of what is shared.
 * `goodsCards` builds a web page and a mini program variant, and `useShareModal` turns the two
 * into the button's handler. Where `canShare` is false, the earnings stand as plain text without a
 * button.
 */
import { Pressable, Text, View } from 'react-native';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle, useScaleSize } from '@/components/theme';
import type { MallGoodsItem } from '@/domain/goods/types';
import { goodsCards } from '@/domain/promotion/shareCards';
import { canShare, useShareModal } from '@/domain/promotion/useShareModal';
import { formatPrice, Unit } from '@/kernel/format';
import { settings } from '@/kernel/settings';
import { useCommonData } from '@/kernel/store';
import { escapeInLink } from '@/kernel/url';

/** Goods that a shop can share. It earns a part of what is bought through its link. */
export function SharedGoods({ goods }: { goods: MallGoodsItem }) {
  // The default reads `id` from the same pattern, so `id` must come before `itemId`. It applies
  // when `itemId` is undefined, not when it is null: goods with `id` 7 and no `itemId` are shared
  // as 7.
  const { id, itemId = id, operatorId, name, mainImage, advertise, minQuantity, lowPrice } = goods;
  const size = useScaleSize()(120);
  // May be missing, so the nickname below is read with `?.`.
  const sharer = useCommonData(({ user }) => user);
  // Without a price the `Text` in the strip is still drawn, but empty. It keeps the share button
  // at the right end, as the strip spreads its children apart.
  const price = formatPrice(lowPrice);
  // Missing parts are dropped before joining, so no stray space or "undefined" gets into the
  // title. The name "茶" with the price text "12.50" gives "茶 ¥12.50", and without a price just
  // "茶".
  const title = [name, price && `¥${price}`].filter(Boolean).join(' ');
  // `more` is a piece of query string. A nickname is free text, so it is escaped: an "&" or "=" in
  // it would otherwise break up the parameters. The mini program type is 0 in production and 2 in
  // any other environment.
  const { webPage, miniProgram } = goodsCards({
    ...{ itemId, operatorId, mainImage, advertise },
    titles: { webPage: title, miniProgram: title },
    sharer,
    more: `&shareUserName=${escapeInLink(sharer?.nickname)}&shareType=rch`,
    miniprogramType: settings.environment === 'production' ? 0 : 2,
  });
  // Called even where `canShare` is false, since hooks must run in the same order on every render.
  const { openShareModal } = useShareModal(webPage, miniProgram);
  const unit = Unit(goods.unit);
  // A missing commission is formatted as 0, so the label is drawn for all goods, unlike the price,
  // which is left out.
  const earn = `赚¥${formatPrice(goods.rchCommission ?? 0)}`;
  return (
    <View style={styles.card}>
      <ProductImage src={mainImage} width={size} height={size} style={styles.picture} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        <Text style={styles.note}>{`${minQuantity ?? 1}${unit}起售`}</Text>
        <View style={styles.strip}>
          <Text numberOfLines={1} style={styles.price}>
            {price ? (
              <>
                ¥<Text style={styles.figure}>{price}</Text>
                <Text style={styles.note}>{`/${unit}`}</Text>
              </>
            ) : null}
          </Text>
          {canShare ? (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={`分享赚钱 ${name ?? ''}`.trim()}
              onPress={openShareModal}
              style={({ pressed }) => [styles.share, pressed && styles.pressed]}
            >
              <Text style={styles.earn}>{earn}</Text>
              <Text style={styles.shareText}>分享赚钱</Text>
            </Pressable>
          ) : (
            <Text style={styles.earnAlone}>{earn}</Text>
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * `note` sets its own weight because it is also nested in `price`, whose bold weight it would
 * inherit. `marginTop: 'auto'` pushes the strip to the bottom of the column beside the picture.
 * The button's radius is half its height and equals the strip's, so their right ends coincide.
 */
const styles = createStyle({
  card: {
    flexDirection: 'row',
    marginTop: 8,
    marginHorizontal: 12,
    padding: 8,
    columnGap: 10,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  picture: { borderRadius: 4 },
  texts: { flex: 1, rowGap: 6 },
  name: { fontSize: 15, lineHeight: 20, color: '$ink' },
  note: { fontSize: 12, lineHeight: 16, fontWeight: '400', color: '$inkFaint' },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 'auto',
    paddingLeft: 8,
    borderRadius: 20,
    backgroundColor: '#FFF2F0',
  },
  price: { flexShrink: 1, fontSize: 12, fontWeight: '600', color: '$price_color' },
  figure: { fontSize: 17, lineHeight: 22 },
  share: {
    width: 90,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: '$primaryColor',
  },
  pressed: { opacity: 0.7 },
  earn: { fontSize: 13, lineHeight: 16, fontWeight: '600', color: '$white' },
  earnAlone: {
    padding: 12,
    fontSize: 13,
    lineHeight: 16,
    fontWeight: '600',
    color: '$price_color',
  },
  shareText: { fontSize: 11, lineHeight: 14, color: '$white' },
});
