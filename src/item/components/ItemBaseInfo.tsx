import { Text, View } from 'react-native';
import { createStyle } from '@/components/theme';
import { SKU_ATTR_KIND, SkuAttrSelector } from '@/domain/buying/SkuAttrSelector';
import { useShopName } from '@/domain/session/useShopName';
import { useItemDetail } from '../lib/itemContext';
import { ItemPriceBlock } from './ItemPriceBlock';
import { ItemTitle } from './ItemTitle';
import { Card } from './Section';
import { SimplePromotionBanner } from './SimplePromotionBanner';

type Props = {
  /** Opens the SKU sheet. `at` is the index of the attribute's value that was tapped. */
  onPressChip: (at: number) => void;
  onPromotionEnd: () => unknown;
};

/** The name and price of the goods, and the quantities in which they can be ordered. */
export function ItemBaseInfo({ onPressChip, onPromotionEnd }: Props) {
  const { staticData, dynamicData } = useItemDetail();
  const { itemName, unit, advertise, skuAttributes } = staticData.itemInfo;
  const { purchaseNumLimit, sku } = dynamicData;
  return (
    <Card>
      <SimplePromotionBanner onEnd={onPromotionEnd} />
      <View style={styles.content}>
        <WhosePrice />
        <ItemPriceBlock />
        {useHasChips() ? (
          <SkuAttrSelector
            fromType={SKU_ATTR_KIND.GOODS_DETAIL_SKU}
            skuAttributes={skuAttributes}
            handleOpenSkuModal={(_, at) => onPressChip(at)}
          />
        ) : null}
        <ItemTitle name={itemName} />
        {advertise ? <Text style={styles.advertise}>{advertise}</Text> : null}
        <Text style={styles.limits}>
          {`${sku.areaSku?.minQuantity ?? 1}${unit}起订`}
          {purchaseNumLimit > 0 ? `  |  限购${purchaseNumLimit}${unit}` : ''}
        </Text>
      </View>
    </Card>
  );
}

/** The name of the shop whose prices a salesman looks up. Its line is there before the name has loaded. */
function WhosePrice() {
  const { customer, pricedFor } = useItemDetail();
  const shop = customer ? undefined : pricedFor;
  const shopName = useShopName(shop);
  return shop?.authId ? (
    <Text style={styles.whose}>{shopName ? `${shopName}的价格` : ''}</Text>
  ) : null;
}

/** Whether attribute values show here. With several attributes, a row of its own opens the SKU sheet. */
export function useHasChips(): boolean {
  const { staticData, customer } = useItemDetail();
  const groups = staticData.itemInfo.skuAttributes ?? [];
  return staticData.displaySkuRemark === 1 && groups.length < 2 && !customer;
}

/** The date of production, the shelf life and the stock. */
export function ProduceDateRow() {
  const { sourceType, itemDynamicData } = useItemDetail().dynamicData;
  const { displayItemDate, displayItemImpl, beginDate, overday, stock } = itemDynamicData;
  const hasDate = Number(displayItemDate) === 1;
  const hasStock = Number(displayItemImpl) === 1;
  if (sourceType === 1 || !(hasDate || hasStock)) return null;
  return (
    <Card style={styles.dates}>
      {hasDate ? (
        <>
          <Fact label="生产日期：" value={beginDate || '--'} />
          <Fact label="保质期：" value={overday || '--'} />
        </>
      ) : null}
      {hasStock ? <Fact label="库存数量：" value={String(stock ?? 0)} /> : null}
    </Card>
  );
}

const Fact = ({ label, value }: { label: string; value: string }) => (
  <Text style={styles.label}>
    {label}
    <Text style={styles.value}>{value}</Text>
  </Text>
);

const styles = createStyle({
  content: { padding: 12, rowGap: 8 },
  advertise: { fontSize: 12, lineHeight: 18, color: '#666666' },
  whose: { minHeight: 18, fontSize: 13, lineHeight: 18, color: '$inkSoft' },
  limits: { fontSize: 12, color: '$inkSoft' },
  dates: { flexDirection: 'row', flexWrap: 'wrap', padding: 12, columnGap: 20, rowGap: 8 },
  label: { fontSize: 13, lineHeight: 20, color: '$inkSoft' },
  value: { color: '$ink' },
});
