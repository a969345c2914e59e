/*
 * Serves two people with one page: the one who sends an unpaid order, marked by isReadyShare, gets
 * a button for sharing or copying the link, and the one who receives it gets the remaining time
 * and a pay button. useBehalfOrder supplies the order, whose status decides about the banner, the
 * action and the question for the result. usePayOnBehalf starts the payment and says when to ask
 * how it went; the answer then leads back to confirm of useBehalfOrder.
 */
import { Text, View } from 'react-native';
import { toast } from '@/components/overlay/toast';
import { AvatarImage } from '@/components/picture/AvatarImage';
import { Picture } from '@/components/picture/Picture';
import { CountDown } from '@/components/text/CountDown';
import { createStyle } from '@/components/theme';
import { copyText } from '@/device/clipboard';
import { SURPRISE } from '@/domain/order/orderRecord';
import type { FriendPayOrder } from '@/domain/payment/api';
import { PayChannelName } from '@/domain/payment/channels';
import { payStateOf } from '@/domain/payment/friendPay';
import { canShare, useShareModal } from '@/domain/promotion/useShareModal';
import { useWho } from '@/domain/session/who';
import { endOf, formatPrice } from '@/kernel/format';
import { AppLogo } from '@/kernel/pictureUrls';
import type { ScreenProps } from '@/kernel/routes';
import { settings } from '@/kernel/settings';
import { BehalfPage } from '../components/BehalfPage';
import { PayButton } from '../components/PayButton';
import { ResultQuestion } from '../components/ResultQuestion';
import { StateButton } from '../components/StateButton';
import { useBehalfOrder } from '../lib/useBehalfOrder';
import { usePayOnBehalf } from '../lib/usePayOnBehalf';

/** An order that the buyer or his salesman sends to somebody else, who pays it on this page. */
export default function FriendPay({ navigation, route }: ScreenProps<'FriendPay'>) {
  // isReadyShare chooses between sending and paying. isFromOrdertrace is independent of it: it
  // changes the wording to that of a shop's customer who still has to pay.
  const { purchaseOrderId, isReadyShare, isFromOrdertrace, storeName = '' } = route.params;
  const { order, confirm, isConfirming } = useBehalfOrder(purchaseOrderId);
  // buyerId is undefined until the order has loaded, and is handed in anew with each render.
  const { pay, isBusy, isAsking, endAsking } = usePayOnBehalf({
    purchaseOrderId,
    buyerId: order.value?.buyerId,
    wasPaying: route.params.isPaying,
    setParams: navigation.setParams,
    wait: 1500,
  });
  const isSalesman = useWho().role === 'salesman';
  // The share button, the remaining time and the question all hang on this one value, so they
  // vanish together as soon as a reloaded order is no longer unpaid.
  const isUnpaid = payStateOf(order.value?.status) === 'unpaid';

  // The bare address is what copyLink copies; only the shared link carries the query as well.
  const page = `${settings.buyerUrl}/pay/friendPay/${purchaseOrderId}`;
  // Encoding keeps a shop name from breaking the query: A&B becomes A%26B instead of starting a
  // new parameter. Without isFromOrdertrace the value is left empty, as the template would
  // otherwise write the word undefined.
  const query = `isFromOrdertrace=${isFromOrdertrace ?? ''}&storeName=${encodeURIComponent(storeName)}`;
  // Called on every render, so title and amount follow the order; before it has loaded, the amount
  // in the title is 0.
  const { openShareModal } = useShareModal({
    title: isFromOrdertrace
      ? `${storeName}待付金额${formatPrice(order.value?.paidAmount ?? 0)}元`
      : '小禾集代付',
    url: `${page}?${query}`,
    image: `${AppLogo}?x-oss-process=image/resize,w_80,h_80`,
    content: isFromOrdertrace
      ? '您在小禾集还有待付款订单，请及时支付…'
      : '帮我付下这笔订单，谢谢啦~',
  });
  // Stands in for the share dialog where canShare is false. The second handler catches only a
  // failure of the copying itself.
  const copyLink = () =>
    copyText(page).then(
      () => toast.info('分享链接已复制到剪切板'),
      () => toast.fail('复制失败'),
    );

  // The label tells paid from unpaid only for isFromOrdertrace; for a friend's payment it stays
  // the same in both states.
  const labelOf = ({ status }: FriendPayOrder) => {
    if (!isFromOrdertrace) return '代付金额';
    return payStateOf(status) === 'paid' ? '已支付' : '待付金额';
  };

  // Sharing needs both an unpaid order and isReadyShare; in all other cases PayButton is shown and
  // gets the status, even for the sender. When the time runs out, the order is reloaded, which
  // brings its new status. Surprise goods need isReadyShare and a salesman together, so a buyer
  // who sends the order doesn't see them in the list either.
  return (
    <>
      <BehalfPage
        title={isReadyShare ? '小禾集' : '求付款'}
        order={order}
        busy={isBusy || isConfirming}
        amountLabel={labelOf}
        banner={(value) =>
          payStateOf(value.status) === 'paid' ? (
            <View style={styles.paid}>
              <Picture name="payment/pay_success" style={styles.tick} />
              <Text style={styles.paidText}>支付成功</Text>
            </View>
          ) : (
            <Buyer
              order={value}
              words={
                isReadyShare && isFromOrdertrace
                  ? '待付订单已创建成功，转发给客户付款吧'
                  : '帮我付下这笔订单，谢谢啦~'
              }
            />
          )
        }
        action={(value) =>
          isUnpaid && isReadyShare ? (
            <StateButton
              text={isFromOrdertrace ? '发送给客户' : '发送给微信好友'}
              onPress={canShare ? openShareModal : copyLink}
            />
          ) : (
            <>
              {isUnpaid ? <TimeLeft until={value.autoCancelTime} onEnd={order.reload} /> : null}
              <PayButton status={value.status} onPay={() => pay(PayChannelName.WECHATPAY_H5_ADA)} />
            </>
          )
        }
        lines={({ orderLineDetail }) =>
          // Surprise goods are hidden from somebody who only pays.
          orderLineDetail?.filter(
            ({ masterId }) => masterId !== SURPRISE || (isReadyShare && isSalesman),
          )
        }
      />
      {isAsking && isUnpaid ? (
        <ResultQuestion
          onAnswer={() => {
            // The question is closed before the order is asked for. The handler takes no argument:
            // whichever answer is given, the platform's state counts and not the payer's word.
            endAsking();
            confirm();
          }}
        />
      ) : null}
    </>
  );
}

/**
 * The name is cut to one line, so that a long one doesn't push the bubble down. The bubble's small
 * upper left corner points to the avatar.
 */
const Buyer = ({ order, words }: { order: FriendPayOrder; words: string }) => (
  <View style={styles.buyer}>
    <AvatarImage src={order.avatar} width={48} height={48} style={styles.avatar} />
    <View style={styles.speech}>
      <Text numberOfLines={1} style={styles.name}>
        {order.buyerName}
      </Text>
      <View style={styles.bubble}>
        <Text style={styles.words}>{words}</Text>
      </View>
    </View>
  </View>
);

/**
 * until may be missing, as the order doesn't always carry a time of automatic cancelling.
 */
type TimeLeftProps = { until: string | undefined; onEnd: () => unknown };

/** Days are shown as hours. */
function TimeLeft({ until, onEnd }: TimeLeftProps) {
  // A missing time becomes NaN, so the check below covers it together with a time that endOf can't
  // read. Neither shows a countdown, and onEnd is then never called.
  const end = until ? endOf(until) : Number.NaN;
  if (Number.isNaN(end)) return null;
  return (
    <CountDown until={end} onEnd={onEnd}>
      {({ d, h, m, s }) => {
        // The parts are turned into numbers before adding, as joining texts would give a wrong
        // sum. 1 day and 3 hours make 1 * 24 + 3 = 27; 0 days and 5 hours become 05. Padding only
        // fills up, so 4 days and 4 hours show as 100.
        const hours = String(Number(d) * 24 + Number(h)).padStart(2, '0');
        // The colon stands before each part except the first, whose place 0 counts as false: 27,
        // 05 and 09 are shown as 27 : 05 : 09.
        return (
          <View accessibilityRole="timer" style={styles.time}>
            <Text style={styles.timeLabel}>剩余支付时间 </Text>
            {[hours, m, s].map((part, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: hours, minutes and seconds stay in order
              <Text key={place} style={styles.timeLabel}>
                {place ? ' : ' : null}
                <Text style={styles.timePart}>{part}</Text>
              </Text>
            ))}
          </View>
        );
      }}
    </CountDown>
  );
}

/**
 * Name and paid text are white and need a darker ground from the banner around them; the bubble
 * brings its own white one for its dark words.
 */
const styles = createStyle({
  paid: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', columnGap: 12 },
  tick: { width: 32, height: 32 },
  paidText: { fontSize: 20, fontWeight: '600', color: '$white' },
  buyer: { flexDirection: 'row', alignItems: 'center' },
  avatar: { borderWidth: 2, borderColor: '$white' },
  speech: { flex: 1, marginLeft: 12, alignItems: 'flex-start' },
  name: { fontSize: 14, lineHeight: 20, color: '$white' },
  bubble: {
    marginTop: 4,
    paddingVertical: 6,
    paddingHorizontal: 12,
    borderRadius: 12,
    borderTopLeftRadius: 2,
    backgroundColor: '$white',
  },
  words: { fontSize: 13, lineHeight: 18, color: '$colorText' },
  time: {
    marginTop: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  timeLabel: { marginRight: 2, fontSize: 13, lineHeight: 20, color: '$gray' },
  timePart: { fontSize: 14, fontWeight: '600', color: '$primaryColor' },
});
