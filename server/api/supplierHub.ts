/*
 * Answers the supplier's home page with the activities on offer, the addresses for live broadcasts
 * and the shops that he reaches. It also holds two helpers that start from the current call:
 * supplierOf admits only suppliers, and salesFor builds on it to pick this supplier's sales.
 */
import type {
  ActivityOptions,
  LiveBroadcastInfo,
  TerminalCoverage,
} from '@/domain/supplier/supplierApi';
import { type Call, Refusal, type Routes, userOf } from '../call';
import { activityKinds } from '../data/activityKinds';
import { isIn, type Sale, sales } from '../rules/suppliers/sales';
import { coverageOf } from '../rules/suppliers/terminals';

/** The supplier's home page: how many shops he reaches, and which activities he can start. */
export const supplierHubRoutes: Routes = {
  'GET /api/trade/order/vendor/dashboard/activityOptions': (): ActivityOptions => ({
    VENDOR_ACTIVITIES_SHOWS: { value: JSON.stringify(activityKinds) },
  }),

  'GET /api/promotion/live/broadcast': ({ origin }): LiveBroadcastInfo => ({
    liveUrl: `${origin}/dev/page`,
    androidLiveAppDownloadUrl: 'https://apps.xiaohe.example/live/android',
    iosLiveAppDownloadUrl: 'https://apps.xiaohe.example/live/ios',
    errorMsg: '',
  }),

  'GET /api/trade/order/vendor/cockpit/sales/statistic/terminalCoverage': (
    call,
  ): TerminalCoverage => {
    // The overall figures lie at the top level of the answer, with the list by type of shop beside
    // them.
    const { all, byType } = coverageOf(call.state, supplierOf(call).id);
    return { ...all, storeTypeCoverages: byType };
  },
};

/**
 * Whoever calls this can use the returned id as a vendor's id without a further check of the
 * user's kind.
 */
export function supplierOf(call: Call) {
  const user = userOf(call);
  if (user.kind !== 'supplier') throw new Refusal('仅品牌商可以查看');
  return user;
}

/** The supplier's sales that fit the filters of his dashboard, from any time. */
export function salesFor(call: Call): Sale[] {
  const { id } = supplierOf(call);
  const { areaIdList, operatorId, itemId } = call.body;
  // The supplier's own id always applies, while operatorId and itemId count only if given. Number
  // lets them come as text.
  return sales(call.state).filter(
    ({ vendorId, provider, goods }) =>
      vendorId === id &&
      isIn(provider, areaIdList) &&
      (!operatorId || provider.sellerId === Number(operatorId)) &&
      (!itemId || goods.id === Number(itemId)),
  );
}
