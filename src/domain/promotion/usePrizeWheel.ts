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

/** Where the wheel rests with a slot at the top; a draw without a result ends at the first. */
export const restAngle = (slot: number) => 1080 - (Math.max(0, slot) * 360) / SLOTS;

type Options = {
  data: LuckyDrawInfo;
  /** Loads the wheel anew; resolves when it is there, or could not be had. */
  refresh: () => Promise<unknown>;
  /** Called when it was closed, and nothing is left to show. */
  onClosed: () => unknown;
};

/**
 * Draws, and turns the wheel until the platform has said what is won. Who closes it meanwhile sees his
 * prize all the same.
 */
export function usePrizeWheel({ data, refresh, onClosed }: Options) {
  const [angle] = useState(() => new Animated.Value(0));
  const [drawnPrize, setWon] = useState<PrizeItem>();
  // What stood on the wheel when the draw began stays there until the next one.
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

  // Nobody is brought back to read that he has won nothing.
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
      // The next draw is that of another order, and waits for the new record; the prize doesn't.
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
    /** Out of sight until the prize is there. */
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
  /** Its draw is gone, and what it has won is known to the platform alone. */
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
