import { useEffect, useEffectEvent, useState } from 'react';
import { type StyleProp, Text, TouchableOpacity, type ViewStyle } from 'react-native';
import { toast } from '@/components/overlay/toast';
import { createStyle } from '@/components/theme';
import { useBusy } from '@/kernel/useBusy';

type Props = {
  /**
   * Sends the code. A truthy result without `error` means that it was sent. For a rejection the button
   * shows no message: the caller has to tell the reason.
   */
  onSendSms?: () => Promise<unknown>;
  /** Sends the first code without a press. */
  sendsAtOnce?: boolean;
  /** The number that gets the code. With it, the wait is for this number only, but on all pages. */
  mobile?: string;
  /** What it says during the wait. */
  waitText?: (secondsLeft: number) => string;
  style?: StyleProp<ViewStyle>;
};

const WAIT = 60;
const inSeconds = (secondsLeft: number) => `${secondsLeft}s后重新发送`;

/** When the last code went to each number. */
let lastSent: Readonly<Record<string, number>> = {};

const errorOf = (result: unknown) => (result as { error?: string } | undefined)?.error;

/** Sends an SMS code, shows that it is on its way, and sends the next one only after a minute. */
export function SmsCodeButton({
  onSendSms,
  sendsAtOnce = false,
  mobile,
  waitText = inSeconds,
  style,
}: Props) {
  const [sent, setSent] = useState(() => (mobile === undefined ? {} : lastSent));
  const sentAt = sent[mobile ?? ''];
  const [now, setNow] = useState(Date.now);
  const { isBusy: isSending, run } = useBusy();
  const secondsLeft = sentAt === undefined ? -1 : WAIT - Math.round((now - sentAt) / 1000);
  const isCounting = secondsLeft >= 0;
  const isWaiting = isCounting || isSending;

  useEffect(() => {
    if (!isCounting) return;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [isCounting]);

  async function sendCode() {
    const result = await onSendSms?.();
    if (result && !errorOf(result)) {
      const at = Date.now();
      setNow(at);
      if (mobile !== undefined) lastSent = { ...lastSent, [mobile]: at };
      setSent(mobile === undefined ? { '': at } : lastSent);
      toast.info('验证码发送成功', 2);
    } else {
      toast.info(errorOf(result) || '发送失败', 2);
    }
  }
  const send = () => run(sendCode);

  const sendFirst = useEffectEvent(send);
  useEffect(() => {
    if (sendsAtOnce) sendFirst();
  }, [sendsAtOnce]);

  return (
    <TouchableOpacity
      accessibilityRole="button"
      disabled={isWaiting}
      hitSlop={14}
      onPress={send}
      style={[styles.button, style]}
    >
      <Text style={[styles.title, isWaiting && styles.waiting]}>
        {isSending ? '发送中…' : isCounting ? waitText(secondsLeft) : '发送验证码'}
      </Text>
    </TouchableOpacity>
  );
}

const styles = createStyle({
  button: {
    position: 'absolute',
    right: 0,
    top: 17,
    height: 20,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: '$primaryColor',
  },
  title: { fontSize: 14, color: '$primaryColor' },
  waiting: { color: '#bcbcbc' },
});
