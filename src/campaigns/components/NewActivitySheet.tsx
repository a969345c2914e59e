/*
 * Shows a sheet with the kinds of activities that can be created, followed by kinds that are only
 * announced. The kinds from the platform and the announced ones go through the same list, and the
 * `creatable` table decides which of them open something. A tap first checks the supplier's
 * qualification, then either stops, hands over to `onLive` or closes the sheet and navigates to
 * the page that creates the activity.
 */
import { ScrollView, Text, View } from 'react-native';
import { ActionButton } from '@/components/button/ActionButton';
import { CommonModal } from '@/components/overlay/CommonModal';
import { createStyle } from '@/components/theme';
import type { ActivityKind } from '@/domain/supplier/supplierApi';
import { checkQualification } from '@/domain/supplier/supplierShop';
import { NavigationService } from '@/kernel/navigation';
import { useBusy } from '@/kernel/useBusy';
import { KindPicture } from './KindPicture';

type Props = {
  visible: boolean;
  onClose: () => void;
  /** The kinds of activities that the platform lets suppliers make. */
  kinds: readonly ActivityKind[];
  /**
   * Called for LIVE_ENTRY in place of navigating; the sheet doesn't close itself then, so that is
   * left to this callback.
   */
  onLive: () => unknown;
};

/** Lets a supplier choose the kind of a new activity. Some kinds are only announced. */
export function NewActivitySheet({ visible, onClose, kinds, onLive }: Props) {
  const { run } = useBusy();

  // The order matters: the qualification is asked for every kind, so an announced one also closes
  // the sheet when the check fails.
  const choose = ({ applyType, name, toolId }: ActivityKind) =>
    run(async () => {
      if (!(await checkQualification())) return onClose();
      // An announced kind, or one from the platform without an entry in `creatable`, ends here
      // with the sheet still open.
      if (!creatable[applyType]) return;
      if (applyType === 'LIVE_ENTRY') return onLive();
      onClose();
      // Only AUTU_SET_SHOP has a page of its own; the others share one that tells them apart by
      // `applyType`.
      const route = applyType === 'AUTU_SET_SHOP' ? 'CreateYJPDActivity' : 'CreateActivity';
      NavigationService.navigate(route, { activitTitleName: name, toolId, applyType });
    });

  return (
    <CommonModal noTab title="新建活动" visible={visible} maskClosable={false} onClose={onClose}>
      <ScrollView contentContainerStyle={styles.list}>
        {[...kinds, ...announced].map((kind) => {
          const { applyType, name } = kind;
          // Sets only the look of the button: a kind that isn't open can still be pressed, and
          // `choose` stops it.
          const isOpen = Boolean(creatable[applyType]);
          return (
            <View key={applyType} style={styles.row}>
              <KindPicture kind={applyType} size={38} />
              <View style={styles.texts}>
                <Text numberOfLines={1} style={styles.name}>
                  {name}
                </Text>
                <Text numberOfLines={1} style={styles.line}>
                  {creatable[applyType] ?? tasks[name] ?? stocking}
                </Text>
              </View>
              <ActionButton
                actionText={isOpen ? '立即创建' : '即将开放'}
                onPress={() => choose(kind)}
                styles={[styles.button, isOpen && styles.open]}
                textStyle={isOpen ? styles.openText : styles.soon}
              />
            </View>
          );
        })}
      </ScrollView>
    </CommonModal>
  );
}

/**
 * Also the line for a kind that neither table knows.
 */
const stocking = '向区域运营商分派商品铺店任务';

/** The kinds that can be made, and what each is for. */
const creatable: Record<string, string | undefined> = {
  AUTU_SET_SHOP: stocking,
  FIXED_PRICE: '设置商品的活动直降价格',
  PER_DEDUCTION: '门店订单满额可减优惠金额',
  EMIT_FREE_GIFT: '门店订单满额或满数量可送赠品',
  LIVE_ENTRY: '直播实时互动，激发客户购买欲望',
};

/**
 * Found by name, not by code, unlike `creatable`.
 */
const tasks: Record<string, string | undefined> = {
  卖进任务: '驱动运营资源将商品卖到更多门店',
  陈列任务: '指定商品陈列到指定门店的货架或堆头',
  销量任务: '按商品设定阶梯型销量奖励',
  路演任务: '数字化路演项目管理',
};
/**
 * The made-up code serves as list key and picture key: 卖进任务 becomes `Category-卖进任务`. It must stay
 * out of `creatable`, or the task would open as a real kind.
 */
const announced = Object.keys(tasks).map((name): ActivityKind => {
  const applyType = `Category-${name}`;
  return { name, applyType, toolId: applyType };
});

const styles = createStyle({
  list: { paddingHorizontal: 12, paddingBottom: 24, rowGap: 8 },
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  texts: { flex: 1, rowGap: 2 },
  name: { fontSize: 15, lineHeight: 21, fontWeight: 'bold', color: '$darkGray' },
  line: { fontSize: 12, lineHeight: 17, color: '$lightGray' },
  button: { width: 72, height: 28, margin: 0 },
  open: { borderColor: '$brand_color' },
  openText: { paddingHorizontal: 0, fontSize: 13, color: '$brand_color' },
  soon: { paddingHorizontal: 0, fontSize: 13, color: '$lightGray' },
});
