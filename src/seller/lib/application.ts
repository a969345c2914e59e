import { NavigationService } from '@/kernel/navigation';
import type { ParamsFor } from '@/kernel/routes';
import { store } from '@/kernel/store';
import {
  createInvestmentSettlementInfo,
  createSeller,
  getInvestmentSettlementInfo,
  getSettledMerchantInfo,
  type InvestmentSettlement,
} from '../api';
import { ApplicationKind } from '../constants';

/** The parameters of the page that shows an application which was sent. */
type OnRecord = ParamsFor<'AlreadyCommitInfo'>[0];

/** The user's application; undefined if there is none. */
export async function findApplication(kind: ApplicationKind): Promise<OnRecord | undefined> {
  if (kind === ApplicationKind.shop) return (await hasAppliedForShop()) ? {} : undefined;
  const answer = await getInvestmentSettlementInfo();
  return Number(answer?.flag) === 1 ? { type: kind, ...consultantIn(answer) } : undefined;
}

/** Whether the user has applied to open a shop. If so, the previews will link to the back office. */
export async function hasAppliedForShop(): Promise<boolean> {
  const userId = store.get('user')?.id;
  const found = userId ? await getSettledMerchantInfo(userId) : {};
  const hasApplied = Object.keys(found).length > 0;
  if (hasApplied && store.get('user')?.id === userId) store.set('sellerSettledInfo', '1');
  return hasApplied;
}

export async function sendApplication(kind: ApplicationKind, userName: string, mobile: string) {
  if (kind === ApplicationKind.brand) return createInvestmentSettlementInfo(userName, mobile);
  await createSeller(Number(store.get('user')?.id), userName, mobile);
  store.set('sellerSettledInfo', '1');
}

/** The consultant's name and number. A blank replaces one that is unknown, so that he is shown anyway. */
export function consultantIn(answer: InvestmentSettlement | null | undefined) {
  const { userName, mobile } = answer ?? {};
  return userName || mobile ? { userName: userName || ' ', mobile: mobile || ' ' } : {};
}

/** Shows an application. A web page inside the app asks the app to do that. */
export function showApplication(found: OnRecord, isInPage: boolean) {
  if (isInPage) hostOfPage.ReactNativeWebView?.postMessage('showAlert');
  else NavigationService.navigate('AlreadyCommitInfo', found);
}

const hostOfPage = globalThis as { ReactNativeWebView?: { postMessage: (text: string) => void } };
