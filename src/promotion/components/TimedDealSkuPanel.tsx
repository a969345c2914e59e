/*
 * Lets a customer pick a quantity of a timed deal's goods and order it. `Content` keeps the
 * quantity that the user asked for and fits it to the deal's rules on each render; that fitted
 * number is both shown and passed to `onBuy`. The footer decides by role, stock and running state
 * whether there is an active button, and checks the remaining conditions at the tap. While `info`
 * loads, an empty box holds the height of the sheet.
 */
import { type RefObject, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { toast } from '@/components/overlay/toast';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle } from '@/components/theme';
import { RenderBtn, RenderSellOut } from '@/domain/buying/BuyButtons';
import { type StepperHandle, useSettledTap } from '@/domain/buying/QuantityStepper';
import { fitQuantity } from '@/domain/buying/quantity';
import { AttributeTitle, Chip, ChipRow } from '@/domain/buying/SkuChips';
import { QuantityRow, SkuSheet, SkuSheetBody, SkuSheetFooter } from '@/domain/buying/SkuSheet';
import { HIDDEN_PRICE, usePriceText } from '@/domain/goods/usePriceText';
import type { ActivityTimes } from '@/domain/promotion/activityTimes';
import { PriceTrendPanel } from '@/domain/promotion/PriceTrendPanel';
import { hidesPrices, useWho } from '@/domain/session/who';
import { formatPrice, formatUnit } from '@/kernel/format';
import type { BuyNowInfo } from '../api';
import { FLOWING } from '../lib/activityState';
import { timedDealRules, whyNotTimedDeal } from '../lib/dealQuantity';
import { mayBuyDeal } from '../lib/mayBuyDeal';

type Props = Pick<ActivityTimes, 'flowingStatus'> & {
  visible: boolean;
  onClose: () => void;
  /** Undefined while it loads. */
  info?: BuyNowInfo;
  onBuy: (info: BuyNowInfo, quantity: number) => unknown;
};

/** The sheet in which goods of a timed deal are ordered. It shows how the price falls with the sales. */
export const TimedDealSkuPanel = ({ visible, onClose, info, ...rest }: Props) => (
  <SkuSheet visible={visible} onClose={onClose} loading={!info}>
    {info ? <Content key={info.skuId} info={info} {...rest} /> : <View style={styles.empty} />}
  </SkuSheet>
);

/**
 * `info` is required here, since the panel mounts `Content` only once it has loaded. The key by
 * `skuId` makes other goods start with a fresh quantity.
 */
type ContentProps = Omit<Props, 'visible' | 'onClose' | 'info'> & { info: BuyNowInfo };

function Content({ info, flowingStatus, onBuy }: ContentProps) {
  const { isNotShowPrice } = usePriceText();
  // Undefined until the user changes the quantity. The wish is kept as it was entered, not as
  // fitted, so that it can be fitted anew when a later `info` brings other rules.
  const [wanted, setWanted] = useState<number>();
  const stepper = useRef<StepperHandle>(null);
  const { priceGrades, price, supportOverlay, quotaNum, limitType, attributes } = info;
  const unit = info.unit || 'pcs';
  // The rules join minimum, multiples, stock and quota. With 50 in stock and multiples of 6 the
  // greatest quantity is 48; with a quota of 10, of which 8 are ordered, it is 2.
  const rules = timedDealRules(info);
  const { quantity } = fitQuantity(wanted, rules);
  // The keys are values of `limitType`. A quota of 10 with type 1 and the unit 箱 gives
  // "(活动限购10箱)". Without a quota, or with another type, the lookup finds nothing and the row has
  // no hint.
  const limits = quotaNum
    ? { 1: `(活动限购${quotaNum}${unit})`, 2: `(每单限购：${quotaNum}件)` }
    : {};
  // The chips only display the values of these goods: they get no handler and none is marked as
  // chosen.
  return (
    <>
      <SkuHeader {...info} />
      <SkuSheetBody>
        {attributes?.map(({ attrKey, attributes: values, skuAttributes }) => (
          <View key={attrKey}>
            <AttributeTitle title={attrKey} />
            <ChipRow>
              {(values ?? skuAttributes ?? []).map(({ attrVal, image, showImage }) => (
                <Chip
                  key={attrVal}
                  text={attrVal}
                  picture={showImage ? image : undefined}
                  isChosen={false}
                  isOpen={false}
                />
              ))}
            </ChipRow>
          </View>
        ))}
        <QuantityRow
          ref={stepper}
          quantity={quantity}
          rules={rules}
          unit={info.unit}
          keepsFormer
          onChange={setWanted}
          note={`(${rules.min}${unit}起订${supportOverlay === 1 ? ', 按倍数叠加' : ''})`}
          hint={limits[limitType as 1 | 2]}
        />
        {isNotShowPrice ? null : (
          <PriceTrendPanel hasBorder levelData={priceGrades} currentPrice={price} />
        )}
      </SkuSheetBody>
      <Buttons
        info={info}
        isRunning={flowingStatus === FLOWING.running}
        stepper={stepper}
        onBuy={() => onBuy(info, quantity)}
      />
    </>
  );
}

function SkuHeader(info: BuyNowInfo) {
  // Where prices are hidden, the placeholder stands alone: the unit and the suggested retail price
  // are left out with it.
  const { isNotShowPrice } = usePriceText();
  // `Number` turns a missing `originalPrice` into NaN and null into 0. Neither is above 0, so the
  // retail line is dropped in both cases.
  const { mainImage, price, unit, originalPrice, originalPriceUnit, stock, barcode } = info;
  return (
    <View style={styles.header}>
      <ProductImage src={mainImage} width={90} height={90} style={styles.picture} />
      <View style={styles.facts}>
        <Text style={styles.label}>
          当前价
          <Text style={styles.price}>¥{isNotShowPrice ? HIDDEN_PRICE : formatPrice(price)}</Text>
          {isNotShowPrice ? '' : formatUnit(unit)}
        </Text>
        {!isNotShowPrice && Number(originalPrice) > 0 ? (
          <Text style={styles.retail}>
            {`建议零售价 ¥${formatPrice(originalPrice)}${formatUnit(originalPriceUnit)}`}
          </Text>
        ) : null}
        <Text style={styles.fact}>{`库存数量：${stock ?? 0}`}</Text>
        <Text style={styles.fact}>{`条形码: ${barcode ?? ''}`}</Text>
      </View>
    </View>
  );
}

type ButtonsProps = {
  info: BuyNowInfo;
  isRunning: boolean;
  /**
   * The same ref that `Content` gives to `QuantityRow`; through it the buy button is tied to the
   * stepper.
   */
  stepper: RefObject<StepperHandle | null>;
  onBuy: () => unknown;
};

/** Salesmen can only look at the goods, so they get no button. */
function Buttons({ info, isRunning, stepper, onBuy }: ButtonsProps) {
  const isSalesman = useWho().role === 'salesman';
  // Called ahead of the returns for salesmen and for sold-out goods, because hooks must run on
  // each render.
  const { onTouch, onPress } = useSettledTap(stepper, () => {
    // The right to buy is checked first, and a refusal ends the tap here without a toast from this
    // component.
    if (!mayBuyDeal(hidesPrices)) return;
    // Goods in stock can still be refused: with a quota of 10 and 10 already ordered nothing is
    // left, and the toast names the quota.
    const reason = whyNotTimedDeal(info);
    if (reason) toast.info(reason);
    else onBuy();
  });
  if (isSalesman) return <SkuSheetFooter />;
  // A missing stock counts as none, as it does in `timedDealRules`.
  if (!info.stock)
    return (
      <SkuSheetFooter>
        <RenderSellOut />
      </SkuSheetFooter>
    );
  // The capture handler sits on the parent, so `onTouch` hears of a touch before the button inside
  // can take it, and `onPress` follows when the finger lifts.
  return (
    <View onStartShouldSetResponderCapture={onTouch}>
      <SkuSheetFooter>
        <RenderBtn text="立即抢购" disabled={!isRunning} onPress={onPress} />
      </SkuSheetFooter>
    </View>
  );
}

const styles = createStyle({
  empty: { height: 480 },
  header: { flexDirection: 'row', padding: 16, paddingRight: 52, columnGap: 12 },
  picture: { borderWidth: 0.5, borderColor: '$line', borderRadius: 8 },
  facts: { flex: 1, rowGap: 4, justifyContent: 'center' },
  label: { fontSize: 12, color: '$inkFaint' },
  price: { fontSize: 20, fontWeight: '600', color: '$price_color' },
  retail: { fontSize: 12, color: '#F0A03A' },
  fact: { fontSize: 12, color: '$inkSoft' },
});
