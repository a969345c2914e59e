/*
 * Shows up to two blocks above a voucher, chosen by what `VOUCHER_STATES` holds for its state. A
 * `ground` colour gives a banner with the countdown, and a `picture` gives a centred status with
 * title and, for a refused voucher, the reason. When the countdown ends, `onTimeUp` tells the
 * parent.
 */
import { Text, View } from 'react-native';
import { CachedImage } from '@/components/picture/CachedImage';
import { CountDown } from '@/components/text/CountDown';
import { createStyle } from '@/components/theme';
import { endOf } from '@/kernel/format';
import { timeLeftText, VOUCHER_STATES, type Voucher } from '../lib/voucher';

type Props = { voucher: Voucher; onTimeUp: () => unknown };

/** The time left to pay the order, and the state of its voucher. */
export function VoucherHead({ voucher: { state, autoCancelTime, refuseReason }, onTimeUp }: Props) {
  // Also guards the lookup below, which needs a state to take its fields from.
  if (!state) return null;
  const { title, picture, color, ground } = VOUCHER_STATES[state];
  // NaN stands for "no deadline": without `autoCancelTime` the countdown isn't mounted, so
  // `onTimeUp` isn't called. It has to be tested with `Number.isNaN`, as NaN equals nothing, not
  // even itself.
  const end = autoCancelTime ? endOf(autoCancelTime) : Number.NaN;
  return (
    <>
      {ground ? (
        <View style={[styles.banner, { backgroundColor: ground }]}>
          {Number.isNaN(end) ? null : (
            <CountDown until={end} onEnd={onTimeUp}>
              {(parts) => (
                <Text style={[styles.text, { color }]}>{`${timeLeftText(parts)}后将自动关闭`}</Text>
              )}
            </CountDown>
          )}
          {state === 'commit' ? <Text style={[styles.text, { color }]}>{title}</Text> : null}
        </View>
      ) : null}
      {picture ? (
        <View style={styles.status}>
          <CachedImage source={picture} style={styles.picture} />
          <Text accessibilityRole="header" style={[styles.title, { color }]}>
            {title}
          </Text>
          {state === 'edit' && refuseReason ? (
            <Text style={styles.reason}>{`原因：${refuseReason}`}</Text>
          ) : null}
        </View>
      ) : null}
    </>
  );
}

/**
 * `text` and `title` have no colour of their own, because it comes from the voucher's state.
 */
const styles = createStyle({
  banner: { paddingHorizontal: 16, paddingVertical: 10 },
  text: { fontSize: 13, lineHeight: 20 },
  status: { alignItems: 'center', paddingTop: 24, paddingBottom: 12 },
  picture: { width: 60, height: 60 },
  title: { marginTop: 12, fontSize: 18, lineHeight: 26, fontWeight: '600' },
  reason: {
    marginTop: 4,
    marginHorizontal: 16,
    fontSize: 14,
    lineHeight: 22,
    textAlign: 'center',
    color: '$gray',
  },
});
