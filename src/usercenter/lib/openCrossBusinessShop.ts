import { Linking } from 'react-native';
import { toast } from '@/components/overlay/toast';
import { digestOf } from '@/domain/session/digest';
import { NavigationService } from '@/kernel/navigation';
import { settings } from '@/kernel/settings';
import { store } from '@/kernel/store';
import { getQEVLink } from '../api';

/** Opens the page on which a shop signs up with the sibling service, unless the user has left meanwhile. */
export async function openCrossBusinessShop(isInFront: () => boolean): Promise<void> {
  const { id, mobile } = store.get('user') ?? {};
  if (!mobile) {
    // The link is signed with the user's mobile number.
    if (id) toast.info('请先绑定手机号');
    else NavigationService.navigate('Login');
    return;
  }
  const timestamp = Date.now();
  const { scheme, signingKey } = settings.crossBusiness;
  const text = `mobile=${mobile}&timestamp=${timestamp}&key=${signingKey}`;
  const sign = await digestOf(text);
  const [canOpen, link] = await Promise.all([
    Linking.canOpenURL(`${scheme}://`).catch(() => false),
    // The request client tells a failure.
    getQEVLink({ timestamp, level: 2, mobile, sign }).catch(() => undefined),
  ]);
  if (!link?.url || !isInFront()) return;
  const uri = `${link.url}&App=xiaoheji&canOpen=${canOpen}`;
  NavigationService.navigate('MoreBusiness', { title: '融采汇开店', uri });
}
