/*
 * Shows the data of a company in a card, either in a modal or on its own through ShopInfoView. The
 * modal uses visible itself and passes the other props on, so its onClose and the button of the
 * card are the same function. Nothing is loaded or kept here: the caller supplies the company and
 * decides when the modal is visible.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { KitModal } from '@/components/overlay/KitModal';
import { createStyle } from '@/components/theme';
import type { VendorCompany } from '../api';

type CardProps = { storeInfoData?: VendorCompany | null; onClose: () => unknown };

/** Shows the company that sells the goods. Only its own button closes it. */
export const ShopInfoModal = ({ visible, ...card }: CardProps & { visible: boolean }) => (
  <KitModal
    visible={visible}
    popup
    transparent
    animationType="slide-up"
    maskClosable={false}
    accessibilityLabel={card.storeInfoData?.name}
    onClose={card.onClose}
    style={styles.clear}
  >
    <ShopInfoView {...card} />
  </KitModal>
);

/** The card itself, a little above the middle of its place. */
export function ShopInfoView({ storeInfoData, onClose }: CardProps) {
  // Without a company, null or undefined becomes an empty object, so the card is drawn with its
  // labels and no values instead of failing.
  const { name, tin, shopNames, extra, address } = storeInfoData ?? {};
  // Pairs of label and value in the order shown. The label is also the React key, so no two may be
  // equal. || lets an empty shopNames fall back to the name that stands in the title.
  const rows = [
    ['社会统一信用代码：', tin],
    ['公司名称：', shopNames || name],
    ['联系人：', extra?.contactName],
    ['联系电话：', extra?.contactMobile],
    ['公司地址：', address],
  ];
  return (
    <View style={styles.place}>
      <View style={styles.card}>
        <View style={styles.head}>
          <Icon type="ic-zorva-shop" size={18} color="#fff" />
          <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
            {name}
          </Text>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="关闭"
            hitSlop={12}
            onPress={onClose}
          >
            <Icon type="ic-zorva-guanbi" size={16} color="#fff" />
          </Pressable>
        </View>
        {rows.map(([label, value]) => (
          <Text key={label} selectable style={styles.row}>
            {label}
            <Text style={styles.value}>{value}</Text>
          </Text>
        ))}
        <View style={styles.end} />
      </View>
    </View>
  );
}

/**
 * A padding in percent counts against the width of the parent, even at the bottom: 60% of 390 is
 * 234. end makes the room under the last row, as the rows have a margin only at their top.
 */
const styles = createStyle({
  clear: { backgroundColor: 'transparent' },
  place: { alignItems: 'center', paddingBottom: '60%' },
  card: { width: 310, borderRadius: 12, overflow: 'hidden', backgroundColor: '$white' },
  head: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    paddingHorizontal: 14,
    backgroundColor: '$primaryColor',
  },
  title: { flex: 1, fontSize: 18, fontWeight: '500', color: '$white' },
  row: { marginTop: 12, paddingHorizontal: 16, fontSize: 14, lineHeight: 20, color: '$lightGray' },
  value: { color: '$darkGray' },
  end: { height: 18 },
});
