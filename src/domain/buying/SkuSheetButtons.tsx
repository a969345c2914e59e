/*
 * Decides which buttons the sheet offers and carries out a tap on them. Checks run from the
 * strongest reason to the weakest: who may not buy gets an empty footer, goods not for sale or
 * sold out get one notice, and only then do cart and buy buttons appear, possibly disabled. A tap
 * goes through `send`, which may ask for the purchase limit, closes the sheet and then calls the
 * owner's callback with SKU and quantity.
 */
import { toast } from '@/components/overlay/toast';
import { themes } from '@/components/theme';
import type { ItemDynamicData, SkuInfo } from '@/domain/goods/shapeItem';
import { usePriceText } from '@/domain/goods/usePriceText';
import type { PricedFor } from '@/domain/session/customer';
import { useWho } from '@/domain/session/who';
import { useSubmit } from '@/kernel/useSubmit';
import { RenderBtn, RenderSellOut } from './BuyButtons';
import { isOverLimit } from './overLimit';
import { canBeHad, type QuantityRules } from './quantity';
import { SkuSheetFooter } from './SkuSheet';

/**
 * What has opened the sheet: one of the page's buttons, which then is the only one in it, or the page's SKUs
 * ('origin'), which bring both.
 */
export type SkuSheetSource = 'add-cart' | 'buy-now' | 'origin';
export type ChosenSku = { sku: SkuInfo; quantity: number };

type Props = {
  /**
   * If missing, both buttons show, for a presale too, and the cart button isn't outlined.
   */
  source?: SkuSheetSource;
  dynamicData: ItemDynamicData;
  rules: QuantityRules;
  quantity: number;
  /** Every attribute has its value, and the SKU is loaded. */
  isChosen: boolean;
  customer?: PricedFor;
  onClose: () => void;
  addCart: (chosen: ChosenSku) => unknown;
  /**
   * Where it is missing, a tap on the buy button just closes the sheet.
   */
  buyNow?: (chosen: ChosenSku) => unknown;
};

/** Who may not buy sees no buttons. */
export function SkuSheetButtons(props: Props) {
  const { source, dynamicData, rules, quantity, isChosen, customer, onClose } = props;
  const { role } = useWho();
  const { isNotShowPrice } = usePriceText();
  const { sku, singlePromotion, selectedSkuStock, itemUserBlack, comboItem, sourceType } =
    dynamicData;
  const isPresale = singlePromotion.promotionType === 'presell';

  // 0 fills the cart, 1 buys at once; the limit check gets the same flag.
  const send = useSubmit(async (isCartNum: 0 | 1) => {
    if (!isSku(sku)) return;
    const isCounted = role !== 'guest' && comboItem === 1 && sourceType === 1;
    // Returns before `onClose`, so the sheet stays open and the buyer can lower the quantity.
    if (isCounted && (await isOverLimit(sku.itemId, quantity, isCartNum))) {
      toast.fail('不可操作,已达购买件数限制');
      return;
    }
    onClose();
    const action = isCartNum ? props.buyNow : props.addCart;
    // `sku` and `quantity` are those of the render that was tapped, so closing the sheet first
    // can't change them.
    await action?.({ sku, quantity });
  });

  // A missing value counts as 0: 0 and 2 may buy, while 1, for instance, may not.
  const isBarred = ![0, 2].includes(itemUserBlack ?? 0);
  const isIdleSalesman = role === 'salesman' && !customer?.buyerId;
  if (isBarred || isNotShowPrice || isIdleSalesman) return <SkuSheetFooter />;
  if (dynamicData.itemDynamicData.visible === 0)
    return (
      <SkuSheetFooter>
        <RenderSellOut text="非卖品暂不可售" />
      </SkuSheetFooter>
    );
  // Zero and missing stock are treated alike.
  if (!selectedSkuStock)
    return (
      <SkuSheetFooter>
        <RenderSellOut />
      </SkuSheetFooter>
    );

  // On its own page a presale can only be reserved, as in the bar of that page.
  const isReserved = isPresale && source === 'origin';
  const isAhead = isPresale && !singlePromotion.isStart;
  // One reason is enough to disable both buttons, including a chosen combination whose SKU is
  // still loading.
  const isOff = !isChosen || !isSku(sku) || !sku.enable || !canBeHad(rules) || isAhead;
  // Ordinary goods from "origin" get both buttons; a presale gets only 立即预约 there, but only the
  // cart button from "add-cart".
  return (
    <SkuSheetFooter>
      {source !== 'buy-now' && !isReserved && (
        <RenderBtn
          text="加入购物车"
          type="warning"
          disabled={isOff}
          onPress={() => send(0)}
          {...(source === 'origin' && outlined)}
        />
      )}
      {source !== 'add-cart' && (
        <RenderBtn
          text={isPresale ? '立即预约' : '立即购买'}
          disabled={isOff}
          onPress={() => send(1)}
        />
      )}
    </SkuSheetFooter>
  );
}

/**
 * An id of 0 counts as no SKU, like a missing one.
 */
const isSku = (sku: Partial<SkuInfo>): sku is SkuInfo => Boolean(sku.id);

const outlined = {
  style: { backgroundColor: themes.$white, borderColor: themes.$primaryColor },
  textStyle: { color: themes.$primaryColor },
};
