import { Pressable } from 'react-native';
import { toast } from '@/components/overlay/toast';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { isSoldOut } from '@/domain/goods/itemActivity';
import { opensOwnPage } from '@/domain/goods/rules';
import { whenKnown } from '@/domain/session/whoIsThere';
import { canAddToCart, leadToLogin } from './addToCart';
import { type QuickBuyGoods, type QuickBuyOptions, quickBuy } from './quickBuy';
import { FlyUp, useTapCounter } from './TapCounter';

type Props = {
  goods: QuickBuyGoods & { inStock?: number; minQuantity?: number };
  /** Opens the SKU sheet for goods with several SKUs, even if they seem to be sold out. */
  asksSheet?: boolean;
  /** Dim, and does nothing: the activity is not running. */
  isOff?: boolean;
  /** Called by each tap of somebody who can buy, also where the goods are sold out. */
  onTry?: () => void;
  /** Called by a tap that buys. */
  onTap?: () => void;
  /** From the last tap to the add, in ms. */
  pause?: number;
} & QuickBuyOptions;

/**
 * The cart button of goods in a list. Each tap adds the smallest order once more, and quick taps are
 * sent together. For goods with several SKUs it opens the SKU sheet.
 */
export const CartButton = (props: Props) => (
  // Lists reuse their rows: with this key, taps on one item never count for the next.
  <Button key={props.goods.itemId ?? props.goods.id} {...props} />
);

function Button({
  goods,
  asksSheet = false,
  isOff = false,
  onTry,
  onTap,
  pause = 800,
  ...options
}: Props) {
  const taps = useTapCounter(pause);
  const buy = (clickCartCount?: number) =>
    quickBuy(
      { ...goods, clickCartCount },
      {
        ...options,
        onAdded: (quantity) => {
          if (!clickCartCount) taps.fly(quantity);
          options.onAdded?.(quantity);
        },
      },
    );

  function press() {
    const hasSeveral = Number(goods.skuNum) > 1;
    const asksFirst = opensOwnPage(goods) || hasSeveral;
    // No number may fly up from the button for an add that will be refused.
    if (asksFirst ? leadToLogin() : !canAddToCart()) return;
    onTry?.();
    if (isSoldOut(goods) && !(asksSheet && hasSeveral)) {
      toast.info('商品已售罄');
      return;
    }
    onTap?.();
    if (asksFirst) buy();
    else taps.tap(goods.minQuantity || 1, buy);
  }

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${goods.name ?? ''}加入购物车`}
      aria-disabled={isOff}
      disabled={isOff}
      hitSlop={8}
      onPress={() => whenKnown(press)}
      style={({ pressed }) => [styles.button, (pressed || isOff) && styles.dim]}
    >
      <Picture name={isSoldOut(goods) ? 'card-cart-off' : 'card-cart'} style={styles.picture} />
      <FlyUp of={taps} />
    </Pressable>
  );
}

const styles = createStyle({
  button: { width: 24, height: 24 },
  dim: { opacity: 0.4 },
  picture: { width: 24, height: 24 },
});
