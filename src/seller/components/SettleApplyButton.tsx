import { useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { KitModal } from '@/components/overlay/KitModal';
import { toast } from '@/components/overlay/toast';
import { createStyle } from '@/components/theme';
import { getWho } from '@/domain/session/who';
import { whenKnown } from '@/domain/session/whoIsThere';
import { openLogin } from '@/kernel/openLogin';
import { quietly, type RequestError } from '@/kernel/request';
import { doOnce } from '@/kernel/sending';
import { useBusy } from '@/kernel/useBusy';
import { useInFront } from '@/kernel/useInFront';
import { ApplicationKind } from '../constants';
import { findApplication, sendApplication, showApplication } from '../lib/application';
import { SettleLeadForm } from './SettleLeadForm';

type Props = {
  type: ApplicationKind;
  title?: string | null;
  style?: StyleProp<ViewStyle>;
  /** True on a web page that the app shows. */
  isCXNative?: boolean;
};

/** A button that applies to sell here, or shows the application that the user has sent. */
export function SettleApplyButton({ type, title, style, isCXNative = false }: Props) {
  const { isBusy, run } = useBusy();
  const isInFront = useInFront();
  const [isOpen, setOpen] = useState(false);
  /** False once the form was closed: then a late answer doesn't open the next page. */
  const isWaitedFor = useRef(false);

  function turn(open: boolean) {
    isWaitedFor.current = open;
    setOpen(open);
  }

  const start = () => {
    if (getWho().role === 'guest') return openLogin();
    return run(async () => {
      const found = await findApplication(type).catch(unlessLoggedOut);
      if (!isInFront()) return;
      if (found) showApplication(found, isCXNative);
      else turn(true);
    });
  };

  const send = (userName: string, mobile: string) =>
    run(async () => {
      await doOnce(sendApplication(type, userName, mobile), () => findApplication(type));
      // Applicants for brands get a consultant. If he can't be loaded, the application was sent all the same.
      const found =
        type === ApplicationKind.brand
          ? await quietly(() => findApplication(type)).catch(() => ({ type }))
          : {};
      if (!isWaitedFor.current || !isInFront()) return;
      turn(false);
      if (found) showApplication(found, isCXNative);
      else toast.success('提交成功');
    });

  return (
    <>
      <KitButton
        type="primary"
        loading={isBusy}
        style={[styles.bar, style]}
        textStyle={styles.text}
        onPress={() => whenKnown(start)}
      >
        {title || (type === ApplicationKind.brand ? '立即入驻' : '立即开店')}
      </KitButton>
      <KitModal
        popup
        maskClosable
        animationType="slide-up"
        visible={isOpen}
        onClose={() => turn(false)}
      >
        <SettleLeadForm type={type} isBusy={isBusy} onSend={send} onClose={() => turn(false)} />
      </KitModal>
    </>
  );
}

/** After a 401 the login is open already. After any other failure the user can still apply. */
function unlessLoggedOut(failure: RequestError): undefined {
  if (failure.status === 401) throw failure;
}

const styles = createStyle({
  bar: { height: 45, marginHorizontal: 10, marginBottom: 20, borderRadius: 3 },
  text: { fontSize: 16 },
});
