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

/** What the page of an application that is on record is opened with. */
type OnRecord = ParamsFor<'AlreadyCommitInfo'>[0];

/** The user's application, where the platform has one. */
export async function findApplication(kind: ApplicationKind): Promise<OnRecord | undefined> {
  if (kind === ApplicationKind.shop) return (await hasAppliedForShop()) ? {} : undefined;
  const answer = await getInvestmentSettlementInfo();
  return Number(answer?.flag) === 1 ? { type: kind, ...consultantIn(answer) } : undefined;
}

/** Remembers the yes: what the seller mode only previews then leads to the back office. */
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

/** A blank stands for what is not known of somebody who is there. */
export function consultantIn(answer: InvestmentSettlement | null | undefined) {
  const { userName, mobile } = answer ?? {};
  return userName || mobile ? { userName: userName || ' ', mobile: mobile || ' ' } : {};
}

/** Inside the platform's own pages the app around them opens it. */
export function showApplication(found: OnRecord, isInPage: boolean) {
  if (isInPage) hostOfPage.ReactNativeWebView?.postMessage('showAlert');
  else NavigationService.navigate('AlreadyCommitInfo', found);
}

const hostOfPage = globalThis as { ReactNativeWebView?: { postMessage: (text: string) => void } };
