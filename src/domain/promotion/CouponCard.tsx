/*
 * Draws a coupon in one of two roles: offered to be claimed, or owned and ready to be used. A
 * claim runs from `CouponCard` through `receive`, which sends guests to the login, asks the
 * platform, and returns the counts that are left; these go into the card's state and into a map
 * that outlives the card. An owned coupon leads to a search for the goods of its activity instead.
 */
import { useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { ActionButton } from '@/components/button/ActionButton';
import { toast } from '@/components/overlay/toast';
import { GradientView } from '@/components/page/GradientView';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { leadToLogin } from '@/domain/buying/addToCart';
import { FORMAT, formatDate } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import { serverNow } from '@/kernel/serverClock';
import { store } from '@/kernel/store';
import { useBusy } from '@/kernel/useBusy';
import type { UserCoupon } from '../buying/userCoupon';
import {
  type CouponBuyer,
  CouponUsedStatus,
  couponAnalytics,
  couponFit,
  couponValue,
} from './coupon';
import { getCoupon, receiveCouponRemain, receiveCouponValets } from './couponApi';
import { couponCardStyles as styles } from './couponCardStyles';

export { couponAnalytics };

type Props = {
  data: UserCoupon;
  /** The coupon is offered to be claimed; else somebody owns it. */
  needReceive?: boolean;
  /** With `needReceive`: a tap anywhere on the card claims it, not on its button alone. */
  isTapClaiming?: boolean;
  /** Shows why it can't be used. */
  showReason?: boolean;
  bgType?: 'normal' | 'gray' | 'inactive';
  /** Dates in place of those of its activity. */
  startAtProp?: number;
  /**
   * Like `startAtProp`, it gives way to the activity's own date when it is missing or 0.
   */
  expiredAtProp?: number;
  /** A supplier looks at his own goods: nothing can be claimed. */
  isFromVendor?: boolean;
  /**
   * With a `buyerId` in it, the coupon is claimed for that customer instead of for the user
   * himself.
   */
  buyerDatas?: CouponBuyer;
  /** Closes the sheet around the card before another page opens. */
  onLeave?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A coupon, as all lists of the app draw it. */
export function CouponCard({
  data,
  needReceive = false,
  isTapClaiming = false,
  showReason = false,
  bgType = 'normal',
  startAtProp,
  expiredAtProp,
  isFromVendor = false,
  buyerDatas,
  onLeave,
  style,
}: Props) {
  const { activity, distributionType, errorMsg } = data;
  // The counts are state, since a claim changes them while `data` stays the same. They are read
  // once, when the card is mounted.
  const [{ remain, totalRemain }, setCounts] = useState(() => countsOf(activity));
  const isValet = Boolean(buyerDatas?.buyerId);
  // Both counts must be above 0: `remain` is what this claimant may still take, `totalRemain` what
  // is left altogether. With 0 and 50 the card can't be claimed, although the coupon isn't used
  // up.
  const canClaim = needReceive && !isFromVendor && isAbove0(remain) && isAbove0(totalRemain);
  const { isBusy, run } = useBusy();
  const claim = () =>
    run(async () => {
      // Nothing comes back when a guest was sent to the login; the counts then stay as they were.
      const left = await receive(activity, buyerDatas, onLeave);
      if (left) setCounts(left);
    });

  const dateOf = (time?: number) => formatDate(time, '', FORMAT.tDate);
  const validity = `${dateOf(startAtProp || activity.startAt)}-${dateOf(expiredAtProp || activity.expiredAt)}`;
  const fit = couponFit(data);
  const content = (
    <>
      <CouponFace data={data} bgType={bgType} />
      <View style={styles.rightContent}>
        <View style={own.titleRow}>
          {distributionType?.includes('拉新') ? <NewCustomerTag /> : null}
          <Text numberOfLines={2} style={styles.rightTitle}>
            {activity.name || activity.displayName}
          </Text>
          {canClaim ? <Text style={own.left}>{`可领${remain}张`}</Text> : null}
        </View>
        {fit ? (
          <Text numberOfLines={1} style={styles.fitShopText}>
            {fit}
          </Text>
        ) : null}
        <View style={styles.bottomContainer}>
          <Text numberOfLines={1} style={styles.dateText}>
            {validity}
          </Text>
          {needReceive ? (
            <ClaimAction
              remain={remain}
              totalRemain={totalRemain}
              isFromVendor={isFromVendor}
              isValet={isValet}
              isBusy={isBusy}
              onPress={claim}
            />
          ) : (
            <UseAction data={data} onLeave={onLeave} />
          )}
        </View>
      </View>
    </>
  );
  // With `isTapClaiming` the surrounding `Pressable` is hidden from screen readers and the tab
  // order, because the button inside does the same and would otherwise be swallowed by it.
  return (
    <View style={style}>
      {isTapClaiming ? (
        <Pressable
          accessible={false}
          tabIndex={-1}
          disabled={!canClaim}
          onPress={claim}
          style={styles.container}
        >
          {content}
        </Pressable>
      ) : (
        // Not a disabled `Pressable`, which would turn off the buttons inside, too.
        <View style={styles.container}>{content}</View>
      )}
      {showReason && errorMsg ? (
        <View style={styles.disableContainer}>
          <Text numberOfLines={2} style={styles.disableText}>
            {errorMsg}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

type Counts = { remain?: number; totalRemain?: number };

/**
 * A missing count turns into `NaN`, which is not above 0, so an unknown number never allows a
 * claim.
 */
const isAbove0 = (count: number | undefined) => Number(count) > 0;

/** What is left after a claim: a card that is mounted again still gets the old numbers. */
const claimed = new WeakMap<UserCoupon['activity'], Counts>();

/**
 * The map is keyed by the activity object, not by its id: a list that is loaded anew brings new
 * objects, and with them the platform's fresh numbers.
 */
const countsOf = (activity: UserCoupon['activity']): Counts => claimed.get(activity) ?? activity;

/** Resolves with what is left to claim, or with nothing where nothing was claimed. */
async function receive(
  activity: UserCoupon['activity'],
  { buyerId, authId }: CouponBuyer = {},
  onLeave?: () => void,
): Promise<Counts | undefined> {
  if (!store.get('user')?.id) {
    // The sheet has to go first, or it would stay around the card while the login opens.
    onLeave?.();
    leadToLogin();
    return undefined;
  }
  // Either way a failed claim rejects here, so the lines below, with the counts and the success
  // message, run only after a claim that worked.
  const answer = buyerId
    ? await receiveCouponValets({
        activityId: activity.id,
        receiveUserId: buyerId,
        receiveUserAuthId: authId ?? null,
      })
    : await getCoupon(activity.id, () => receiveCouponRemain(activity.id));
  // The claim has worked, but its answer was lost: one less is left.
  const { remain = 1, totalRemain = 1 } = countsOf(activity);
  // With 3 and 10 known, an answer of `true` gives 2 and 9. Unknown counts start from 1 and end at
  // 0, which stops further claims. A proper answer replaces both numbers, and a count it lacks is
  // taken as 0.
  const left =
    answer === true
      ? { remain: remain - 1, totalRemain: totalRemain - 1 }
      : { remain: answer?.remain ?? 0, totalRemain: answer?.totalRemain ?? 0 };
  // Stored before the card's state is set, so the result is kept even if the card has been
  // unmounted in the meantime.
  claimed.set(activity, left);
  toast.success('优惠券领取成功');
  return left;
}

const BACKGROUNDS = {
  normal: 'coupon/normal',
  gray: 'coupon/gray',
  inactive: 'coupon/inactive',
} as const;

type FaceProps = {
  /**
   * Asks only for the two fields that the value depends on, so the face can be drawn without a
   * complete coupon.
   */
  data: Pick<UserCoupon, 'type' | 'display'>;
  bgType?: keyof typeof BACKGROUNDS;
};

/** The left part of a coupon, with its value. */
export function CouponFace({ data, bgType = 'normal' }: FaceProps) {
  // Without a value only the background is drawn. Sign and unit are optional and set in smaller
  // type around the figure.
  const value = couponValue(data);
  return (
    <View style={styles.leftContent}>
      <Picture name={BACKGROUNDS[bgType]} contentFit="fill" style={StyleSheet.absoluteFill} />
      {value ? (
        <>
          <Text numberOfLines={1} adjustsFontSizeToFit style={styles.strong}>
            {value.sign ? <Text style={styles.symbol}>{value.sign}</Text> : null}
            {value.figure}
            {value.unit ? <Text style={styles.symbol}>{value.unit}</Text> : null}
          </Text>
          {value.rule ? (
            <Text numberOfLines={2} style={styles.discountInfo}>
              {value.rule}
            </Text>
          ) : null}
        </>
      ) : null}
    </View>
  );
}

const NewCustomerTag = () => (
  <GradientView start="#FF9A3D" end="#FF6A1A" style={own.tag}>
    <Text style={own.tagText}>拉新</Text>
  </GradientView>
);

type ClaimProps = Counts & {
  isFromVendor: boolean;
  isValet: boolean;
  isBusy: boolean;
  onPress: () => unknown;
};

function ClaimAction({ remain, totalRemain, isFromVendor, isValet, isBusy, onPress }: ClaimProps) {
  // The fallback of -1 keeps an unknown count apart from a real 0: only a 0 says that all are
  // gone, while an unknown one draws nothing through the next line.
  if (Number(totalRemain ?? -1) === 0) return <Text style={styles.statusText}>已领完</Text>;
  // A supplier can thus still see that a coupon has run out, but gets no button.
  if (isFromVendor || !isAbove0(totalRemain)) return null;
  // With `remain` 0 and `totalRemain` 5 the button stays visible, switched off, and says that the
  // coupon was taken. An unknown `remain` switches it off too, but keeps the usual wording.
  const isTaken = Number(remain ?? -1) === 0;
  return (
    <ActionButton
      isPrimary
      isEnable={isAbove0(remain)}
      actionText={isTaken ? '已领取' : isValet ? '代客领券' : '立即领取'}
      styles={[own.button, isBusy && own.busy]}
      textStyle={own.buttonText}
      onPress={onPress}
    />
  );
}

/**
 * A status without an entry here leaves the corner of the card empty.
 */
const STATUS_TEXTS: Record<number, string | undefined> = {
  [CouponUsedStatus.USED]: '已使用',
  [CouponUsedStatus.INVALID]: '已失效',
  [CouponUsedStatus.EXPIRED]: '已过期',
  [CouponUsedStatus.CHIP_CARD]: '已核销',
};

function UseAction({ data, onLeave }: Pick<Props, 'data' | 'onLeave'>) {
  const { usedStatus, activity, customParams } = data;
  // A missing status is not taken for unused: it gives neither text nor button.
  if (usedStatus !== CouponUsedStatus.UNUSED) {
    const text = usedStatus === undefined ? undefined : STATUS_TEXTS[usedStatus];
    return text ? <Text style={styles.statusText}>{text}</Text> : null;
  }
  // An unused coupon whose time has not come gets a dead button, so its owner sees that it will be
  // of use later.
  if (!hasBegun(data))
    return (
      <ActionButton
        isEnable={false}
        actionText="暂无法使用"
        styles={own.button}
        textStyle={own.buttonText}
      />
    );
  return (
    <ActionButton
      isPrimary
      actionText="立即使用"
      styles={own.button}
      textStyle={own.buttonText}
      onPress={() => {
        onLeave?.();
        // `customParams` comes last and so wins over the three defaults where it names the same
        // keys.
        NavigationService.push('Search', {
          activityId: activity.id,
          activityDesc: activity.desc,
          makeupType: 'coupon',
          ...customParams,
        });
      }}
    />
  );
}

/**
 * Compares with the server's clock, so a wrong clock on the phone opens no coupon early. An
 * activity without a start counts as not begun.
 */
const hasBegun = ({ activity }: UserCoupon) =>
  Boolean(activity.startAt) && serverNow() >= Number(activity.startAt);

/**
 * Kept apart from the shared `styles` of coupon cards: these belong to this card's tags and
 * buttons alone.
 */
const own = createStyle({
  titleRow: { flexDirection: 'row', alignItems: 'flex-start', columnGap: 4 },
  left: { fontSize: 11, lineHeight: 18, color: '$primaryColor' },
  tag: { height: 16, marginTop: 1, paddingHorizontal: 4, borderRadius: 4 },
  tagText: { fontSize: 10, lineHeight: 16, color: '$white' },
  button: { minWidth: 55, height: 25, margin: 0 },
  busy: { opacity: 0.5 },
  // Narrow phones need the room for the dates.
  buttonText: { fontSize: 12, paddingHorizontal: 4 },
});
