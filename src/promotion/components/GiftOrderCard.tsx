/*
 * Shows one order of gift sets and leads on to its next steps. A tap on the card opens the
 * details, and the foot offers the claim record when isSend is set and giving when canGive allows
 * it. Navigation happens here, while giving and the list of goods are left to the parent through
 * onGive and onShowParts.
 */
import { Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { createStyle } from '@/components/theme';
import { formatPrice } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import type { GiftOrder } from '../giftApi';
import { canGive } from '../lib/useGiving';
import { GiftCard } from './GiftCard';

type Props = { gift: GiftOrder; onShowParts: (itemId: number) => void; onGive: () => void };

/** An order of gift sets, with the button for the next step. */
export function GiftOrderCard({ gift, onShowParts, onGive }: Props) {
  const { orderId, skuInfo, quantity, paidFee, defaultPrice, isSend } = gift;
  // The condition for giving is kept in canGive; change it there rather than adding tests to the
  // button.
  const isGivable = canGive(gift);
  // The SKU or its item may be missing. Then there is no id to look up, and asking for the goods
  // does nothing.
  const itemId = skuInfo?.item?.id;
  // Returns a handler instead of navigating at once: open('GiftRecord') during rendering only
  // builds the function, and the tap runs it. Navigating directly here would leave the screen on
  // the first render.
  const open = (route: 'GiftDetails' | 'GiftRecord') => () =>
    NavigationService.navigate(route, { giftOrderId: orderId });
  // The two buttons are independent, so an order that has isSend set and can still be given shows
  // both; when neither applies, the foot is null and no empty row is drawn. A missing fee is
  // formatted as 0, and a missing quantity reads X1.
  return (
    <GiftCard
      name={skuInfo?.skuName}
      picture={skuInfo?.image}
      parts={gift.comboSubItemInfos}
      onShowParts={() => itemId && onShowParts(itemId)}
      onPress={open('GiftDetails')}
      head={<Text style={styles.number}>{`订单号：${orderId}`}</Text>}
      foot={
        isSend || isGivable ? (
          <View style={styles.buttons}>
            {isSend ? (
              <KitButton
                size="small"
                type="ghost"
                style={styles.button}
                onPress={open('GiftRecord')}
              >
                领取记录
              </KitButton>
            ) : null}
            {isGivable ? (
              <KitButton size="small" type="primary" style={styles.button} onPress={onGive}>
                赠送
              </KitButton>
            ) : null}
          </View>
        ) : null
      }
    >
      <View style={styles.line}>
        <Text style={styles.price}>{`¥${formatPrice(paidFee ?? 0)}`}</Text>
        <Text style={styles.count}>{`X${quantity ?? 1}`}</Text>
      </View>
      <Text style={styles.label}>
        原价 <Text style={styles.normal}>{`¥${formatPrice(defaultPrice ?? 0)}`}</Text>
      </Text>
    </GiftCard>
  );
}

const styles = createStyle({
  number: { fontSize: 13, lineHeight: 18, color: '$inkSoft' },
  line: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
  price: { fontSize: 18, fontWeight: '600', color: '$price_color' },
  count: { fontSize: 13, color: '$inkSoft' },
  label: { fontSize: 12, color: '$inkFaint' },
  normal: { textDecorationLine: 'line-through' },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', columnGap: 8 },
  button: { minWidth: 80, height: 32, borderRadius: 16 },
});
