/*
 * Lets a shop pick a quantity of one gift set and hands it to the pre-order as a group-buying
 * order. The chosen number lives in Content as wanted, and the quantity shown and ordered is
 * derived from it by fitQuantity, under the rules for minimum, multiples and stock. A tap on the
 * buy button first passes useSettledTap and the check of the rules. Then the submit reads the
 * operator and the address, closes the sheet and opens the pre-order, in that order.
 */
import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { toast } from '@/components/overlay/toast';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle } from '@/components/theme';
import { getAddressFromStorage } from '@/domain/area/area';
import { getDivisionIdsString } from '@/domain/buying/api';
import { RenderBtn } from '@/domain/buying/BuyButtons';
import { type StepperHandle, useSettledTap } from '@/domain/buying/QuantityStepper';
import { canBeHad, fitQuantity, quantityRules } from '@/domain/buying/quantity';
import { QuantityRow, SkuSheet, SkuSheetBody, SkuSheetFooter } from '@/domain/buying/SkuSheet';
import { ORDER_SOURCE } from '@/domain/checkout/api';
import { openPreOrder } from '@/domain/checkout/handOver';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { formatPrice, formatUnit, Unit } from '@/kernel/format';
import { useInFront } from '@/kernel/useInFront';
import { useSubmit } from '@/kernel/useSubmit';
import type { GiftGoods } from '../giftApi';

type Props = {
  visible: boolean;
  goods: GiftGoods;
  /** How many sets are in stock. */
  stock: number;
  onClose: () => void;
};

/** The sheet in which a shop chooses how many gift sets it orders. */
export const GiftBuySheet = ({ visible, onClose, ...rest }: Props) => (
  <SkuSheet visible={visible} onClose={onClose}>
    <Content {...rest} onClose={onClose} />
  </SkuSheet>
);

function Content({ goods, stock, onClose }: Omit<Props, 'visible'>) {
  const { mainImage, name, lowPrice, unit, minQuantity, supportOverlay } = goods;
  // Undefined until the shop changes the quantity; fitQuantity turns that into a number, so no
  // starting value has to be kept in step with the rules.
  const [wanted, setWanted] = useState<number>();
  const stepper = useRef<StepperHandle>(null);
  const isInFront = useInFront();
  // Only the value 1 turns on ordering in multiples; 0 or a missing value leaves it off.
  const isMultiple = supportOverlay === 1;
  const rules = quantityRules({ min: minQuantity, isMultiple, stock });
  // Derived on every render instead of stored, so a changed stock or minimum takes effect without
  // a second state to correct.
  const { quantity } = fitQuantity(wanted, rules);

  const order = useSubmit(async () => {
    // Both reads run at the same time, and if either one fails, nothing after this line happens:
    // the sheet stays open with its quantity.
    const [{ sellerId }, area] = await Promise.all([readOperatorInfo(), getAddressFromStorage()]);
    // The reads take time and the shop may have gone elsewhere meanwhile; without this check a
    // pre-order would open on top of another screen.
    if (!isInFront()) return;
    onClose();
    openPreOrder('GROUP_BUYING', {
      operatorId: sellerId,
      orderLineList: [{ skuId: goods.selectedSkuId, itemId: goods.itemId, quantity }],
      orderSource: ORDER_SOURCE.pdp,
      divisionIds: getDivisionIdsString(area),
    });
  });
  // The two handlers belong together. onTouch runs in the capture phase of a touch on the footer,
  // before the button sees it, and onPress runs with the tap itself; wiring up only one of them
  // would break the pair.
  const { onTouch, onPress } = useSettledTap(stepper, () => {
    // The button stays enabled when the rules can't be met, so the tap is answered with a toast
    // instead of silence.
    if (canBeHad(rules)) order();
    else toast.info('不可操作，已达购买件数限制');
  });

  // If rules.min is 6 and Unit gives 盒, the note reads (6盒起订,按倍数叠加) for a set sold in multiples
  // and (6盒起订) otherwise. The hint about the stock appears only when the rules can't be met. A
  // missing price leaves out the price line, but a price of 0 doesn't, as the test is for null.
  return (
    <>
      <View style={styles.header}>
        <ProductImage src={mainImage} width={90} height={90} style={styles.picture} />
        <View style={styles.facts}>
          <Text numberOfLines={2} style={styles.name}>
            {name}
          </Text>
          {lowPrice == null ? null : (
            <Text style={styles.price}>
              {`¥${formatPrice(lowPrice)}`}
              <Text style={styles.unit}>{formatUnit(unit)}</Text>
            </Text>
          )}
        </View>
      </View>
      <SkuSheetBody>
        <QuantityRow
          ref={stepper}
          quantity={quantity}
          rules={rules}
          unit={unit}
          onChange={setWanted}
          note={`  (${rules.min}${Unit(unit)}起订${isMultiple ? ',按倍数叠加' : ''})`}
          hint={canBeHad(rules) ? undefined : `库存仅剩${stock}${Unit(unit)}`}
        />
      </SkuSheetBody>
      <View onStartShouldSetResponderCapture={onTouch}>
        <SkuSheetFooter>
          <RenderBtn text="立即购买" onPress={onPress} />
        </SkuSheetFooter>
      </View>
    </>
  );
}

const styles = createStyle({
  header: { flexDirection: 'row', padding: 16, paddingRight: 52, columnGap: 12 },
  picture: { borderWidth: 0.5, borderColor: '$line', borderRadius: 8 },
  facts: { flex: 1, rowGap: 4, justifyContent: 'center' },
  name: { fontSize: 14, lineHeight: 20, color: '$ink' },
  price: { fontSize: 20, fontWeight: '600', color: '$price_color' },
  unit: { fontSize: 12, fontWeight: 'normal', color: '$inkFaint' },
});
