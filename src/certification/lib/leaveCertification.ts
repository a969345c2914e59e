/*
 * Decides what going back from the certification does: return to the page before, asking first if
 * needed, or offer a dialog with the ways out.
 */
import { KitModal } from '@/components/overlay/KitModal';
import { asksFirst, consequence } from '@/components/page/askToLeave';
import { leave } from '@/components/page/leave';
import { themes } from '@/components/theme';
import { logOutToHome } from '@/domain/entry/session';
import { resetToHome } from '@/kernel/homes';
import { store } from '@/kernel/store';
import type { Opened } from './submission';

/** Users without a shop can go to the home or log out; all others go back to the page before. */
export function leaveCertification(
  navigation: Parameters<typeof leave>[0],
  { isFromItemDetail, isFromInvateShop }: Opened,
) {
  // A user that isn't loaded or has no status gives an empty text, which leads to the dialog just
  // as '3' does.
  const status = String(store.get('authUser')?.authenticationStatus ?? '');
  if ((status && status !== '3') || isFromItemDetail || isFromInvateShop) {
    const goBack = () => leave(navigation);
    if (!asksFirst(goBack)) goBack();
    return;
  }
  // Without a loss the text is empty, and trim removes the line break left by the join. A loss
  // also moves the highlight from going home to continuing.
  const loss = consequence();
  const main = { color: '#fff', backgroundColor: themes.$primaryColor };
  KitModal.alert('提示', ['认证后才可以使用', loss].join('\n').trim(), [
    { text: '继续认证', style: loss ? main : {} },
    { text: '退出登录', onPress: logOutToHome },
    { text: '回到首页', onPress: resetToHome, style: loss ? {} : main },
  ]);
}
