/*
 * Draws the coloured head of the payment result page: icon and title, the amount or a word of
 * thanks, and two buttons. `isSuccess` decides the look, since a success lies on a picture and
 * needs white text and borders, while a failure keeps dark text on the plain fill. Cash on
 * delivery changes the wording, and a group buy adds a row with a spinner. The component holds no
 * state; presses go straight to the two callbacks.
 */
import { ActivityIndicator, Pressable, Text, View } from 'react-native';
import { GradientView } from '@/components/page/GradientView';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import type { PayResult } from '@/domain/payment/api';
import { formatMoney } from '@/kernel/format';

type Props = {
  /**
   * Only `payAmount` is read here, and not at all for cash on delivery.
   */
  result: PayResult;
  isSuccess: boolean;
  isCashOnDelivery: boolean;
  isGroupBuy: boolean;
  onOrder: () => void;
  /** Opens the next page after a success, and the cashier after a failure. */
  onNext: () => void;
};

/** Shows in large letters whether the order is paid. */
export function ResultHead(props: Props) {
  const { result, isSuccess, isCashOnDelivery, isGroupBuy, onOrder, onNext } = props;
  const isPaid = isSuccess && !isCashOnDelivery;
  // False after a failure, which React Native skips in a style list, so the text keeps its own
  // colour. It has to stand last in each list to win over that colour.
  const onGround = isSuccess && styles.light;
  // Cash on delivery has only placed the order at this point, so its success speaks of ordering
  // (`下单`) and not of paying (`支付`).
  const text = isSuccess ? `${isCashOnDelivery ? '下单' : '支付'} 成功` : '支付失败';
  return (
    <View style={[styles.area, isGroupBuy && styles.higher]}>
      {isSuccess ? (
        <Picture name="payment/result_bg" contentFit="cover" style={styles.fill} />
      ) : null}
      <View style={styles.line}>
        <Picture
          name={isSuccess ? 'payment/pay_success' : 'payment/pay_failse'}
          style={isSuccess ? styles.success : styles.failure}
        />
        <Text accessibilityRole="header" style={[styles.title, onGround]}>
          {text}
        </Text>
      </View>
      <Text style={[styles.amount, onGround]}>
        {isCashOnDelivery ? '感谢您的购买' : `支付金额  ¥${formatMoney(result.payAmount)} `}
      </Text>
      {isGroupBuy ? (
        <View style={styles.forming}>
          <ActivityIndicator size="small" color={isSuccess ? '#FFFFFF' : '#86909C'} />
          <Text style={[styles.formingText, onGround]}>拼团订单生成中…</Text>
        </View>
      ) : null}
      <View style={styles.buttons}>
        <HeadButton text="查看订单" isLight={isSuccess} onPress={onOrder} />
        <HeadButton
          text={isPaid ? '继续逛逛' : '重新支付'}
          isLight={isSuccess}
          isFilled={!isSuccess}
          onPress={onNext}
        />
      </View>
    </View>
  );
}

/**
 * `isLight` is for a button on the success picture, `isFilled` for one with a gradient behind its
 * label. The second button of the head gets exactly one of them; after a failure the first gets
 * neither and stays a dark outline.
 */
type ButtonProps = { text: string; isLight: boolean; isFilled?: boolean; onPress: () => void };

function HeadButton({ text, isLight, isFilled = false, onPress }: ButtonProps) {
  // Both the success picture and the gradient need a white label. It is built once here, because
  // it stands either inside the gradient or directly in the button.
  const label = <Text style={[styles.label, (isLight || isFilled) && styles.light]}>{text}</Text>;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        isLight && styles.lightButton,
        pressed && styles.pressed,
      ]}
    >
      {isFilled ? <GradientView style={styles.filled}>{label}</GradientView> : label}
    </Pressable>
  );
}

/**
 * `higher` adds 30 to the area for the group buy row. `filled` repeats the 124 by 40 of `button`,
 * so change both together; the button's hidden overflow cuts the gradient to its round corners.
 */
const styles = createStyle({
  area: { height: 230, alignItems: 'center', justifyContent: 'center', backgroundColor: '$fill' },
  higher: { height: 260 },
  fill: { position: 'absolute', left: 0, right: 0, top: 0, bottom: 0 },
  line: { flexDirection: 'row', alignItems: 'center' },
  success: { width: 40, height: 40 },
  failure: { width: 28, height: 28 },
  title: { marginLeft: 12, fontSize: 24, lineHeight: 40, fontWeight: '600', color: '$colorText' },
  amount: { marginTop: 12, fontSize: 16, lineHeight: 22, color: '$colorText' },
  light: { color: '$white' },
  forming: { marginTop: 12, flexDirection: 'row', alignItems: 'center' },
  formingText: { marginLeft: 8, fontSize: 14, color: '$colorTextNote' },
  buttons: { marginTop: 28, flexDirection: 'row', columnGap: 24 },
  button: {
    width: 124,
    height: 40,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: '$inkOff',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  lightButton: { borderColor: '$white' },
  pressed: { opacity: 0.6 },
  filled: {
    width: 124,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { fontSize: 16, color: '$colorText' },
});
