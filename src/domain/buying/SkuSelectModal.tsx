import { startTransition, useRef, useState } from 'react';
import { View } from 'react-native';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import type { ItemDynamicData, ItemStaticData } from '@/domain/goods/shapeItem';
import type { AttributeValue, ItemDynamicRender } from '@/domain/goods/types';
import type { PricedFor } from '@/domain/session/customer';
import { NavigationService } from '@/kernel/navigation';
import { fitQuantity, purchaseLimit, quantityRules } from './quantity';
import { SKU_ATTR_KIND, SkuAttrSelector } from './SkuAttrSelector';
import { AttributeTitle, Chip, ChipRow, SkuChips } from './SkuChips';
import { QuantityRow, SkuSheet, SkuSheetBody, SkuSheetHeader } from './SkuSheet';
import { type ChosenSku, SkuSheetButtons, type SkuSheetSource } from './SkuSheetButtons';
import {
  type Choice,
  choiceOf,
  choose,
  findChosen,
  isChosen,
  openValues,
  pairText,
} from './skuChoice';

type Props = {
  visible: boolean;
  onClose: () => void;
  /** Missing while the goods are loading. */
  staticData?: ItemStaticData;
  dynamicData?: ItemDynamicData;
  /** Which buttons the sheet has: "origin" shows both. */
  source?: SkuSheetSource;
  /** `addCart` and `buyNow` get the chosen SKU and quantity, after the sheet has closed. */
  addCart: (chosen: ChosenSku) => unknown;
  buyNow?: (chosen: ChosenSku) => unknown;
  /**
   * Loads another SKU and hands its `dynamicData` to the sheet. Where that fails, the sheet goes
   * on with the one before.
   */
  handleSkuOnchange: (skuId: number) => Promise<unknown>;
  /** For goods with one attribute: the index of the value that is chosen at first; −1 for none. */
  skuModalDefauSelectIdx?: number;
  /** A supplier looks at his goods: nothing can be bought. */
  isFromVendor?: boolean;
  /** For whom a salesman orders, or whose prices he looks up. */
  customer?: PricedFor;
  /** Covers the sheet while its owner loads. */
  loading?: boolean;
  /** How many attributes the sheet leaves room for while the goods are loading. */
  attributeCount?: number;
};

/** The sheet where a buyer chooses SKU and quantity, to buy at once or to fill his cart. */
export function SkuSelectModal({ staticData, dynamicData, attributeCount = 1, ...props }: Props) {
  const { visible, onClose, loading = false } = props;
  // Keeps the quantity until the sheet opens for the same goods again.
  const [wanted, setWanted] = useState<{ itemId?: number; quantity?: number }>({});
  const itemId = staticData?.itemInfo.itemId;
  return (
    <SkuSheet visible={visible} onClose={onClose} loading={loading || !staticData || !dynamicData}>
      {staticData && dynamicData ? (
        <Content
          // Other goods start with a new choice.
          key={itemId}
          {...props}
          staticData={staticData}
          dynamicData={dynamicData}
          wanted={wanted.itemId === itemId ? wanted.quantity : undefined}
          setWanted={(quantity) => setWanted({ itemId, quantity })}
        />
      ) : (
        // As high as most goods need it, so that the sheet doesn't jump when they are loaded.
        <View style={{ height: HEIGHT + attributeCount * ATTRIBUTE_HEIGHT }} />
      )}
    </SkuSheet>
  );
}

/** The height of the sheet without attributes, and of one attribute with a single row of values. */
const HEIGHT = 254;
const ATTRIBUTE_HEIGHT = 78;

type ContentProps = Omit<Props, 'visible' | 'loading' | 'attributeCount'> & {
  staticData: ItemStaticData;
  dynamicData: ItemDynamicData;
  wanted: number | undefined;
  setWanted: (quantity: number) => void;
};

function Content({ staticData, dynamicData, wanted, setWanted, ...props }: ContentProps) {
  const { isFromVendor = false, customer, skuModalDefauSelectIdx = -1, onClose } = props;
  const { itemInfo, skusInfo, displaySkuRemark } = staticData;
  const { sku, itemDynamicData: render } = dynamicData;
  const groups = itemInfo.skuAttributes ?? [];
  const skus = skusInfo.filter(({ enable }) => enable);

  // What the buyer has tapped until its SKU is loaded. After that, the chips show the loaded SKU.
  const [pending, setPending] = useState<Choice>();
  const choice = pending ?? choiceOf(sku);
  const open = openValues(groups, choice, skus);
  const newest = useRef(0);
  const [isChanging, setChanging] = useState(false);

  async function press(value: AttributeValue) {
    if (!open.includes(pairText(value))) return;
    const next = choose(value, groups, choice, skus);
    const found = findChosen(groups, next, skus);
    const turn = ++newest.current;
    setPending(found?.id === sku.id ? undefined : next);
    if (!found || found.id === sku.id) return;
    setChanging(true);
    let coming: Promise<unknown> | undefined;
    // The tapped chip is drawn first; the page behind the sheet follows.
    startTransition(() => {
      coming = props.handleSkuOnchange(found.id);
    });
    await coming?.catch(() => {});
    if (turn !== newest.current) return;
    setChanging(false);
    setPending(undefined);
  }

  const rules = quantityRules({
    min: sku.areaSku?.minQuantity,
    isMultiple: itemInfo.supportOverlay,
    stock: render.stock,
    limits: [purchaseLimit(render)],
  });
  const { quantity } = fitQuantity(wanted, rules);
  const hasRemarks = displaySkuRemark !== 0 && groups.length === 1 && !customer?.buyerId;
  return (
    <>
      <SkuSheetHeader
        picture={sku.image || itemInfo.mainImage}
        unit={itemInfo.unit}
        dynamicData={dynamicData}
      />
      <SkuSheetBody>
        <Series staticData={staticData} customer={customer} onClose={onClose} />
        {hasRemarks ? (
          <>
            <AttributeTitle title={groups[0]?.attrKey} />
            <SkuAttrSelector
              fromType={SKU_ATTR_KIND.GOODS_DETAIL_SKUMODAL}
              skuAttributes={groups}
              skuModalDefauSelectIdx={skuModalDefauSelectIdx}
              handleClickAttr={press}
              checkSelected={(value) => isChosen(value, choice)}
              enableAttrList={open}
            />
          </>
        ) : (
          <SkuChips groups={groups} choice={choice} open={open} onPress={press} />
        )}
        {!isFromVendor && (
          <QuantityRow
            quantity={quantity}
            rules={rules}
            unit={itemInfo.unit}
            onChange={setWanted}
            keepsFormer
            note={`(${rules.min}${itemInfo.unit}起订${rules.step > 1 ? ',按倍数叠加' : ''})`}
            hint={limitHint(render, itemInfo.unit)}
          />
        )}
      </SkuSheetBody>
      {!isFromVendor && (
        <SkuSheetButtons
          {...props}
          dynamicData={dynamicData}
          rules={rules}
          quantity={quantity}
          isChosen={pending === undefined}
        />
      )}
      <LoadingOverlay loading={isChanging} />
    </>
  );
}

function limitHint(
  { purchaseNumLimit, limitType, buyOriginalPrice }: ItemDynamicRender,
  unit: string,
) {
  if (!purchaseNumLimit) return undefined;
  if (limitType === 2) return `(每单限购：${purchaseNumLimit}件)`;
  if (limitType !== 1) return undefined;
  const isMoreSold = buyOriginalPrice === 1;
  return `(活动限购${purchaseNumLimit}${unit}${isMoreSold ? ',超出限购数量按原价计算' : ''})`;
}

type SeriesProps = Pick<ContentProps, 'staticData' | 'customer' | 'onClose'>;

/** Leads to the other goods of the same series. */
function Series({ staticData: { itemInfo, itemRelation }, customer, onClose }: SeriesProps) {
  const others = itemRelation.itemRelationDetailInfoList ?? [];
  if (!others.length) return null;
  const show = (itemId: number) => {
    onClose();
    // The next product's page replaces a product's page, but opens on top of a list.
    const isOnPage = NavigationService.getCurrentNav()?.name === 'ItemDetail';
    const params = { itemId, operatorId: itemInfo.operatorId, ...customer };
    if (isOnPage) NavigationService.replace('ItemDetail', params);
    else NavigationService.push('ItemDetail', params);
  };
  return (
    <>
      <AttributeTitle title="商品系列" />
      <ChipRow>
        {others.map(({ itemId, itemName, alias, icon }) => {
          const isCurrent = itemId === itemInfo.itemId;
          return (
            <Chip
              key={itemId}
              text={alias || itemName}
              picture={icon}
              isChosen={isCurrent}
              onPress={() => isCurrent || show(itemId)}
            />
          );
        })}
      </ChipRow>
    </>
  );
}
