/*
 * Shows two tabs of coupons in a popup, keeps the buyer's pick in local state and hands it over
 * when the footer button is pressed. The coupon already marked as checked seeds that state, taps
 * replace it, and nothing reaches `handleOk` before the confirmation. Redeeming a code takes a
 * separate path: it waits for the request, then shows a success toast whose callback closes the
 * popup and informs the caller. Both tabs share one list component, which turns read-only when it
 * gets no press handler.
 */
import { useState } from 'react';
import { FlatList, Pressable, View } from 'react-native';
import { KitIcon } from '@/components/icons/KitIcon';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { PopupModal } from '@/components/overlay/PopupModal';
import { toast } from '@/components/overlay/toast';
import { Empty } from '@/components/page/Empty';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { Picture } from '@/components/picture/Picture';
import { createStyle, getThemeValue, themes } from '@/components/theme';
import type { Benefits, CouponKind, OrderCoupon } from '@/domain/checkout/api';
import type { CouponChoice } from '@/domain/checkout/request';
import { CouponCard } from '@/domain/promotion/CouponCard';
import { ExchangeCodeInput } from '@/domain/promotion/ExchangeCodeInput';
import { useBusy } from '@/kernel/useBusy';

type Props = {
  /**
   * Null or undefined counts as two empty lists, so both tabs then show the empty picture.
   */
  couponData: Benefits<OrderCoupon> | null | undefined;
  couponType: CouponKind;
  /** Whether the buyer must choose a coupon if one of them returns a subsidy. */
  hdSync: boolean;
  handleClose: () => unknown;
  handleOk: (choice: CouponChoice) => unknown;
  /** Called after a code was redeemed for a coupon. Without it, there is no field for codes. */
  afterCouponExchange?: () => unknown;
};

/**
 * The order matters: index 0 draws `availableList`, the other index draws `unavailableList`.
 */
const TABS = [{ title: '可使用' }, { title: '未满足要求' }] as const;
/**
 * Compared exactly with `activity.label`, so it must stay the same text as in the coupon data.
 */
const SUBSIDY = '退货补贴';

/** Lets the buyer choose one coupon of a kind, or none. It is mounted anew for each opening. */
export function CouponSelectModal({
  couponData,
  couponType,
  hdSync,
  handleClose,
  handleOk,
  afterCouponExchange,
}: Props) {
  const usable = couponData?.availableList ?? [];
  // A pick is `{ coupon, forceUnuse: false }`, a deliberate refusal is `{ forceUnuse: true }`, and
  // no coupon with `forceUnuse: false` means that nothing was preselected or tapped. With coupon 7
  // chosen, a tap on 7 gives the refusal, while a tap on 9 gives coupon 9. The initializer runs
  // once per mount, so later `couponData` changes the lists but not the choice.
  const [choice, setChoice] = useState<CouponChoice>(() => ({
    coupon: usable.find(({ activity }) => activity.checked),
    forceUnuse: false,
  }));
  const { isBusy, run } = useBusy();

  // The code field passes its request in as `send`. If that rejects, the lines after `await` don't
  // run: there is no success toast, and its callback can't close the popup.
  const exchange = (send: () => Promise<unknown>) =>
    run(async () => {
      await send();
      toast.success('兑换成功', 1, () => {
        handleClose();
        afterCouponExchange?.();
      });
    });

  function confirm() {
    // Having no coupon is refused only if all three conditions hold and a usable coupon carries
    // the subsidy label. Any chosen coupon passes, even one without that label.
    const isWanted = couponType === 'zb' && hdSync && !choice.coupon;
    if (isWanted && usable.some(({ activity }) => activity.label === SUBSIDY)) {
      toast.info('请选择一张优惠券');
      return;
    }
    // `choice` is a constant of this render, so closing first doesn't lose it for the call below.
    handleClose();
    handleOk(choice);
  }

  return (
    <PopupModal
      visible
      title="选择优惠券"
      useScrollView={false}
      onClose={handleClose}
      hasFooter
      footerProps={{ btnText: '确定', onPress: confirm }}
    >
      {afterCouponExchange ? <ExchangeCodeInput onExchange={exchange} style={styles.code} /> : null}
      <UnderlineTabs tabs={TABS} style={styles.tabs}>
        {(_, index) =>
          index === 0 ? (
            <Coupons
              key="usable"
              coupons={usable}
              chosen={choice.coupon}
              onPress={(coupon) =>
                setChoice(
                  coupon.benefitId === choice.coupon?.benefitId
                    ? { forceUnuse: true }
                    : { coupon, forceUnuse: false },
                )
              }
            />
          ) : (
            <Coupons key="unusable" coupons={couponData?.unavailableList ?? []} />
          )
        }
      </UnderlineTabs>
      <LoadingOverlay loading={isBusy} />
    </PopupModal>
  );
}

type CouponsProps = {
  coupons: OrderCoupon[];
  chosen?: OrderCoupon;
  /** Without it none can be chosen. */
  onPress?: (coupon: OrderCoupon) => unknown;
};

/**
 * `onPress` decides the mode: with it rows are checkboxes, without it they are disabled, grey and
 * show the reason. `extraData` is needed because a new choice leaves `coupons` unchanged, and the
 * list would otherwise not redraw its rows.
 */
const Coupons = ({ coupons, chosen, onPress }: CouponsProps) => (
  <FlatList
    data={coupons}
    extraData={chosen}
    initialNumToRender={10}
    keyExtractor={({ benefitId }) => String(benefitId)}
    showsVerticalScrollIndicator={false}
    style={styles.list}
    contentContainerStyle={styles.content}
    ListEmptyComponent={
      <Empty
        imgOpt={{ imgEle: <Picture name="coupon/empty" style={styles.picture} /> }}
        emptyLabel="暂无优惠券"
      />
    }
    renderItem={({ item }) => {
      // Compared by id rather than by object, so the mark survives when the lists are replaced by
      // equal coupons in new objects.
      const isChosen = item.benefitId === chosen?.benefitId;
      return (
        <Pressable
          accessibilityRole={onPress ? 'checkbox' : undefined}
          accessibilityLabel={onPress && item.activity.name}
          aria-checked={onPress && isChosen}
          disabled={!onPress}
          onPress={() => onPress?.(item)}
          style={styles.row}
        >
          <View style={styles.mark}>
            {onPress ? (
              <KitIcon
                type={isChosen ? 'checked-circle' : 'no-checked-circle'}
                size={20}
                color={isChosen ? themes.$primaryColor : getThemeValue('$checkbox_border_color')}
              />
            ) : null}
          </View>
          <CouponCard
            // Without its button "use": this order uses the coupon.
            data={{ ...item, usedStatus: undefined }}
            bgType={onPress ? 'normal' : 'gray'}
            showReason={!onPress}
            style={styles.card}
          />
        </Pressable>
      );
    }}
  />
);

/**
 * The list's margin of -12 and the content's padding of 12 cancel out: the background reaches
 * further out while the cards stay aligned. `mark` keeps its width without an icon, so cards start
 * at the same place in both tabs.
 */
const styles = createStyle({
  code: { marginHorizontal: 0 },
  tabs: { height: 48 },
  list: { flex: 1, marginHorizontal: -12, backgroundColor: '$colorBackground' },
  content: { flexGrow: 1, paddingHorizontal: 12, paddingBottom: 12 },
  picture: { width: 120, height: 120 },
  row: { flexDirection: 'row', alignItems: 'center' },
  mark: { width: 32 },
  card: { flex: 1 },
});
