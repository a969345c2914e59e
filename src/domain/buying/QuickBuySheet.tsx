/*
 * Shows the choice of SKU and quantity for one question and hands the result to its `answer`;
 * closing answers with nothing. A tapped value changes the choice, and once that matches another
 * SKU, its data is loaded and price, limits and quantity follow. The choice can therefore run
 * ahead of the loaded SKU, and the cart button stays disabled until the two agree.
 */
import { useRef, useState } from 'react';
import type { AttributeValue } from '@/domain/goods/types';
import { RenderBtn, RenderSellOut } from './BuyButtons';
import { canBeHad, fitQuantity, purchaseLimit, quantityRules } from './quantity';
import { loadSku, minimumOf, type SkuQuestion, type StockSku } from './quickBuy';
import { SKU_ATTR_KIND, SkuAttrSelector } from './SkuAttrSelector';
import { AttributeTitle, SkuChips } from './SkuChips';
import { QuantityRow, SkuSheet, SkuSheetBody, SkuSheetFooter, SkuSheetHeader } from './SkuSheet';
import { type Choice, choiceOf, findChosen, isChosen, openValues, withoutValue } from './skuChoice';

type Props = { visible: boolean; question: SkuQuestion };

/** Asks which SKU of a list's goods the user wants, and how many. Each question has its own sheet. */
export default function QuickBuySheet({ visible, question }: Props) {
  const { goods, customer, skus, first, firstData, answer } = question;
  const groups = skus.itemInfo.skuAttributes ?? [];
  const isMultiple = skus.itemInfo.extra?.supportOverlay === 1;

  const [choice, setChoice] = useState(() => choiceOf(first.skuInfo));
  // SKU and data change together, so that limits are never reckoned from another SKU's data.
  const [{ sku, data }, setLoaded] = useState({ sku: first, data: firstData });
  // `load` passes the new data itself, because `data` still holds the former SKU's during that
  // call.
  const rulesOf = (stockSku: StockSku, { dynamicData } = data) =>
    quantityRules({
      min: minimumOf(stockSku),
      isMultiple,
      // The search for SKUs may leave the stock out.
      stock: stockSku.stockCount ?? dynamicData.itemDynamicData.stock,
      limits: [purchaseLimit(dynamicData.itemDynamicData)],
    });
  const rules = rulesOf(sku);
  // A missing or zero tap count starts at the smallest order; any other count is fitted to the
  // rules.
  const [quantity, setQuantity] = useState(
    () => fitQuantity(goods.clickCartCount || rules.min, rules).quantity,
  );
  const [loading, setLoading] = useState(false);
  const newest = useRef(0);

  // Returns the very object from the list, so callers can compare SKUs by identity.
  const find = (wanted: Choice) => {
    const infos = skus.withStockSku.map(({ skuInfo }) => skuInfo);
    const found = findChosen(groups, wanted, infos);
    return skus.withStockSku.find(({ skuInfo }) => skuInfo === found);
  };

  function press(value: AttributeValue) {
    // A second tap on a chosen value takes it back; a tap on another value of the same attribute
    // replaces the former one.
    const wanted = isChosen(value, choice)
      ? withoutValue(choice, value)
      : { ...choice, [value.attrKey]: value.attrVal };
    setChoice(wanted);
    const found = find(wanted);
    if (found && found !== sku) load(found);
  }

  async function load(wanted: StockSku) {
    // Only the latest load may change the sheet. If SKU A is tapped and then B, A holds turn 1 and
    // B turn 2; A's late answer finds 2 and is dropped, and the loading state stays until B is
    // done.
    const turn = ++newest.current;
    setLoading(true);
    const next = await loadSku(wanted, customer, data.staticData).catch(() => undefined);
    if (turn !== newest.current) return;
    setLoading(false);
    if (next) {
      setLoaded({ sku: wanted, data: next });
      // The former quantity may break the new SKU's minimum or step, so counting starts again.
      setQuantity(rulesOf(wanted, next).min);
    } else {
      // The chips have to show the SKU that would be added.
      setChoice(choiceOf(sku.skuInfo));
    }
  }

  const { itemDynamicData: render, sku: shownSku } = data.dynamicData;
  const unit = skus.itemInfo.unit || 'pcs';
  // Disabled values are removed before the reckoning, so they can't count as open, though their
  // chips are still drawn from `groups`.
  const open = openValues(
    groups.map((group) => ({
      ...group,
      skuAttributes: group.skuAttributes.filter(({ enable }) => enable),
    })),
    choice,
    skus.withStockSku.map(({ skuInfo }) => skuInfo),
  );
  // The chips with remarks draw only the first attribute group, hence the demand for exactly one.
  // A missing `displaySkuRemark` counts as allowed; only 0 turns them off.
  const hasRemarks = !customer && skus.displaySkuRemark !== 0 && groups.length === 1;
  return (
    <SkuSheet visible={visible} loading={loading} onClose={() => answer()}>
      <SkuSheetHeader
        picture={shownSku.image || goods.mainImage}
        unit={data.staticData.itemInfo.unit}
        dynamicData={data.dynamicData}
      />
      <SkuSheetBody>
        {hasRemarks ? (
          <>
            <AttributeTitle title={groups[0]?.attrKey} />
            <SkuAttrSelector
              fromType={SKU_ATTR_KIND.GOODS_IN_HOME_SKU}
              skuAttributes={groups}
              selectedAttr={choice}
              enableAttr={Object.fromEntries(open.map((pair) => [pair, true]))}
              handleChooseSku={press}
            />
          </>
        ) : (
          <SkuChips groups={groups} choice={choice} open={open} onPress={press} />
        )}
        <QuantityRow
          quantity={quantity}
          rules={rules}
          unit={unit}
          onChange={setQuantity}
          note={`（${rules.min}${unit}起订${isMultiple ? ' , 按倍数叠加' : ''}）`}
          hint={limitHint(render, data.staticData.itemInfo.unit)}
        />
      </SkuSheetBody>
      <SkuSheetFooter>
        {sku.skuInfo.areaSku?.itemId ? (
          <RenderBtn
            text="加入购物车"
            disabled={loading || find(choice) !== sku || !canBeHad(rules)}
            onPress={() => answer({ sku, quantity })}
          />
        ) : (
          <RenderSellOut />
        )}
      </SkuSheetFooter>
    </SkuSheet>
  );
}

type Limits = {
  purchaseNumLimit?: number;
  limitType?: number;
  buyOriginalPrice?: number;
};

/**
 * With a limit of 5 and unit 箱, type 1 gives (活动限购5箱), or (活动限购5箱,超限部分原价) if `buyOriginalPrice` is
 * 1. Other non-zero types give (每单限购5箱), and a missing or zero limit or type gives no hint.
 */
function limitHint({ purchaseNumLimit, limitType, buyOriginalPrice }: Limits, unit: string) {
  if (!purchaseNumLimit || !limitType) return undefined;
  if (limitType !== 1) return `(每单限购${purchaseNumLimit}${unit})`;
  const isMoreSold = buyOriginalPrice === 1;
  return `(活动限购${purchaseNumLimit}${unit}${isMoreSold ? ',超限部分原价)' : ')'}`;
}
