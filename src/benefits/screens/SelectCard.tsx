/*
 * Lets the user pick the gift card that pays for an order which another page has put in the store.
 * The outer component checks that the order is there and passes it on; the inner one keeps the
 * choice. Each tick asks the server to work out the order again with that card, and the answer
 * goes back to the store, from where it returns as new props. The button at the bottom hands the
 * chosen cards over and leaves the page.
 */
import { useState } from 'react';
import { FlatList, View } from 'react-native';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { leave } from '@/components/page/leave';
import { SafePage } from '@/components/page/SafePage';
import { createStyle, themes } from '@/components/theme';
import {
  type CardCommonData,
  getOrderRenderData,
  type OrderCard,
  type OrderRenderParams,
} from '@/domain/checkout/api';
import { type CardParam, choosePreOrder } from '@/domain/checkout/handOver';
import { BottomBar, RedButton } from '@/domain/promotion/ActivityBar';
import { BENEFIT_TYPE, OPERATION_PROMOTION_TYPE } from '@/domain/promotion/promotionCodes';
import { replaceToBusinessHome } from '@/kernel/homes';
import { useOnShow } from '@/kernel/page';
import type { ScreenProps } from '@/kernel/routes';
import { store, useCommonData } from '@/kernel/store';
import { useBusy } from '@/kernel/useBusy';
import { CardItem } from '../components/CardItem';
import { NoCards } from '../components/NoCards';

type Props = ScreenProps<'SelectCard'>;

/** Chooses the gift card for an order. The order confirmation hands the order over in the store. */
export default function SelectCard({ route, navigation }: Props) {
  // Subscribed to the store, so the order that handleCheck puts there comes back through this line
  // and renders the lists anew.
  const handedOver = useCommonData(({ cardCommonData }) => cardCommonData);
  const { selectedCards } = route.params;
  const { preOrderData, renderParams } = handedOver ?? {};
  // An empty selectedCards passes, since an array is truthy: an order without a card yet is fine.
  // The test for orderLineList also narrows the type of renderParams.
  const isThere = selectedCards && preOrderData && renderParams && 'orderLineList' in renderParams;
  // After a link or a reload there is no order.
  useOnShow(() => {
    // Runs when the page is shown, since navigating must not happen while rendering.
    if (!isThere) replaceToBusinessHome();
  });
  // Renders nothing while the user is being sent home, and spares the inner component from
  // handling a missing order.
  if (!isThere) return null;
  return (
    <Choice
      first={selectedCards}
      order={preOrderData}
      params={renderParams}
      onDone={() => leave(navigation)}
    />
  );
}

type ChoiceProps = {
  /**
   * The cards chosen when the page opens. The state takes it as its initial value, so a later
   * change of this prop has no effect.
   */
  first: CardParam[];
  order: NonNullable<CardCommonData['preOrderData']>;
  /** The order as it was last worked out. */
  params: OrderRenderParams;
  /**
   * Called after the choice has been handed over.
   */
  onDone: () => unknown;
};

/**
 * Index 0 shows the available cards, which can be ticked; index 1 shows the unavailable ones
 * without a tick box.
 */
const TABS = [{ title: '可使用' }, { title: '不可使用' }] as const;

function Choice({ first, order, params, onDone }: ChoiceProps) {
  const [chosen, setChosen] = useState(first);
  const { isBusy, run } = useBusy();

  /** Reckons the order with this card. Only one card can pay: a new one replaces the former. */
  const handleCheck = (card: OrderCard) => (isWanted: boolean) =>
    run(async () => {
      // With A chosen, ticking B gives just B, and unticking B then gives an empty list, which
      // works the order out without a card.
      const cards = isWanted
        ? [toParam(card)]
        : chosen.filter(({ benefitId }) => benefitId !== card.benefitId);
      // The points in use must be sent again with the new card, because the list of benefits is
      // replaced as a whole. Benefits of other types, the former card among them, are left out
      // here.
      const points = params.benefitParams.filter(
        ({ benefitType }) => benefitType === BENEFIT_TYPE.point,
      );
      // The new benefitParams and extraParam stand after the spread, so they replace those of the
      // params, while the rest of the order is sent as it was.
      const preOrderData = await getOrderRenderData({
        ...params,
        benefitParams: [...cards, ...points],
        extraParam: { ...params.extraParam, currentPromotionType: OPERATION_PROMOTION_TYPE.card },
      });
      // Without an answer both the order in the store and the choice stay as they were.
      if (!preOrderData) return;
      // The params go back unchanged, without the new card; the choice itself lives in the state
      // until it is confirmed.
      store.set('cardCommonData', { renderParams: params, preOrderData });
      // Set after the order has been worked out, so a request that fails leaves the former card
      // chosen.
      setChosen(cards);
    });

  const confirm = () =>
    run(async () => {
      // The choice has to be handed over before the page is left. It may be empty, which means
      // that no card pays.
      choosePreOrder({ selectedCards: chosen });
      onDone();
    });

  // Without benefitInfo both lists are undefined, and each tab shows its empty notice.
  const { availableList, unavailableList } = order.benefitInfo ?? {};
  return (
    <SafePage bottomColor={themes.$white}>
      <Header title="选择礼品卡" />
      <View style={styles.fill}>
        <UnderlineTabs tabs={TABS} animated={false}>
          {(_, index) => (
            <FlatList
              key={index}
              data={index ? unavailableList : availableList}
              keyExtractor={({ benefitId }) => String(benefitId)}
              contentContainerStyle={styles.list}
              ListEmptyComponent={<NoCards />}
              renderItem={({ item }) => (
                <CardItem
                  item={{ ...item, ...item.benefitUsageInfo }}
                  type={index ? 'invalid' : 'valid'}
                  hasCheck={!index}
                  handleCheck={handleCheck(item)}
                  wrapStyle={styles.card}
                />
              )}
            />
          )}
        </UnderlineTabs>
        <LoadingOverlay loading={isBusy} />
      </View>
      <BottomBar>
        <RedButton text="确定" onPress={confirm} />
      </BottomBar>
    </SafePage>
  );
}

/**
 * Cuts a card from the order's lists down to the form that requests and selectedCards use. The
 * shop and the activity come from the card's activity, the benefitId from the card itself.
 */
const toParam = ({ activity, benefitId }: OrderCard): CardParam => ({
  activityId: activity.id,
  benefitId,
  shopId: activity.shopId,
  benefitType: BENEFIT_TYPE.card,
});

const styles = createStyle({
  fill: { flex: 1 },
  list: { flexGrow: 1, paddingBottom: 12 },
  card: { marginTop: 12, marginHorizontal: 12 },
});
