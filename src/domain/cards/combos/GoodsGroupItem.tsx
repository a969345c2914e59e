/*
 * Draws one goods group as a row with two places to tap: the card opens the group's page, and the
 * price band in it orders the smallest quantity. The row hands `data` and `customer` down to
 * `PriceBand`, which does the buying. There a tap goes through `whenKnown` to `add`, which passes
 * two checks before it reaches the cart. For a salesman the band is only a picture of the prices,
 * without a button of its own.
 */
import { Pressable, Text, useWindowDimensions, View } from 'react-native';
import { CardTitle, PressCard } from '@/components/button/PressCard';
import { Icon } from '@/components/icons/Icon';
import { toast } from '@/components/overlay/toast';
import { GradientView } from '@/components/page/GradientView';
import { createStyle, themes } from '@/components/theme';
import { addToCart, canAddToCart } from '@/domain/buying/addToCart';
import { isOverLimit } from '@/domain/buying/overLimit';
import { FlyUp, useTapCounter } from '@/domain/buying/TapCounter';
import { GoodsPicture } from '@/domain/goods/GoodsPicture';
import { getItemActivity } from '@/domain/goods/itemActivity';
import { openItem } from '@/domain/goods/openGoods';
import type { Customer } from '@/domain/session/customer';
import { useWho } from '@/domain/session/who';
import { whenKnown } from '@/domain/session/whoIsThere';
import { formatPrice } from '@/kernel/format';
import { ComboSubItemsStrip } from './ComboItemsStrip';
import type { ComboGoodsItem } from './types';

type Props = {
  data: ComboGoodsItem;
  /** The operator for whom the group's page opens; by default the group's own. */
  operatorId?: number | string;
  /** For whom a salesman orders. */
  customer?: Customer;
  /** Hides the sheet that the row stands in. */
  closed?: () => void;
};

/** A goods group with its price, and what its goods cost one by one. */
export function GoodsGroupItem({ data, operatorId, customer, closed }: Props) {
  const { itemId, name, comboSubItemInfos, minQuantity = 1 } = data;
  // A window of 359 gets the small picture of 88, one of 360 the picture of 120, so that the texts
  // keep enough room.
  const { width } = useWindowDimensions();
  // Hides the sheet before the page opens; on a page there is no `closed` and that step falls
  // away. `??` takes the group's own operator only when none is given at all.
  function open() {
    closed?.();
    openItem({ id: itemId, operatorId: operatorId ?? data.operatorId }, customer);
  }
  return (
    <PressCard style={styles.row} onPress={open}>
      <GoodsPicture
        src={data.mainImage}
        size={width < 360 ? 88 : 120}
        activity={getItemActivity(data).activityType}
      />
      <View style={styles.info}>
        <CardTitle name={name}>
          <Text style={styles.name} numberOfLines={2}>
            {name}
          </Text>
        </CardTitle>
        {comboSubItemInfos?.length ? <ComboSubItemsStrip list={comboSubItemInfos} /> : null}
        <PriceBand data={data} customer={customer} />
        <Text style={styles.minimum}>{`${minQuantity}PSC起订`}</Text>
      </View>
    </PressCard>
  );
}

/** What the group costs; a tap on it adds the smallest order to the cart. */
function PriceBand({ data, customer }: Pick<Props, 'data' | 'customer'>) {
  // The `operatorId` here is the group's own. The row's prop of that name only reaches the page
  // that `open` shows, not the cart.
  const { name, itemId, selectedSkuId, operatorId, vendorId, price, minQuantity } = data;
  // Both are texts for display, and a line is left out when its text is empty. The cart gets
  // `price` instead.
  const [former, current] = [formatPrice(data.originalPrice), formatPrice(data.lowPrice)];
  const isSalesman = useWho().role === 'salesman';
  const taps = useTapCounter(300);
  // A missing or zero minimum orders one piece; a minimum of 6 stays 6. The limit check and the
  // cart line have to use this same number.
  const quantity = minQuantity || 1;

  // The check that needs no waiting comes first, so that a buyer who is turned away causes no
  // request. Because of the `await`, two quick taps can both be under way in here; they meet again
  // at `taps.tap`.
  async function add() {
    if (!canAddToCart()) return;
    // The request client tells a failure.
    const isOver = await isOverLimit(itemId, quantity, 0).catch(() => undefined);
    if (isOver) toast.fail('不可操作,已达购买件数的限制');
    // Only a plain false goes on. True was just told by the toast, and undefined means that the
    // question failed, which must not count as room below the limit.
    if (isOver !== false) return;
    // The cart has other names for two of these: the selected SKU goes in as `skuId`, the vendor
    // as `shopId`.
    const goods = { name, skuId: selectedSkuId, itemId, shopId: vendorId, operatorId };
    // The limit was only checked for the smallest order: quick taps add it once.
    taps.tap(quantity, () => addToCart({ ...goods, price, quantity }, customer));
  }

  // Built once for both results below: bare for a salesman, inside a button for everybody else.
  const prices = (
    <GradientView start="#FFF0E8" end="#FFE0D6" style={styles.band}>
      <View>
        {former ? (
          <Text style={styles.label}>
            原价:<Text style={styles.struck}>{`¥${former}`}</Text>
          </Text>
        ) : null}
        {current ? (
          <Text style={styles.label}>
            优惠价:<Text style={styles.price}>{`¥${current}`}</Text>
          </Text>
        ) : null}
      </View>
      {!isSalesman && (
        <View style={styles.cart}>
          <Icon type="gouwuche" size={20} color={themes.$white} />
        </View>
      )}
    </GradientView>
  );
  // Has to stay below the hooks, which must run in every render. Without a `Pressable` here, a tap
  // on the band belongs to the card around it.
  if (isSalesman) return prices;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${data.name ?? ''}加入购物车`}
      hitSlop={5}
      onPress={() => whenKnown(add)}
    >
      {prices}
      <FlyUp of={taps} />
    </Pressable>
  );
}

/**
 * `cart` is as high as `band`, 55, and rounds only its left corners; the right ones are cut to 8
 * by the band's `overflow`. Change both heights together.
 */
const styles = createStyle({
  row: { flexDirection: 'row', padding: 12, borderRadius: 8, backgroundColor: '$white' },
  info: { flex: 1, marginLeft: 12, rowGap: 6 },
  name: { fontSize: 16, lineHeight: 22, color: '$ink' },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 55,
    paddingLeft: 8,
    borderRadius: 8,
    overflow: 'hidden',
  },
  label: { fontSize: 12, lineHeight: 20, color: '#AF887B' },
  struck: { textDecorationLine: 'line-through' },
  price: { fontSize: 16, fontWeight: '500', color: '$price_color' },
  cart: {
    width: 44,
    height: 55,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: 22,
    borderBottomLeftRadius: 22,
    backgroundColor: '$primaryColor',
  },
  minimum: { fontSize: 12, textAlign: 'right', color: '$inkSoft' },
});
