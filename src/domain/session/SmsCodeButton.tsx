import { useEffect, useEffectEvent, useState } from 'react';
import { type StyleProp, Text, TouchableOpacity, type ViewStyle } from 'react-native';
import { toast } from '@/components/overlay/toast';
import { createStyle } from '@/components/theme';
import { useSubmit } from '@/kernel/useSubmit';

type Props = {
  /**
   * Sends the code. A truthy result without `error` means that it was sent. A rejection stays
   * without a word here: whoever rejects has told the reason.
   */
  onSendSms?: () => Promise<unknown>;
  /** Sends the first code without a press. */
  sendsAtOnce?: boolean;
  style?: StyleProp<ViewStyle>;
};

const WAIT = 60;

const errorOf = (result: unknown) => (result as { error?: string } | undefined)?.error;

/** Sends an SMS code, shows that it is on its way, and sends the next one only after a minute. */
export function SmsCodeButton({ onSendSms, sendsAtOnce = false, style }: Props) {
  const [secondsLeft, setSecondsLeft] = useState<number>();
  const [isSending, setSending] = useState(false);
  const isCounting = secondsLeft !== undefined;
  const isWaiting = isCounting || isSending;

  useEffect(() => {
    if (!isCounting) return;
    const start = Date.now();
    const timer = setInterval(() => {
      const left = WAIT - Math.round((Date.now() - start) / 1000);
      setSecondsLeft(left < 0 ? undefined : left);
    }, 1000);
    return () => clearInterval(timer);
  }, [isCounting]);

  const send = useSubmit(
    async () => {
      setSending(true);
      const result = await Promise.resolve(onSendSms?.()).finally(() => setSending(false));
      if (result && !errorOf(result)) {
        setSecondsLeft(WAIT);
        toast.info('验证码发送成功', 2);
      } else {
        toast.info(errorOf(result) || '发送失败', 2);
      }
    },
    () => {},
  );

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
        {isSending ? '发送中…' : isCounting ? `${secondsLeft}s后重新发送` : '发送验证码'}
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
