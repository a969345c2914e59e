/*
 * Offers goods at an exchange price, of which at most one can be chosen, and a footer with the
 * next step. Everything is derived from the loaded activity: `exchangeStep` picks the footer, and
 * `chosenOf` combines the server's tick with the user's own choice. The footer leads to a search
 * for more goods, or confirms the choice with `changeGift` and leaves the page. In a proxy order
 * the customer from the route goes along with the loading, the search and the confirmation.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { RecordPage } from '@/components/page/RecordPage';
import { AutoHeightImage } from '@/components/picture/AutoSizeImage';
import { createStyle } from '@/components/theme';
import { usePosition } from '@/domain/area/position';
import { changeGift, getCommonParams } from '@/domain/buying/api';
import type { ExchangeActivity } from '@/domain/buying/types';
import { BottomBar, GreyButton, RedButton } from '@/domain/promotion/ActivityBar';
import { useExchange } from '@/domain/promotion/useExchange';
import { type Customer, readCustomer } from '@/domain/session/customer';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { useCommonData } from '@/kernel/store';
import { useBusy } from '@/kernel/useBusy';
import { useInFront } from '@/kernel/useInFront';
import { getMarketingActivity } from '../api';
import { ActivityStatusHeader } from '../components/ActivityStatusHeader';
import { DealBanner } from '../components/DealBanner';
import { ExchangeRow } from '../components/ExchangeRow';
import { FLOWING, useActivityTurn } from '../lib/activityState';
import { exchangeStep, makeUpDescription } from '../lib/exchangeBar';
import { stampOf } from '../lib/shortage';
import { exchangeTitle } from '../pictures';

/**
 * Titles by the route's `type`. Any other type, and the default of 0, falls back to the general
 * title.
 */
const TITLES: Record<number, string | undefined> = { 1: '特爆抢GO', 2: '新人换购' };
/**
 * Read from the route here and passed on to the search, so that the proxy order is still
 * recognised there.
 */
const IN_PROXY = 'proxyOrder';

/** An exchange purchase: goods at a special price, once enough others are in the cart. */
export default function PromotionActivityWithSku({
  route,
}: ScreenProps<'PromotionActivityWithSku'>) {
  const { id, type = 0, cartSourceType } = route.params;
  const user = useCommonData((data) => data.user);
  // Links of the cart name the customer's shop `customerAuthId`.
  const params = { ...route.params, authId: route.params.customerAuthId ?? route.params.authId };
  // Outside a proxy order this is undefined, and the requests below then carry no customer fields,
  // even if the route has some.
  const customer = cartSourceType === IN_PROXY ? readCustomer(params, user) : undefined;
  const activity = useExchange({ activityId: String(id), customer });
  useActivityTurn(activity);
  const { operatorId } = usePosition();
  // Undefined means that the user hasn't touched the choice, so the server's tick counts. An empty
  // object means that he has taken it away. If both were undefined, removing the tick would bring
  // the server's one back.
  const [choice, setChoice] = useState<{ skuId?: number }>();
  const { isBusy, run } = useBusy();
  const isInFront = useInFront();

  // Worked out from the shown activity each time, not stored. A choice therefore lapses by itself
  // when a reload shows that the deal is over or invalid, or that the goods now bear a stamp.
  const chosenOf = ({ markGiftSkuInfo, isValid, flowingStatus }: ExchangeActivity) => {
    if (!isValid || flowingStatus !== FLOWING.running) return undefined;
    const goods = markGiftSkuInfo ?? [];
    // With goods 11, 12 and 13, of which the server has ticked 11 and 13, an untouched choice
    // gives 13, the last one. After a tap on 12 it is 12. An empty choice looks for an undefined
    // id and finds none.
    const chosen = choice
      ? goods.find(({ skuId }) => skuId === choice.skuId)
      : goods.findLast(({ checked }) => checked);
    return chosen && !stampOf(chosen) ? chosen : undefined;
  };

  const makeUp = (shown: ExchangeActivity) =>
    run(async () => {
      // The search needs the deal's key, as it would find all goods without it.
      const theme = await getMarketingActivity({ id, customerAuthId: customer?.authId });
      // The user may have left while the key was loading. The search is then not opened over the
      // page where he is now.
      if (isInFront()) openMakeUpSearch(shown, theme?.marketingActivityKey, customer);
    });

  const confirm = (shown: ExchangeActivity) =>
    run(async () => {
      // Taken before the first wait, so the request carries what was chosen at the press, even if
      // the choice changes meanwhile.
      const chosen = chosenOf(shown);
      // Both lists come from the same goods, so the SKU and the cart line belong together. Without
      // a choice the call is still made, with two empty lists. If it fails, the lines below are
      // skipped and the page stays.
      await changeGift({
        ...(await getCommonParams()),
        promotionActivityId: shown.id,
        promotionActivityCode: shown.promotionActivityCode,
        selectedGiftSkuIdSet: chosen ? [chosen.skuId] : [],
        cartLineIdSet: chosen ? [chosen.cartLineId] : [],
        ...(customer && { userId: customer.buyerId, customerAuthId: customer.authId }),
      });
      if (!isInFront()) return;
      // A proxy order goes back to the page that opened this one. Otherwise the user is taken to
      // the cart.
      if (customer) NavigationService.pop();
      else NavigationService.navigate('TabCartV2');
    });

  // A row is marked by comparing objects, not ids. That works because `chosenOf` returns an
  // element of the very list that is being drawn, and it keeps the mark to one row. Taking a tick
  // away passes an empty choice, not undefined.
  return (
    <RecordPage
      record={activity}
      title={TITLES[type] ?? '换购活动'}
      absent="活动不存在"
      busy={isBusy}
      footer={(shown) => (
        <BottomBar>
          <Step activity={shown} onMakeUp={() => makeUp(shown)} onConfirm={() => confirm(shown)} />
        </BottomBar>
      )}
    >
      {(shown) => (
        <>
          <DealBanner source={shown.image} />
          <ActivityStatusHeader activity={shown} rule={shown.desc} onEnd={activity.reload} />
          <View style={styles.title}>
            <AutoHeightImage uri={exchangeTitle} margins={70} ratio={610 / 64} />
          </View>
          {shown.markGiftSkuInfo?.map((goods) => (
            <ExchangeRow
              key={goods.skuId}
              goods={goods}
              operatorId={operatorId}
              customer={customer}
              isChosen={goods === chosenOf(shown)}
              isOpen={Boolean(shown.isValid) && shown.flowingStatus === FLOWING.running}
              onChoose={(isChosen) => setChoice(isChosen ? { skuId: goods.skuId } : {})}
            />
          ))}
        </>
      )}
    </RecordPage>
  );
}

/**
 * Hands the deal over to the search. With a customer, his fields are spread in and his `authId` is
 * repeated as `customerId`; without one, neither these nor the proxy mark are set.
 */
function openMakeUpSearch(
  activity: ExchangeActivity,
  marketingActivityKey: string | null | undefined,
  customer: Customer | undefined,
) {
  NavigationService.push('Search', {
    makeupType: 'makeup',
    marketingActivityKey: marketingActivityKey ?? '',
    promotionActivityId: activity.id,
    isFromPromotionActivit: true,
    activityType: activity.activityType,
    activityDesc: makeUpDescription(activity),
    ...(customer && { ...customer, customerId: customer.authId, cartSourceType: IN_PROXY }),
  });
}

type StepProps = {
  activity: ExchangeActivity;
  /**
   * Used in two steps: as the main action while goods are missing, and as the smaller button
   * beside the confirmation.
   */
  onMakeUp: () => unknown;
  onConfirm: () => unknown;
};

/** The button for the next step: more goods for the cart, or the choice of the exchange's goods. */
function Step({ activity, onMakeUp, onConfirm }: StepProps) {
  const step = exchangeStep(activity);
  // The grey button gets no handler, so a closed deal leaves nothing to press.
  if (step.kind === 'closed') return <GreyButton text={step.text} />;
  if (step.kind === 'makeUp') return <RedButton text={step.text} onPress={onMakeUp} />;
  // What remains is the step in which the choice can be confirmed. The way to more goods stays
  // open beside it.
  return (
    <>
      <Pressable
        accessibilityRole="button"
        onPress={onMakeUp}
        style={({ pressed }) => [styles.more, pressed && styles.pressed]}
      >
        <Icon type="goodsIcon-in-exchange" size={20} color="#4E5969" />
        <Text style={styles.moreText}>主购商品</Text>
      </Pressable>
      <RedButton text="确定" onPress={onConfirm} />
    </>
  );
}

const styles = createStyle({
  title: { alignItems: 'center', marginVertical: 12 },
  more: { width: 72, alignItems: 'center', justifyContent: 'center', rowGap: 2 },
  moreText: { fontSize: 11, lineHeight: 14, color: '$inkSoft' },
  pressed: { opacity: 0.6 },
});
