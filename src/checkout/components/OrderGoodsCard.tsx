import { Text, View } from 'react-native';
import { Tag } from '@/components/text/Tag';
import { createStyle, whiteCard } from '@/components/theme';
import type { OrderGoods } from '@/domain/checkout/api';
import { FloatingLabel } from '@/domain/goods/CornerTag';
import { GoodsPicture } from '@/domain/goods/GoodsPicture';
import { kindOfLine } from '@/domain/goods/goodsCodes';
import { PriceBlock } from '@/domain/goods/PriceBlock';

type Label = { label: string; colors: readonly [string, string]; width: number };

const GREEN = ['#3DBE6C', '#20A162'] as const;
const BLUE = ['#5A9CF8', '#3173E8'] as const;
const ORANGE = ['#FF9535', '#F56311'] as const;
const RED = ['#FF0101', '#FF9B7B'] as const;

/** Deals by their `marketingActivityType`. */
const DEALS: Record<number, Label | undefined> = {
  2: { label: '新人换购', colors: GREEN, width: 46 },
  3: { label: '换购', colors: BLUE, width: 30 },
  7: { label: '定时约惠', colors: ORANGE, width: 46 },
  8: { label: '拼团', colors: ORANGE, width: 30 },
};

function labelOf({ extra, masterId, marketingActivityType = 0 }: OrderGoods): Label | undefined {
  if (extra?.sourceType !== 1 || extra.comboItem !== 1) return DEALS[marketingActivityType];
  return masterId === 8
    ? { label: '礼品购送', colors: RED, width: 46 }
    : { label: '品牌搭售', colors: BLUE, width: 46 };
}

/** One line of an order. */
export function OrderGoodsCard({ line }: { line: OrderGoods }) {
  const { skuName, barcode, attrs, isMemberPrice, quantity = 0 } = line;
  const label = labelOf(line);
  const kind = kindOfLine(line.bizCode);
  return (
    <View style={styles.card}>
      <GoodsPicture
        src={line.mainImage}
        name={skuName}
        size={70}
        brandImage={line.brandImage}
        notSupportReturn={!line.supportReturn}
      >
        {label ? (
          <FloatingLabel
            label={label.label}
            startColor={label.colors[0]}
            endColor={label.colors[1]}
            width={label.width}
            style={styles.label}
          />
        ) : null}
      </GoodsPicture>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {skuName}
        </Text>
        {barcode ? <Text style={styles.note}>{`条形码：${barcode}`}</Text> : null}
        <Text numberOfLines={1} style={styles.note}>
          {attrs?.map(({ attrVal }) => attrVal).join(' ')}
        </Text>
        <View style={styles.bottom}>
          <PriceBlock
            size="small"
            isMemberPrice={isMemberPrice}
            price={line.preferSalePrice}
            oldCostPrice={line.oldCostPrice}
            unit={line.unit}
            style={styles.price}
          />
          {kind ? <Tag text={kind} /> : null}
          <Text style={styles.quantity}>{`x${quantity}`}</Text>
        </View>
      </View>
    </View>
  );
}

const styles = createStyle({
  card: { ...whiteCard, minHeight: 90, flexDirection: 'row', padding: 10 },
  label: { position: 'absolute', right: 0, bottom: 0 },
  texts: { flex: 1, marginLeft: 10 },
  name: { fontSize: 14, lineHeight: 20, color: '$colorText' },
  note: { marginTop: 2, fontSize: 12, lineHeight: 16, color: '$inkSoft' },
  bottom: { flexDirection: 'row', alignItems: 'flex-start', columnGap: 4, marginTop: 4 },
  price: { flex: 1 },
  quantity: { fontSize: 13, lineHeight: 18, color: '$colorText' },
});
