/*
 * Shows the wheel with its draw button, the time left and the rules, and after a draw the prize in
 * its place. The course of a draw lives in `usePrizeWheel`: it supplies the items, the angle, the
 * prize and the flags, and the components here just draw them. Data flows down from the parent's
 * record; `draw` and `close` go back up into the hook, which asks the parent to reload or to hide
 * the popup. The rules open as a second popup above the first.
 */
import { useState } from 'react';
import { Animated, Pressable, Text, View } from 'react-native';
import { ActivityRulesModal } from '@/components/overlay/ActivityRulesModal';
import { Popup } from '@/components/overlay/Popup';
import { GradientView } from '@/components/page/GradientView';
import { CachedImage } from '@/components/picture/CachedImage';
import { Picture } from '@/components/picture/Picture';
import { CountDown, type TimeParts } from '@/components/text/CountDown';
import { createStyle } from '@/components/theme';
import { getActivyImage } from '@/domain/goods/api';
import { formatPrice, Unit } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import { useRecord } from '@/kernel/useRecord';
import { type LuckyDrawInfo, type PrizeItem, PrizeType } from './luckyDraw';
import { PrizeCouponRow } from './PrizeCouponRow';
import { PrizeFrame } from './PrizeFrame';
import {
  comfortPicture,
  turntableButton,
  turntableCenter,
  turntableGround,
  turntableWheel,
} from './pictures';
import { SLOTS, usePrizeWheel } from './usePrizeWheel';

type Props = {
  data: LuckyDrawInfo;
  /** Called with false when the wheel is to be hidden. */
  setLuckDraw: (isShown: boolean) => void;
  /** Makes the parent load `data` again; the wheel stays visible meanwhile. */
  setShowPrizeDialog: (isAsked: true) => Promise<unknown>;
};

const RULES = 11;
/**
 * Width and height of the wheel. The slots are placed from its centre, so the styles and `Slot`
 * have to use the same value.
 */
const SIZE = 230;
const SLOT = 40;

/** The prize wheel over the page: orders that were big enough have earned its draws. */
export default function LuckyDrawPopup({ data, setLuckDraw, setShowPrizeDialog }: Props) {
  // Loaded apart from the wheel, which does not wait for it: until the settings are there, the
  // rules simply have no content.
  const { value: settings } = useRecord(() => getActivyImage({ type: RULES }), []);
  const [showsRules, setShowsRules] = useState(false);
  // The hook reaches the parent through these two callbacks alone. `onClosed` may come well after
  // the user has closed the wheel, if a draw is still on its way.
  const wheel = usePrizeWheel({
    data,
    refresh: () => setShowPrizeDialog(true),
    onClosed: () => setLuckDraw(false),
  });
  const { won } = wheel;

  const leaveRules = () => setShowsRules(false);
  // Hidden is not unmounted: the hook goes on waiting for a running draw and can bring the popup
  // back with a prize. The return has to stay below all hooks, since React needs them in the same
  // order on each render.
  if (wheel.isHidden) return null;
  return (
    <Popup accessibilityLabel="抽奖" onClose={wheel.close}>
      {won ? (
        <Prize item={won} onDone={wheel.close} />
      ) : (
        <View style={styles.panel}>
          <CachedImage source={turntableGround} resizeMode="stretch" style={styles.ground} />
          <Pressable
            accessibilityRole="button"
            hitSlop={5}
            onPress={() => setShowsRules(true)}
            style={styles.rulesTab}
          >
            <GradientView start="#FFB524" end="#FF8A1E" style={styles.rulesGround}>
              <Text style={styles.rulesTabText}>规则</Text>
            </GradientView>
          </Pressable>
          <Wheel items={wheel.items} angle={wheel.angle} />
          <DrawButton data={data} isBusy={wheel.isBusy} onPress={wheel.draw} />
          <TimeLeft data={data} />
          <Text style={styles.condition}>
            下单实付¥{formatPrice(data.minPayAmount ?? 0)}可参与抽奖
          </Text>
        </View>
      )}
      {showsRules ? (
        <Popup ring="none" onClose={leaveRules}>
          <ActivityRulesModal content={settings?.rule} height={500} onConfirmPress={leaveRules} />
        </Popup>
      ) : null}
    </Popup>
  );
}

type WheelProps = { items: PrizeItem[]; angle: Animated.Value };

/**
 * Picture and slots lie in one rotating view, so the prizes keep their places on the wheel. The
 * centre piece is outside of it and stands still.
 */
function Wheel({ items, angle }: WheelProps) {
  // Angles beyond 360 continue in the same proportion, as `interpolate` extends its range by
  // default: 1080 becomes three full turns instead of stopping after the first.
  const rotate = angle.interpolate({ inputRange: [0, 360], outputRange: ['0deg', '360deg'] });
  return (
    <View style={styles.wheelPlace}>
      <Animated.View style={[styles.wheel, { transform: [{ rotate }] }]}>
        <CachedImage source={turntableWheel} style={styles.wheel} />
        {items.map((item, at) => (
          <Slot key={item.id} item={item} at={at} />
        ))}
      </Animated.View>
      <CachedImage source={turntableCenter} resizeMode="stretch" style={styles.center} />
    </View>
  );
}

/** A prize at its place on the wheel, with its top outwards. */
function Slot({ item, at }: { item: PrizeItem; at: number }) {
  // An angle of -90 points to the top, because y grows downwards on the screen. Slot 0 gets -88.5,
  // and each further slot adds its share of the circle and a quarter of a degree.
  const degrees = (360 * at) / SLOTS - 88.5 + at / 4;
  const angle = (degrees * Math.PI) / 180;
  // The centre of a slot is 65 away from that of the wheel, and half a slot is taken off because
  // `left` and `top` name the corner. For slot 0 this gives about 96.7 and 30.0, with a turn of
  // 1.5 degrees.
  const place = {
    left: SIZE / 2 + 65 * Math.cos(angle) - SLOT / 2,
    top: SIZE / 2 + 65 * Math.sin(angle) - SLOT / 2,
    transform: [{ rotate: `${degrees + 90}deg` }],
  };
  // Goods bring their own picture. The other types have one by type, and a type without an entry
  // in `SLOT_PICTURES` gets `prize/other`.
  if (item.type === PrizeType.goods)
    return (
      <CachedImage source={item.prize?.image} resizeMode="contain" style={[styles.slot, place]} />
    );
  return (
    <View style={[styles.slot, place]}>
      <Picture name={SLOT_PICTURES[item.type] ?? 'prize/other'} style={styles.slotPicture} />
    </View>
  );
}

const SLOT_PICTURES = { 1: 'prize/thank', 2: 'prize/turntable_coupon' } as const;

type DrawButtonProps = { data: LuckyDrawInfo; isBusy: boolean; onPress: () => unknown };

/**
 * Looks faded while a draw runs or none are left, but is not disabled: the press still reaches
 * `draw`, which can then tell the user that the draws are used up. The small badge about today
 * appears only if the record has a daily limit other than 0.
 */
function DrawButton({ data, isBusy, onPress }: DrawButtonProps) {
  const { totalLuckyDrawsNum = 0, todayLuckyDrawsNum = 0, perDayTimes } = data;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [
        styles.draw,
        (isBusy || !(totalLuckyDrawsNum > 0)) && styles.used,
        pressed && styles.pressed,
      ]}
    >
      <CachedImage source={turntableButton} resizeMode="stretch" style={styles.ground} />
      <Text style={styles.drawText}>立即抽奖({totalLuckyDrawsNum})</Text>
      {perDayTimes ? (
        <View style={styles.today}>
          <Text style={styles.todayText}>
            今日获得{todayLuckyDrawsNum}/{perDayTimes}
          </Text>
        </View>
      ) : null}
    </Pressable>
  );
}

/**
 * Days appear only when there are some, and without a leading zero: the parts 02, 03, 04, 05 give
 * 2天03:04:05, and with 00 days just 03:04:05.
 */
const clockOf = ({ d, h, m, s }: TimeParts) =>
  `${Number(d) > 0 ? `${Number(d)}天` : ''}${h}:${m}:${s}`;

/**
 * The time left is the difference of two times from the record, so a wrong clock on the device
 * does not change where the countdown starts. After the end a fixed line with zeros replaces it.
 */
function TimeLeft({ data: { expireAt = 0, currentTime = 0 } }: { data: LuckyDrawInfo }) {
  const [hasEnded, setEnded] = useState(false);
  return (
    <View style={styles.timeRow}>
      {hasEnded ? (
        <Text style={styles.time}>距活动结束 00:00:00</Text>
      ) : (
        <CountDown restTime={expireAt - currentTime} onEnd={() => setEnded(true)}>
          {(parts) => <Text style={styles.time}>距活动结束 {clockOf(parts)}</Text>}
        </CountDown>
      )}
    </View>
  );
}

/**
 * Chooses the frame by the type of the prize, which also decides what `item.prize` holds: a list
 * for coupons, a single object for goods.
 */
function Prize({ item, onDone }: { item: PrizeItem; onDone: () => void }) {
  switch (item.type) {
    // The main button leads to the user's coupons instead of calling `onDone`. Each row can also
    // open the search for the goods of its own coupon. Without a list the frame has no rows.
    case PrizeType.coupons:
      return (
        <PrizeFrame
          title={`恭喜获得${item.name ?? ''}`}
          button="查看我的优惠券"
          notes={['已发放的优惠券可在【个人中心>优惠券】中查看']}
          onPress={() => NavigationService.navigate('MyCoupon')}
        >
          {(item.prize ?? []).map(({ id, name, display, startAt, expireAt }) => (
            <PrizeCouponRow
              key={id}
              name={name}
              display={display}
              validity={`${startAt ?? ''}-${expireAt ?? ''}`}
              onUse={() =>
                NavigationService.push('Search', { activityId: id, makeupType: 'coupon' })
              }
            />
          ))}
        </PrizeFrame>
      );
    case PrizeType.goods: {
      // Missing details fall back to empty texts and a quantity of 1. The full-width commas are
      // taken out of `attrs` below, so 红色，大号 is shown as 红色大号.
      const { image, name = '', attrs = '', quantity = 1, unit } = item.prize ?? {};
      return (
        <PrizeFrame
          title={`恭喜获得${item.name ?? ''}`}
          button="开心收下"
          notes={['奖品将跟随待发货订单一起发出', '请勿取消订单，否则将无法发放奖品']}
          onPress={onDone}
        >
          <View style={styles.prize}>
            <CachedImage source={image} resizeMode="contain" style={styles.goods} />
            <Text style={styles.goodsName}>
              {name} {attrs.split('，').join('')}
            </Text>
            <Text style={styles.quantity}>
              中奖数量{quantity}
              {Unit(unit)}
            </Text>
          </View>
        </PrizeFrame>
      );
    }
    // Takes in the type for no prize and any type not handled above, so an unknown one ends in the
    // words of comfort and not in an empty popup.
    default:
      return (
        <PrizeFrame title="" button="我知道了" onPress={onDone}>
          <View style={styles.prize}>
            <CachedImage source={comfortPicture} resizeMode="contain" style={styles.comfort} />
            <Text style={styles.again}>再接再厉</Text>
            <Text style={styles.goodsName}>下次一定好运连连</Text>
          </View>
        </PrizeFrame>
      );
  }
}

/**
 * `ground` stretches a picture over its whole parent and serves both the panel and the draw
 * button. `wheel` likewise fits the rotating view and the picture in it, which keeps the two on
 * the same centre.
 */
const styles = createStyle({
  panel: { width: 310, height: 410, alignItems: 'center' },
  ground: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
  rulesTab: { position: 'absolute', top: 12, right: 0 },
  rulesGround: {
    width: 50,
    height: 20,
    borderTopLeftRadius: 10,
    borderBottomLeftRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  rulesTabText: { fontSize: 12, color: '$white' },
  wheelPlace: {
    width: SIZE,
    height: SIZE,
    marginTop: 70,
    alignItems: 'center',
    justifyContent: 'center',
  },
  wheel: { position: 'absolute', top: 0, left: 0, width: SIZE, height: SIZE },
  center: { width: 50, height: 65, marginTop: -15 },
  slot: { position: 'absolute', width: SLOT, height: SLOT, borderRadius: 8 },
  slotPicture: { width: SLOT, height: SLOT },
  draw: {
    width: 260,
    height: 44,
    marginTop: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  used: { opacity: 0.5 },
  drawText: { fontSize: 18, fontWeight: 'bold', color: '#8A2A0C' },
  today: {
    position: 'absolute',
    top: -8,
    right: 0,
    height: 16,
    paddingHorizontal: 6,
    borderRadius: 8,
    justifyContent: 'center',
    backgroundColor: '$white',
  },
  todayText: { fontSize: 10, lineHeight: 14, color: '$primaryColor' },
  timeRow: { height: 20, marginTop: 4, justifyContent: 'center' },
  time: { fontSize: 12, fontVariant: ['tabular-nums'], color: '$white' },
  condition: { fontSize: 11, lineHeight: 16, color: '#FFE3B0' },
  pressed: { opacity: 0.7 },
  prize: { flex: 1, paddingHorizontal: 24, alignItems: 'center', rowGap: 8 },
  goods: { width: 115, height: 115, borderRadius: 10, backgroundColor: '$white' },
  goodsName: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: '#5C3A2A' },
  quantity: { fontSize: 15, fontWeight: 'bold', color: '$primaryColor' },
  comfort: { width: 132, height: 90 },
  again: { fontSize: 20, fontWeight: 'bold', color: '#5C3A2A' },
});
