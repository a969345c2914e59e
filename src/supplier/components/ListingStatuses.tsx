/*
 * Renders a summary line and one white block per group, with a section for each SKU in it. The
 * group supplies the operator's name, while the operator's id, prices and stock come from the SKU
 * itself. `AreaSkuFigures` draws the figures of one SKU, and `attributesOf` serves both as its
 * visible text and as part of its React key. Nothing is loaded or kept here: the groups come from
 * the parent, and a press on the preview button hands it the operator's id.
 */
import { Pressable, Text, View } from 'react-native';
import { createStyle } from '@/components/theme';
import { formatPrice } from '@/kernel/format';
import type { AreaSku, AreaSkuGroup } from '../goodsApi';

type Props = {
  groups: readonly AreaSkuGroup[];
  onPreview: (operatorId: number) => void;
};

/** The prices and the stock of goods at each regional operator. */
export function ListingStatuses({ groups, onPreview }: Props) {
  // Adds up the shelf counts of the groups, a missing one counting as 0: counts of 2, none and 3
  // give 5. The other number in the heading is that of the groups, not of their SKUs.
  const onShelf = groups.reduce((sum, { onShelfCount }) => sum + (onShelfCount ?? 0), 0);
  return (
    <View style={styles.list}>
      <Text style={styles.head}>
        已发布区域 （共 <Text style={styles.red}>{groups.length}</Text>个，{' '}
        <Text style={styles.red}>{onShelf}</Text>个已上架）
      </Text>
      {groups.map(({ operatorName, areaSkuList }) => (
        <View key={operatorName} style={styles.group}>
          {areaSkuList.map((sku, at) => (
            <View key={skuKey(sku)} style={[styles.sku, at > 0 && styles.next]}>
              <Text style={styles.name}>{operatorName}</Text>
              <AreaSkuFigures sku={sku} />
              <View style={styles.row}>
                <Text style={styles.text}>{`可销库存：${sku.sellableQuantity ?? 0}`}</Text>
                <Pressable
                  accessibilityRole="button"
                  hitSlop={8}
                  onPress={() => onPreview(sku.operatorId)}
                  style={({ pressed }) => [styles.preview, pressed && styles.pressed]}
                >
                  <Text style={styles.previewText}>商品详情预览</Text>
                </Pressable>
              </View>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

/**
 * Joins the attributes into one line, each pair ending in a space: 颜色 红 and 尺寸 L become "颜色: 红
 * ,尺寸: L ". Without attributes the text is empty.
 */
const attributesOf = ({ attributes }: AreaSku) =>
  (attributes ?? []).map(({ attrKey, attrVal }) => `${attrKey}: ${attrVal} `).join(',');
/**
 * An `AreaSku` carries no id of its own, so the operator and the attributes together tell the rows
 * of a group apart. A change to the text of `attributesOf` changes these keys too.
 */
const skuKey = (sku: AreaSku) => `${sku.operatorId} ${attributesOf(sku)}`;

function AreaSkuFigures({ sku }: { sku: AreaSku }) {
  // Only status 1 counts as on the shelf; any other value gets the red badge.
  const isOnShelf = sku.status === 1;
  return (
    <>
      <View style={styles.row}>
        <Text numberOfLines={2} style={[styles.text, styles.attributes]}>
          {attributesOf(sku)}
        </Text>
        <Text style={[styles.badge, !isOnShelf && styles.off]}>
          {isOnShelf ? '已上架' : '未上架'}
        </Text>
      </View>
      <View style={styles.row}>
        <Text style={styles.text}>{`底价：¥${formatPrice(sku.basePrice)}`}</Text>
        <Text style={styles.text}>{`建议零售价：¥${formatPrice(sku.originalPrice)}`}</Text>
      </View>
      <Text style={styles.text}>{`售价：¥${formatPrice(sku.defaultPrice)}`}</Text>
      <View style={styles.row}>
        <Text style={styles.text}>{`实际库存：${sku.realQuantity}`}</Text>
        <Text style={styles.text}>{`预警库存：${sku.warningQuantity}`}</Text>
      </View>
    </>
  );
}

const styles = createStyle({
  list: { padding: 12, rowGap: 12 },
  head: { fontSize: 14, lineHeight: 20, color: '$ink' },
  red: { color: '#F53F3F' },
  group: { paddingHorizontal: 12, borderRadius: 8, backgroundColor: '$white' },
  sku: { paddingVertical: 12, rowGap: 6 },
  next: { borderTopWidth: 0.5, borderColor: '$line' },
  name: { fontSize: 15, lineHeight: 21, fontWeight: 'bold', color: '$ink' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 8,
  },
  text: { fontSize: 13, lineHeight: 19, color: '$inkSoft' },
  attributes: { flex: 1 },
  badge: { fontSize: 13, lineHeight: 19, color: '#29BD7F' },
  off: { color: '#DB3524' },
  preview: {
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: '$brand_color',
  },
  previewText: { fontSize: 12, lineHeight: 18, color: '$brand_color' },
  pressed: { opacity: 0.6 },
});
