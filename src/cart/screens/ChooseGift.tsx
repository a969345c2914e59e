/*
 * Shows the gifts that a cart promotion offers and sends the buyer's choice to the server. The
 * promotion and the cart's lines come from the shared common data, which must be filled before
 * this page opens; without a promotion a hint stands in for the list. Ticks live in the page's own
 * state as SKU ids and are sent only when the confirm button is pressed.
 */
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { toast } from '@/components/overlay/toast';
import { NothingThere } from '@/components/page/Empty';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { changeGift, getCommonParams } from '@/domain/buying/api';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { useCommonData } from '@/kernel/store';
import { useBusy } from '@/kernel/useBusy';
import { GiftLine } from '../components/GiftLine';
import type { GiftCommonData } from '../storeItems';

/** Lets the buyer choose the gifts that his cart has earned. */
export default function ChooseGift({ navigation }: ScreenProps<'ChooseGift'>) {
  const given = useCommonData(({ giftCommonData }) => giftCommonData);
  return (
    <SafePage bottomColor="#fff">
      <Header title="选择赠品" />
      {given?.promotion ? (
        <Gifts {...given} isInFront={() => navigation.isFocused()} />
      ) : (
        <NothingThere label="请从购物车领取赠品" />
      )}
    </SafePage>
  );
}

/**
 * A function, not a boolean, because confirm has to ask after its request has ended, when a value
 * from the last drawing could be out of date.
 */
type Props = GiftCommonData & { isInFront: () => boolean };

function Gifts({ promotion, cartLineIds, userId, customerAuthId, isInFront }: Props) {
  const { activityId, activityCode, giftLimitLineQuantities: limit = 1 } = promotion;
  const gifts = promotion.candidateGiftCartLines ?? [];
  // Starts from the gifts marked as checked, on the first render only: a later change of the
  // promotion leaves the ticks alone.
  const [chosen, setChosen] = useState(() =>
    gifts.filter(({ checked }) => checked).map(({ skuId }) => skuId),
  );
  const { isBusy, run } = useBusy();

  function tick(skuId: number, isTicked: boolean) {
    const isOneOfMany = isTicked && limit > 1;
    if (isOneOfMany && chosen.length >= limit) toast.info(`最多只能选择${limit}pcs赠品哦~`, 2);
    // Two quick taps may come before the first one is drawn.
    setChosen((last) => {
      if (!isTicked) return last.filter((other) => other !== skuId);
      // With a limit of 1 the list acts like radio buttons: if [11] is chosen, ticking 12 gives
      // [12] and no message.
      if (!isOneOfMany) return [skuId];
      // With a limit of 3, [11, 12] and a tick on 13 give [11, 12, 13]; a tick on 14 then returns
      // the same array, so nothing changes.
      return last.length < limit ? [...last, skuId] : last;
    });
  }

  const confirm = () =>
    run(async () => {
      // An empty choice is sent as well. A rejected request skips the pop below, so the page stays
      // open.
      await changeGift({
        ...(await getCommonParams()),
        ...(userId && { userId }),
        ...(customerAuthId && { customerAuthId }),
        promotionActivityId: activityId,
        promotionActivityCode: activityCode,
        selectedGiftSkuIdSet: chosen,
        cartLineIdSet: cartLineIds,
      });
      // The buyer may have left during the request; a pop would then close some other page.
      if (isInFront()) NavigationService.pop();
    });

  return (
    <View style={styles.fill}>
      <ScrollView contentContainerStyle={styles.list}>
        {gifts.map((gift) => (
          <GiftLine
            key={gift.cartLineId}
            type="select"
            data={gift}
            checked={chosen.includes(gift.skuId)}
            handleCheckboxChange={({ target }) => tick(gift.skuId, target.checked)}
            style={styles.gift}
          />
        ))}
      </ScrollView>
      <View style={styles.footer}>
        <Text style={styles.count}>{`已选择${chosen.length}/${limit}pcs`}</Text>
        <KitButton type="primary" onPress={confirm} style={styles.button}>
          确定
        </KitButton>
      </View>
      <LoadingOverlay loading={isBusy} />
    </View>
  );
}

const styles = createStyle({
  fill: { flex: 1 },
  list: { padding: 12, rowGap: 8 },
  gift: { borderRadius: 8 },
  footer: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
    backgroundColor: '$white',
  },
  count: { fontSize: 14, lineHeight: 20, color: '$ink' },
  button: { height: 36, paddingHorizontal: 32, borderRadius: 18 },
});
