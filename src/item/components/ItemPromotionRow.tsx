/*
 * Lists the promotions of the current SKU twice: the first three inside a row of the page, and the
 * full list in a bottom sheet that opens on a tap. Both places draw an entry with the same
 * Promotion component, so a change to it shows in both. The row takes the list from the item
 * context and hands it to the sheet as a prop, together with the modal's own hide function.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { useModal } from '@/components/overlay/ModalProvider';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import type { MultiPromotion } from '@/domain/goods/types';
import { PromotionActivityText } from '@/domain/promotion/PromotionActivityText';
import { formatDate } from '@/kernel/format';
import { useItemDetail } from '../lib/itemContext';
import { PromotionSheet } from './PromotionSheet';
import { OptionRow } from './Section';

/** Promotions for the chosen SKU besides its price: money off, gifts, coupons after the order. */
export function ItemPromotionRow() {
  const modal = useModal();
  const { multiPromotions } = useItemDetail().dynamicData;
  // Without promotions the row vanishes completely, label and arrow included. The return stands
  // after both hooks so that their order stays the same between renders.
  if (!multiPromotions.length) return null;
  // The sheet element is created at the tap and holds the list as it was then. A later change of
  // the SKU's promotions reaches the row, but not the props of a sheet already opened.
  const open = () =>
    modal.showBottom({
      content: <PromotionListSheet promotions={multiPromotions} onHide={modal.hide} />,
    });
  return (
    <OptionRow label="促销" name={`促销，共${multiPromotions.length}项`} onPress={open}>
      {multiPromotions.slice(0, 3).map((promotion) => (
        <Promotion key={promotion.activity.id} promotion={promotion} />
      ))}
      <View style={styles.more}>
        <Text style={styles.moreText}>展示更多</Text>
        <Icon type="fiflter-pull" size={14} color="#999" />
      </View>
    </OptionRow>
  );
}

/**
 * Takes no size or position from its surroundings: the row places it directly, while the sheet
 * wraps it in a padded card.
 */
const Promotion = ({ promotion }: { promotion: MultiPromotion }) => {
  const { activity, display } = promotion;
  // Both display and its details may be missing. The empty object keeps the destructuring from
  // throwing in that case.
  const { validGiftQuantity, limitedQuantity } = display?.details ?? {};
  return (
    <View style={styles.promotion}>
      <View style={styles.line}>
        <Picture name="promotion" style={styles.icon} />
        <Text style={styles.tag}>{activity.name}</Text>
        <PromotionActivityText
          activity={promotion}
          satisfied={activity.satisfied}
          giftData={{
            pageType: 'itemDetail',
            selectedCount: Number(validGiftQuantity),
            maxCount: Number(limitedQuantity),
          }}
          style={styles.text}
        />
      </View>
      <Text style={styles.validity}>
        {`有效期：${formatDate(activity.startAt, 'day')} 至 ${formatDate(activity.expiredAt, 'day')}`}
      </Text>
    </View>
  );
};

/**
 * onHide closes the bottom modal in which the sheet is shown.
 */
type SheetProps = { promotions: MultiPromotion[]; onHide: () => void };

/**
 * Doesn't cut the list to three as the row does. The activity id is the key in both lists, so it
 * has to be unique among the promotions of one SKU.
 */
const PromotionListSheet = ({ promotions, onHide }: SheetProps) => (
  <PromotionSheet title="促销" onHide={onHide}>
    <View style={styles.list}>
      {promotions.map((promotion) => (
        <View key={promotion.activity.id} style={styles.card}>
          <Promotion promotion={promotion} />
        </View>
      ))}
    </View>
  </PromotionSheet>
);

/**
 * The text takes the width left by icon and tag, so a long description wraps beside them. Aligning
 * the line to flex-start keeps the icon and tag at its first line.
 */
const styles = createStyle({
  promotion: { rowGap: 4 },
  line: { flexDirection: 'row', alignItems: 'flex-start', columnGap: 6 },
  icon: { width: 18, height: 18, marginTop: 1 },
  tag: {
    paddingHorizontal: 4,
    borderWidth: 0.5,
    borderColor: '$primaryColor',
    borderRadius: 4,
    fontSize: 12,
    lineHeight: 18,
    color: '$primaryColor',
  },
  text: { flex: 1, fontSize: 14, lineHeight: 20, color: '#1A1A1A' },
  validity: { fontSize: 12, color: '$lightGray' },
  more: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: 82,
    height: 24,
    marginTop: 2,
    borderRadius: 12,
    backgroundColor: '#F7F7F7',
  },
  moreText: { fontSize: 12, color: '$lightGray' },
  list: { rowGap: 10 },
  card: { padding: 12, borderRadius: 8, backgroundColor: '$white' },
});
