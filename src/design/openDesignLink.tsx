/*
 * Compares a link with a fixed series of known forms and opens the page, mini program or hint that
 * belongs to the first one that fits. The query is cut into fields by one helper; some pages get
 * those fields raw, others decoded. True tells the caller that the link was recognised, even if
 * nothing opened, for instance for an unknown kind of activity or a user without access.
 */
import type { ModalOperations } from '@/components/overlay/ModalProvider';
import { toast } from '@/components/overlay/toast';
import { openLinkedMiniProgram } from '@/device/otherApps';
import { leadToLogin } from '@/domain/buying/addToCart';
import { visitMiniProgram } from '@/domain/links/miniProgram';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { getWho, isCertifiedShop } from '@/domain/session/who';
import { NavigationService } from '@/kernel/navigation';
import { isWeb } from '@/kernel/platform';
import { MiniProgramHint } from './MiniProgramHint';

type Fields = Record<string, string | undefined>;

/** Opens the special links of designed pages. False for any other link, which the widget handles itself. */
export function openDesignLink(link: string | undefined, modal: ModalOperations): boolean {
  if (!link) return false;
  // The order counts: "/marketingActivity?type=1&id=3&wxId=9" must stop here and not reach the
  // `wxId` test at the end. Nobody waits for the activity, so true is returned before a sale has
  // opened.
  if (link.startsWith('/marketingActivity?')) void gotoPromotionActivity(link);
  else if (link.startsWith('/searchPage?')) canGotoSearchResult(link);
  else if (/search\/pop(?!\w)/.test(link))
    NavigationService.push('SearchPop', parseQueryParams(link));
  else if (link.includes('/recentlyPurchased'))
    NavigationService.replace('MainForBusiness', {
      screen: 'GoodsSource',
      params: { frontCategoryId: 'MY_LIST', buySelect: true },
    });
  else if (link.includes('/brandingWall')) NavigationService.navigate('BrandsWall');
  else if (link.includes('/memberCenter')) openMemberCentre();
  else if (link.includes('wxId')) openMiniProgram(link, modal);
  else return false;
  return true;
}

/** The fields of the query, not decoded. */
const fieldsOf = (link: string): Fields =>
  Object.fromEntries(
    (link.split('?')[1] ?? '')
      .split('&')
      .filter(Boolean)
      .map((piece) => {
        // "k" gives undefined and "k=" an empty text; `parseQueryParams` drops both.
        const [name = '', value] = piece.split('=');
        return [name, value];
      }),
  );

/** The fields of the query that have a value. */
export const parseQueryParams = (link: string): Record<string, string> =>
  Object.fromEntries(
    Object.entries(fieldsOf(link)).flatMap(([name, value]) =>
      name && value ? [[decode(name), decode(value)]] : [],
    ),
  );

/**
 * A malformed escape such as "100%" makes `decodeURIComponent` throw; the text is then kept as it
 * came.
 */
function decode(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/**
 * `isSearchWithVendor` stands last so that a field of the link can't replace it.
 */
const canGotoSearchResult = (link: string) =>
  NavigationService.push('Search', { ...fieldsOf(link), isSearchWithVendor: true });

/** Opens the page of a marketing activity; a kind that has none opens nothing. */
export async function gotoPromotionActivity(link: string): Promise<void> {
  const { id = '', type } = fieldsOf(link);
  const params = { id, type };
  const { role } = getWho();
  // A missing type becomes NaN, which fits no case, just as "9" does.
  switch (Number(type)) {
    case 1:
      return NavigationService.navigate('PromotionActivityWithGoods', params);
    case 2:
    case 3:
      return NavigationService.navigate('PromotionActivityWithSku', params);
    case 4:
      return NavigationService.navigate(
        role === 'salesman' ? 'InviteShop' : 'SaleInviteShop',
        params,
      );
    case 5:
      return NavigationService.navigate('SalesPromotion', params);
    case 6: {
      // The login comes before the role: a guest has to be led there, not dropped for lacking the
      // role of a shop.
      if (leadToLogin() || role !== 'shop') return;
      const shop = await readOperatorInfo();
      if (shop.sellerId)
        NavigationService.navigate('FlashSales', { ...params, operatorId: shop.sellerId });
      return;
    }
    case 7:
      return NavigationService.navigate('PromotionActivityWithTime', params);
    case 8:
      return NavigationService.navigate('GroupActivity', params);
    case 10:
      return NavigationService.navigate('GiftList', params);
  }
}

function openMemberCentre() {
  if (isCertifiedShop(getWho())) NavigationService.navigate('VIPIntroduce');
  else toast.info('无法进入会员中心', 1);
}

/** "pages/index/index&wxId=gh1&a=1": the page, the program's id, and fields of the page. */
function openMiniProgram(link: string, modal: ModalOperations) {
  // For "pages/index/index&wxId=gh1&a=1" this finds "gh1". `replace` below changes just the first
  // "&", which gives the path "pages/index/index?wxId=gh1&a=1".
  const accountId = link
    .split('&')
    .find((piece) => piece.includes('wxId'))
    ?.split('=')[1];
  if (isWeb) modal.showMid({ content: <MiniProgramHint /> });
  else
    visitMiniProgram(
      { path: link.replace('&', '?'), accountId: accountId ?? '' },
      openLinkedMiniProgram,
    );
}
