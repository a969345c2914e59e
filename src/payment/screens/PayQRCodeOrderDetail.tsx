/*
 * Shows one order to the person who opened its QR code and lets him pay it. The order comes from
 * useBehalfOrder, and its status picks the heading and is passed to the pay button. A press goes
 * straight to a payment channel inside WeChat or Alipay, and elsewhere first to a sheet with both
 * channels. While usePayOnBehalf reports that it is asking and the order still counts as unpaid, a
 * question about the result is shown, and its answer leads to confirm.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { KitModal } from '@/components/overlay/KitModal';
import { Picture, type PictureName } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { PayChannelName } from '@/domain/payment/channels';
import { type PayState, payStateOf } from '@/domain/payment/friendPay';
import { isAlipayWeb, isWechat } from '@/kernel/platform';
import type { ScreenProps } from '@/kernel/routes';
import { BehalfPage } from '../components/BehalfPage';
import { PayButton } from '../components/PayButton';
import { ResultQuestion } from '../components/ResultQuestion';
import { useBehalfOrder } from '../lib/useBehalfOrder';
import { usePayOnBehalf } from '../lib/usePayOnBehalf';

const { WECHATPAY_H5_ADA, ALIPAY_WAP_ADA } = PayChannelName;

/**
 * The Record type makes a new PayState without a heading a compile error. Closed and other share
 * the failure icon, so only the text tells them apart.
 */
const HEADS: Record<PayState, { icon: string; text: string }> = {
  unpaid: { icon: 'order-pay-scan', text: '扫码付款' },
  paid: { icon: 'order-pay-succeed', text: '支付成功' },
  closed: { icon: 'order-pay-fail', text: '订单取消' },
  other: { icon: 'order-pay-fail', text: '无法付款' },
};

/** The page behind the QR code that a salesman shows: the customer pays his order here. */
export default function PayQRCodeOrderDetail({
  navigation,
  route,
}: ScreenProps<'PayQRCodeOrderDetail'>) {
  const { purchaseOrderId, isPaying } = route.params;
  const [isChoosing, setChoosing] = useState(false);
  const { order, confirm, isConfirming } = useBehalfOrder(purchaseOrderId);
  // The hook runs from the first render, so buyerId is undefined until the order has a value.
  const { pay, isBusy, isAsking, endAsking } = usePayOnBehalf({
    purchaseOrderId,
    buyerId: order.value?.buyerId,
    wasPaying: isPaying,
    setParams: navigation.setParams,
    wait: 3000,
  });
  // The result question also depends on this, so an order that turns paid or closed takes the
  // question away even while isAsking is still true.
  const isUnpaid = payStateOf(order.value?.status) === 'unpaid';

  // In an ordinary browser neither flag holds, so nothing is paid yet: the sheet opens, and pay is
  // called from the row that is pressed there.
  function startPaying() {
    if (isWechat) pay(WECHATPAY_H5_ADA);
    else if (isAlipayWeb) pay(ALIPAY_WAP_ADA);
    else setChoosing(true);
  }

  return (
    <>
      <BehalfPage
        title="小禾集"
        order={order}
        busy={isBusy || isConfirming}
        amountLabel={({ status }) => (payStateOf(status) === 'paid' ? '已支付' : '待付金额')}
        banner={({ status }) => {
          const { icon, text } = HEADS[payStateOf(status)];
          return (
            <View style={styles.head}>
              <Icon type={icon} size={32} color="#FFFFFF" />
              <Text style={styles.state}>{text}</Text>
            </View>
          );
        }}
        action={({ status }) => <PayButton status={status} onPay={startPaying} />}
        lines={({ orderLineDetail }) => orderLineDetail}
        showsDeals={false}
      />
      <KitModal
        popup
        closable
        maskClosable
        visible={isChoosing}
        animationType="slide-up"
        title="选择支付方式"
        style={styles.sheet}
        onClose={() => setChoosing(false)}
      >
        {CHOICES.map(({ channel, name, logo }) => (
          <Pressable
            key={channel}
            accessibilityRole="button"
            style={({ pressed }) => [styles.choice, pressed && styles.pressed]}
            onPress={() => {
              // The sheet is closed in the same press that starts the payment, so it does not stay
              // open over the page afterwards.
              setChoosing(false);
              pay(channel);
            }}
          >
            <Picture name={logo} style={styles.logo} />
            <Text style={styles.name}>{name}</Text>
          </Pressable>
        ))}
      </KitModal>
      {isAsking && isUnpaid ? (
        <ResultQuestion
          onAnswer={() => {
            // Both are needed: endAsking takes the question down, and confirm deals with the
            // order, whose isConfirming keeps the page busy meanwhile.
            endAsking();
            confirm();
          }}
        />
      ) : null}
    </>
  );
}

/**
 * Read only while rendering, so it may stand below the component. The satisfies clause checks that
 * each logo is a known picture, while as const keeps the literal types.
 */
const CHOICES = [
  { channel: WECHATPAY_H5_ADA, name: '微信支付', logo: 'cashier/Wechat_Pay' },
  { channel: ALIPAY_WAP_ADA, name: '支付宝支付', logo: 'cashier/alipay_payment' },
] as const satisfies { channel: string; name: string; logo: PictureName }[];

const styles = createStyle({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', columnGap: 12 },
  state: { fontSize: 20, fontWeight: '600', color: '$white' },
  sheet: { height: 280, borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  choice: { height: 64, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 24 },
  pressed: { backgroundColor: '$fill_grey' },
  logo: { width: 28, height: 28 },
  name: { marginLeft: 12, fontSize: 16, color: '$colorText' },
});
