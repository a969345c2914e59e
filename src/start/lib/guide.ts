import { toast } from '@/components/overlay/toast';
import { isImageCached } from '@/device/imageCache';
import { pushManager } from '@/device/push';
import { resumeShop } from '@/domain/entry/session';
import { getAgreePrivacy } from '@/domain/links/push';
import { loginAgainByUserId, type OperatorInfo } from '@/domain/session/api';
import { initJVerificationSdk } from '@/domain/session/oneKeyLogin';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { AGREE_PRIVACY, READ_PHONE_STATE_GRANTED } from '@/kernel/constants';
import { replaceToBusinessHome } from '@/kernel/homes';
import { NavigationService } from '@/kernel/navigation';
import { checkPermissions } from '@/kernel/permissions';
import { isAndroid } from '@/kernel/platform';
import { isAnswer } from '@/kernel/request';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import { mediaAddress } from '@/kernel/url';
import { readAdvertisement } from './advertisement';
import { entryFlag } from './entry';

/** Opens the home for a known user. Resolves with false if he has to choose how to log in. */
export async function enter() {
  if (!store.get('user')?.id) return enterAgain();
  const hasEntered = Number(await appStorage.get(entryFlag()));
  const { imageUrl = '' } = await readAdvertisement();
  if (hasEntered && (await isImageCached(mediaAddress(imageUrl))))
    NavigationService.replace('Advertisement');
  else replaceToBusinessHome();
  return true;
}

/** Signs in the user whom the phone has stored. If his login has run out, the login page opens. */
async function enterAgain(): Promise<boolean> {
  const shop = await readOperatorInfo();
  if (!shop.userId) return false;
  try {
    await loginAgainByUserId(shop.userId);
  } catch (failure) {
    if (!isAnswer(failure)) return false;
    NavigationService.replace('Login');
    return true;
  }
  const learnUser = () => Promise.all([store.reload('user'), store.reload('authUser')]);
  // Another phone may have chosen another shop since. The home asks which one is meant.
  if (shop.sellerId) await resumeShop(shop as OperatorInfo).catch(learnUser);
  else await learnUser();
  replaceToBusinessHome();
  return true;
}

/**
 * Asks for the permission to read the phone's state, which push notices need. It asks only once, after the
 * consent, and only in builds that have push notices.
 */
export async function askForPhoneState(): Promise<void> {
  if (!isAndroid || !pushManager || Number(await appStorage.get(AGREE_PRIVACY)) !== 1) return;
  if (((await appStorage.get(READ_PHONE_STATE_GRANTED)) || '0') !== '0') return;
  if (await checkPermissions()) {
    initJVerificationSdk();
    getAgreePrivacy();
    return;
  }
  toast.info('拒绝后将可能无法接收到消息推送', 2);
  await appStorage.set(READ_PHONE_STATE_GRANTED, '1');
}
