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
  /** True inside a page of the web that the app shows. */
  isCXNative?: boolean;
};

/** Takes an application to sell here, from whoever has not made one yet. */
export function SettleApplyButton({ type, title, style, isCXNative = false }: Props) {
  const { isBusy, run } = useBusy();
  const isInFront = useInFront();
  const [isOpen, setOpen] = useState(false);
  /** What comes after a wait is for somebody who still has the form before him. */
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
      // Brands get a consultant. Done is done, also where nobody can tell who it is.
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

/** Who can't be looked up may apply all the same; whose login has run out is at the login by now. */
function unlessLoggedOut(failure: RequestError): undefined {
  if (failure.status === 401) throw failure;
}

const styles = createStyle({
  bar: { height: 45, marginHorizontal: 10, marginBottom: 20, borderRadius: 3 },
  text: { fontSize: 16 },
});
