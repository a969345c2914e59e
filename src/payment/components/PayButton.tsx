/*
 * Turns the status of an order into one button, whose text and action depend on the state that
 * `payStateOf` finds. A state without an action passes no handler, and `StateButton` then draws
 * itself grey and ignores presses.
 */
import { Text } from 'react-native';
import { createStyle } from '@/components/theme';
import { openHere } from '@/device/wallet';
import { otherStateText, payStateOf } from '@/domain/payment/friendPay';
import { replaceToBusinessHome } from '@/kernel/homes';
import { isWeb } from '@/kernel/platform';
import { settings } from '@/kernel/settings';
import { StateButton } from './StateButton';

type Props = { status: number | undefined; onPay: () => unknown };

/** The button for somebody who was asked to pay an order. Payments for others only work in browsers. */
export function PayButton({ status, onPay }: Props) {
  switch (payStateOf(status)) {
    case 'unpaid':
      // Outside browsers the missing handler disables the button, and the hint below it says where
      // the page can be paid.
      return (
        <>
          <StateButton text="立即支付" onPress={isWeb ? onPay : undefined} />
          {isWeb ? null : <Text style={styles.hint}>请在微信或手机浏览器中打开此页面付款</Text>}
        </>
      );
    // A browser goes to the download address, while the app, being open already, replaces this
    // page with its home.
    case 'paid':
      return (
        <StateButton
          text="打开小禾集APP"
          onPress={() => (isWeb ? openHere(settings.downloadUrl) : replaceToBusinessHome())}
        />
      );
    case 'closed':
      return <StateButton text="订单已取消" />;
    // The raw status is passed on, because the state alone doesn't say which text fits.
    default:
      return <StateButton text={otherStateText(status)} />;
  }
}

/**
 * The negative margin eats into the 16 below `StateButton`, so the hint stands 12 under it.
 */
const styles = createStyle({
  hint: { marginTop: -4, marginBottom: 12, fontSize: 13, color: '$colorText', textAlign: 'center' },
});
