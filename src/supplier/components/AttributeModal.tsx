/*
 * Shows one item's details in a modal with two tabs. The first has a card for each SKU with its
 * attributes and prices; the second has one card of labelled rows about the item as a whole.
 * CommonModal gets the chosen tab and its setter, and the state kept here decides which content is
 * drawn.
 */
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { CommonModal } from '@/components/overlay/CommonModal';
import { createStyle } from '@/components/theme';
import { ItemStatus } from '@/domain/supplier/goodsApi';
import { formatPrice } from '@/kernel/format';
import type { SupplierItemDetail, SupplierSkuInfo } from '../goodsApi';

/**
 * The literal keys give AttributeTabType its members. A new tab also needs its own branch in the
 * content, as any key but SKU shows the other attributes.
 */
const tabs = [
  { key: 'SKU', title: 'SUK' },
  { key: 'RESTS', title: '其他属性' },
] as const;
type AttributeTabType = (typeof tabs)[number]['key'];

type Props = { visible: boolean; onClose: () => void; itemInfo: SupplierItemDetail };

/** The attributes of goods. The chosen tab is kept for the next opening. */
export function AttributeModal({ visible, onClose, itemInfo }: Props) {
  // Held here and not in the content, so hiding through visible keeps it as long as AttributeModal
  // itself stays mounted.
  const [tab, setTab] = useState<AttributeTabType>('SKU');
  const { id, categoryName, brandName, supportReturn, status, skuInfos } = itemInfo;
  // Each label is also the React key of its row, so the labels must differ. A missing
  // supportReturn reads as not returnable, and a status other than Freeze as normal.
  const others = [
    ['商品ID', id],
    ['所属类目', categoryName],
    ['品牌', brandName],
    ['是否可退', supportReturn ? '是' : '否'],
    ['商品状态', status === ItemStatus.Freeze ? '停止销售' : '正常'],
  ];
  return (
    <CommonModal
      visible={visible}
      onClose={onClose}
      tabData={tabs}
      currentTab={tab}
      setCurrentTab={setTab}
    >
      <ScrollView contentContainerStyle={styles.content}>
        {tab === 'SKU' ? (
          (skuInfos ?? []).map((sku) => <SkuCard key={sku.id} sku={sku} />)
        ) : (
          <View style={styles.card}>
            {others.map(([label, value]) => (
              <View key={label} style={styles.row}>
                <Text style={styles.label}>{label}</Text>
                <Text style={styles.value}>{value}</Text>
              </View>
            ))}
          </View>
        )}
      </ScrollView>
    </CommonModal>
  );
}

/**
 * The defaults stand in for undefined fields: such a SKU shows no attributes and each price as
 * formatPrice(0).
 */
function SkuCard({ sku: { attributes = [], extraPrice = {} } }: { sku: SupplierSkuInfo }) {
  const { defaultBasePrice, defaultOriginalPrice, defaultPrice } = extraPrice;
  return (
    <View style={styles.card}>
      <View style={styles.attributes}>
        {attributes.map(({ attrKey, attrVal }) => (
          <Text key={attrKey} style={[styles.label, styles.half]}>{`${attrKey}：${attrVal}`}</Text>
        ))}
      </View>
      <View style={styles.row}>
        <Text style={styles.value}>{`底价：¥${formatPrice(defaultBasePrice ?? 0)}`}</Text>
        <Text style={styles.value}>{`建议零售价：¥${formatPrice(defaultOriginalPrice ?? 0)}`}</Text>
      </View>
      <Text style={styles.value}>{`售价：¥${formatPrice(defaultPrice ?? 0)}`}</Text>
    </View>
  );
}

/**
 * half puts two attributes in a row, its padding counted within the 50%; five attributes take
 * three rows.
 */
const styles = createStyle({
  content: { padding: 12, rowGap: 12 },
  card: { padding: 16, rowGap: 12, borderRadius: 8, backgroundColor: '$white' },
  attributes: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
  half: { width: '50%', paddingRight: 8 },
  row: { flexDirection: 'row', justifyContent: 'space-between', columnGap: 16 },
  label: { fontSize: 14, lineHeight: 20, color: '$inkFaint' },
  value: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: '$ink' },
});
