import { Linking } from 'react-native';
import { openMiniProgram, openSiblingApp } from '@/device/otherApps';
import type { Opening } from '@/domain/introductions/siblingProducts';
import { visitMiniProgram } from '@/domain/links/miniProgram';
import { isIOS, isIosWeb, isIosWechat, isWeb } from '@/kernel/platform';
import { settings } from '@/kernel/settings';

const openPage = (address: string) => Linking.openURL(address).catch(console.warn);

/** Opens another product's app, or the page from which it can be installed. */
export async function openProduct(opening: Opening): Promise<void> {
  if (isWeb) {
    // Inside WeChat the app store can't be opened.
    await openPage(isIosWeb && !isIosWechat ? opening.storeUrl : opening.downloadUrl);
    return;
  }
  const hasOpened = isIOS
    ? await openOnIos(opening)
    : openSiblingApp(opening.openMethod, 'installedFlag' in opening ? opening.installedFlag : '');
  if (!hasOpened) await openPage(opening.downloadUrl);
}

async function openOnIos(opening: Opening): Promise<boolean> {
  if (opening.kind === 'miniProgram') return openMiniProgram(opening);
  const address = `${opening.scheme}://`;
  const canOpen = await Linking.canOpenURL(address).catch(() => false);
  return (
    canOpen &&
    Linking.openURL(address).then(
      () => true,
      () => false,
    )
  );
}

const WINE_PAGE = 'subpack_bespoke/pages/home/index';

/** Opens the mini program in which a shop has its own wine bottled. */
export function openCustomWine(): void {
  const { accountId, appId } = settings.customWine;
  if (isWeb)
    globalThis.location.href = `weixin://dl/business/?appid=${appId}&path=${WINE_PAGE}&env_version=release`;
  else visitMiniProgram({ accountId, path: `/${WINE_PAGE}`, release: '0' });
}
