import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { toast } from '@/components/overlay/toast';
import { doOnce } from '@/kernel/sending';
import { store } from '@/kernel/store';
import { useBusy } from '@/kernel/useBusy';
import {
  getShowPrizeModal,
  type LuckyDrawInfo,
  luckDraw,
  type PrizeItem,
  PrizeType,
} from './luckyDraw';

export const SLOTS = 7;
const TURN_MS = 200;
const STOP_MS = 500;

/** The angle with a slot at the top; without a result (−1) the wheel stops at the first one. */
export const restAngle = (slot: number) => 1080 - (Math.max(0, slot) * 360) / SLOTS;

type Options = {
  data: LuckyDrawInfo;
  /** Loads `data` again; resolves after a failure, too. */
  refresh: () => Promise<unknown>;
  /** Called once the wheel is closed and no prize is left to show. */
  onClosed: () => unknown;
};

/**
 * Draws, and turns the wheel until the platform has said what is won. A user who closes the wheel
 * meanwhile still sees his prize.
 */
export function usePrizeWheel({ data, refresh, onClosed }: Options) {
  const [angle] = useState(() => new Animated.Value(0));
  const [drawnPrize, setWon] = useState<PrizeItem>();
  // The prizes on the wheel when the last draw began: they stay until the next draw.
  const [drawn, setDrawn] = useState<PrizeItem[]>();
  const [isTurning, setTurning] = useState(false);
  const [isClosed, setClosed] = useState(false);
  const { isBusy, run } = useBusy();
  const isLeft = useRef(false);
  useEffect(() => {
    isLeft.current = false;
    return () => {
      isLeft.current = true;
      angle.stopAnimation();
    };
  }, [angle]);

  // A closed wheel doesn't open again to say that nothing was won.
  const won = isClosed && drawnPrize?.type === PrizeType.nothing ? undefined : drawnPrize;
  const isDone = isClosed && !isTurning && !won;
  const close = useEffectEvent(onClosed);
  useEffect(() => {
    if (isDone) close();
  }, [isDone]);

  const draw = () =>
    run(async () => {
      if (!((data.totalLuckyDrawsNum ?? 0) > 0)) {
        toast.info('抽奖次数已用完', 1);
        return;
      }
      const items = data.prizeItems ?? [];
      setDrawn(items);
      setTurning(true);
      spin(angle);
      const slot = await ask(data, items);
      const prize = items[slot];
      // The next draw belongs to another order, and has to wait for the new data; the prize need not.
      const renewed = isLeft.current ? undefined : refresh();
      await stop(angle, slot);
      if (isLeft.current && prize && prize.type !== PrizeType.nothing)
        toast.info(`恭喜获得${prize.name ?? ''}`, 3);
      setWon(prize);
      setTurning(false);
      await renewed;
    });

  return {
    angle,
    items: drawn ?? data.prizeItems ?? [],
    won,
    /** The user has closed the wheel, and there is no prize to show yet. */
    isHidden: isClosed && !won,
    isBusy,
    draw,
    close: () => (won ? setWon(undefined) : setClosed(true)),
  };
}

/** The slot that is won, or -1. */
async function ask(
  { id, orderIds, totalLuckyDrawsNum: draws = 0 }: LuckyDrawInfo,
  items: PrizeItem[],
): Promise<number> {
  const authId = store.get('authUser')?.shopId;
  const [orderId] = orderIds ?? [];
  /** Whether the order's draw was used, though its answer was lost: the prize remains unknown. */
  const isDrawn = async () => {
    const left = await getShowPrizeModal(authId, 0);
    if (orderId !== undefined && left?.orderIds)
      return left.orderIds.every((each) => each !== orderId);
    return (left?.totalLuckyDrawsNum ?? draws) < draws;
  };
  // The request client tells a failure.
  const answer = await doOnce(luckDraw({ authId, orderId, activityId: id }), isDrawn).catch(
    () => null,
  );
  if (answer === true) toast.info('本次抽奖已完成，抽中的优惠券可在“我的优惠券”中查看', 3);
  if (answer === true || !answer?.success) return -1;
  return items.findIndex((item) => String(item.id) === String(answer.result));
}

function spin(angle: Animated.Value) {
  angle.setValue(0);
  Animated.loop(
    Animated.timing(angle, {
      toValue: 360,
      duration: TURN_MS,
      easing: Easing.linear,
      useNativeDriver: true,
      isInteraction: false,
    }),
  ).start();
}

const stop = (angle: Animated.Value, slot: number) =>
  new Promise<void>((resolve) => {
    angle.stopAnimation(() => {
      Animated.timing(angle, {
        toValue: restAngle(slot),
        duration: STOP_MS,
        easing: Easing.linear,
        useNativeDriver: true,
        isInteraction: false,
      }).start(() => resolve());
    });
  });
