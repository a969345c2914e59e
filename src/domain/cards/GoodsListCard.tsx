/*
 * Draws one row of goods and passes taps on its cart button to the list. A tap goes through
 * `whenKnown`, then `canAddToCart` can stop it; after that the interest is told, and the number of
 * SKUs decides. None gives a toast, several call `onAdd` at once without a quantity, and one
 * gathers quick taps before `onAdd` gets their sum. The list receives `taps.fly` along with the
 * item, so the animation over the button starts when the list says so, not on the tap. The last
 * interest told is remembered outside the component.
 */
import { Text, View } from 'react-native';
import { CardTitle, PressCard } from '@/components/button/PressCard';
import { toast } from '@/components/overlay/toast';
import { Picture } from '@/components/picture/Picture';
import { createStyle, useScaleSize } from '@/components/theme';
import { canAddToCart } from '@/domain/buying/addToCart';
import { CartIcon } from '@/domain/buying/CartIcon';
import { FlyUp, useTapCounter } from '@/domain/buying/TapCounter';
import { GoodsPicture } from '@/domain/goods/GoodsPicture';
import type { GoodsListItem } from '@/domain/goods/goodsListItem';
import { getItemActivity, isOnPicture } from '@/domain/goods/itemActivity';
import { openItem } from '@/domain/goods/openGoods';
import { PriceBlock } from '@/domain/goods/PriceBlock';
import { getSelectedSkuLabel } from '@/domain/goods/shapeItem';
import { HIDDEN_PRICE, usePriceText } from '@/domain/goods/usePriceText';
import { VendorLink } from '@/domain/goods/VendorLink';
import type { Customer } from '@/domain/session/customer';
import { showsCartButton, useWho } from '@/domain/session/who';
import { whenKnown } from '@/domain/session/whoIsThere';
import { throttleTap } from '@/kernel/throttleTap';
import { ActivityChip, MinimumHint } from './cardParts';

export type GoodsListCardProps = {
  item: GoodsListItem;
  /** The operator whose goods these are, for the page of the goods. */
  operatorId?: number | string;
  /**
   * If given, the goods and the vendor's link open for this customer. Its mere presence also
   * counts when deciding whether the cart button shows.
   */
  customer?: Customer;
  /**
   * For goods with one SKU, `quantity` is the sum of quick taps. For several SKUs it is missing: the
   * list lets the user choose one, and calls `fly` with the pieces that were added.
   */
  onAdd: (item: GoodsListItem, quantity: number | undefined, fly: Fly) => unknown;
  /** Called when the user adds or opens the goods, so that the list can recommend others. */
  onInterest?: (item: GoodsListItem, kind: 'add' | 'detail') => void;
};
type Fly = (quantity: number) => void;

/** The last `onInterest` for each item: the same once more would only load the same goods again. */
const told = new WeakMap<GoodsListItem, 'add' | 'detail'>();

/** A row of the restocking lists: goods with the SKU that the shop mostly buys. */
export function GoodsListCard({
  item,
  operatorId,
  customer,
  onAdd,
  onInterest,
}: GoodsListCardProps) {
  // The picture's side and also the least height of the texts beside it, so a row with few texts
  // is no lower than its picture.
  const size = useScaleSize()(90);
  const tell = (kind: 'add' | 'detail') => {
    // Only a change of kind is passed on: add, add, detail, add calls `onInterest` three times.
    // The key is the item object, so a row that is mounted again stays quiet, while a reloaded
    // list with new objects starts afresh.
    if (told.get(item) === kind) return;
    told.set(item, kind);
    onInterest?.(item, kind);
  };
  const { activityType } = getItemActivity(item);
  const { isNotShowPrice } = usePriceText();
  const mayAdd = showsCartButton(useWho(), Boolean(customer));
  // An activity without a tag would give an empty chip, and one that `isOnPicture` accepts is left
  // to the picture.
  const chips = (item.activities ?? []).filter(({ code, tag }) => tag && !isOnPicture(code));
  const open = () => {
    tell('detail');
    // The list's operator goes before the item's own. The spread makes a copy, so the list's item,
    // which is also the key in `told`, stays unchanged.
    openItem({ ...item, operatorId: operatorId ?? item.operatorId }, customer);
  };
  return (
    <PressCard style={styles.row} onPress={() => throttleTap(open)}>
      <GoodsPicture
        src={item.imageUrl}
        size={size}
        brandImage={item.brandImage}
        activity={activityType}
        isSoldOut={!item.skuList.length}
        notSupportReturn={!item.supportReturn}
      />
      <View style={[styles.info, { minHeight: size }]}>
        <CardTitle name={item.name}>
          <Text style={styles.name} numberOfLines={2}>
            {item.name}
            {item.isCollection && ' '}
            {item.isCollection && (
              <Picture name="goods-collection" style={styles.star} accessibilityLabel="已收藏" />
            )}
          </Text>
        </CardTitle>
        {item.note != null && <Text style={styles.note}>{item.note}</Text>}
        <SkuLabel item={item} />
        {chips.length > 0 && (
          <View style={styles.chips}>
            {chips.map((chip) => (
              <ActivityChip key={`${chip.code} ${chip.tag}`} {...chip} />
            ))}
          </View>
        )}
        <MinimumHint minQuantity={item.minQuantity || 1} unit={item.unit} word="起订" />
        <View style={styles.bottom}>
          <PriceBlock
            style={styles.price}
            isMemberPrice={item.isMemberPrice}
            price={item.price}
            comparison={item.originalPrice}
            oldCostPrice={item.oldCostPrice}
            unit={item.unit}
            isHidden={isNotShowPrice}
            sign="￥"
            hiddenText={`￥${HIDDEN_PRICE}`}
            marks={activityType === 'simple' ? ['惠'] : []}
          />
          {mayAdd && (
            // Lists reuse their rows: with this key, taps on one item never count for the next.
            <AddButton key={item.itemId} item={item} onAdd={onAdd} onTry={() => tell('add')} />
          )}
        </View>
        <VendorLink item={item} displayVendorName={item.displayVendorName} customer={customer} />
      </View>
    </PressCard>
  );
}

/**
 * Names the SKU that the row is about, by its attributes. It draws nothing when no SKU was
 * selected, even if `skuIndex` points at one.
 */
function SkuLabel({
  item: { skuList, skuIndex, selectedSkuId },
}: Pick<GoodsListCardProps, 'item'>) {
  if (!selectedSkuId) return null;
  // The id decides, and the index only helps out when the id is not in the list: with
  // `selectedSkuId` 7, SKUs 5 and 6 and `skuIndex` 1, the label is that of SKU 6. An empty list
  // gives undefined, which the next check catches.
  const sku = skuList.find(({ skuInfo }) => skuInfo.id === selectedSkuId) ?? skuList[skuIndex];
  if (!sku) return null;
  return (
    <Text style={styles.note} numberOfLines={1}>
      {getSelectedSkuLabel(sku.skuInfo.attributes)}
    </Text>
  );
}

type AddButtonProps = Pick<GoodsListCardProps, 'item' | 'onAdd'> & { onTry: () => void };

function AddButton({ item, onAdd, onTry }: AddButtonProps) {
  const taps = useTapCounter(300);
  const add = () => {
    if (!canAddToCart()) return;
    // Comes before the look at the stock, so a tap on goods that are sold out counts as interest
    // too.
    onTry();
    const { skuList, skuIndex } = item;
    if (!skuList.length) toast.info('商品已售罄');
    else if (skuList.length > 1) onAdd(item, undefined, taps.fly);
    else {
      // The step is the minimum of the SKU itself, not the item's `minQuantity` that the row's
      // hint shows. A missing SKU, area record or minimum gives 1, and so does a minimum of 0,
      // which would otherwise add nothing.
      const { minQuantity } = skuList[skuIndex]?.skuInfo.areaSku ?? {};
      taps.tap(minQuantity || 1, (quantity) => onAdd(item, quantity, taps.fly));
    }
  };
  return (
    <View>
      <CartIcon name={item.name} isSoldOut={!item.skuList.length} onPress={() => whenKnown(add)} />
      <FlyUp of={taps} />
    </View>
  );
}

const styles = createStyle({
  row: { flexDirection: 'row', padding: 8, borderRadius: 8, backgroundColor: '$white' },
  info: { flex: 1, marginLeft: 8, rowGap: 3 },
  name: { fontSize: 14, lineHeight: 20, color: '$ink' },
  // Browsers would hang it below the line.
  star: { width: 14, height: 14, justifyContent: 'flex-end' },
  note: { fontSize: 12, lineHeight: 16, color: '$inkSoft' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  bottom: { flexDirection: 'row', alignItems: 'flex-end', columnGap: 4 },
  price: { flex: 1 },
});
