import type { ParamsRead } from '@/kernel/param';
import { store } from '@/kernel/store';
import {
  type CoverBasics,
  type CoverBody,
  type CoverQuery,
  cooperationMode,
  getCoverBasicData,
  logisticsMode,
  type SupplyGoodsItem,
  statisticType,
} from '../api';
import type { coverageParams } from '../params';

/** The row of the coverage statistics that an application is for. */
export type CoverRow = ParamsRead<typeof coverageParams.SupplierAreaManagerCover>;

export type CoverForm = {
  cooperationMode: number;
  logisticsMode: number;
  /** 0 until one is chosen. */
  orderMode: number;
  feeRate?: string;
  applicantTel?: string;
  businessAdvantages?: string;
  goods: SupplyGoodsItem[];
};

/** The query for a row: a region, or one provider. */
export function toCoverQuery({
  statisticType: type,
  statisticId,
  vendorPartnershipId,
}: CoverRow): CoverQuery {
  const isProvider = type === statisticType.provider;
  return {
    statisticType: type,
    vendorPartnershipId,
    ...(type !== statisticType.country && { statisticId: isProvider ? '' : statisticId }),
    operatorId: (isProvider && statisticId) || '',
  };
}

/** Loads the operators whom an application reaches, and the form, filled in with the last application. */
export async function loadCoverBasics(row: CoverRow) {
  const [answer, user] = await Promise.all([
    getCoverBasicData(toCoverQuery(row)),
    store.know('user').catch(() => undefined),
  ]);
  const { result } = answer ?? {};
  return {
    operators: result?.operatorsList ?? [],
    form: toCoverForm(result ?? {}, user?.mobile),
  };
}

export const toCoverForm = (basics: CoverBasics, mobile?: string): CoverForm => ({
  cooperationMode: basics.cooperationMode ?? cooperationMode.floorPrice,
  logisticsMode: basics.logisticsMode ?? logisticsMode.byOperator,
  orderMode: Number(basics.orderMode ?? 0),
  feeRate: basics.feeRate?.toString(),
  applicantTel: basics.applicantTel ?? mobile,
  businessAdvantages: basics.businessAdvantages ?? undefined,
  goods: basics.supplySkuInfos ?? [],
});

/** The first thing that an application still lacks. */
export function missingIn(form: Partial<CoverForm>, operatorIds: readonly number[]) {
  if (!operatorIds.length) return '暂无可覆盖服务商';
  if (!form.cooperationMode) return '请选择合作模式';
  if (!form.logisticsMode) return '请选择物流模式';
  if (form.logisticsMode === logisticsMode.bySupplier && !form.orderMode)
    return '请选择门店配送模式';
  if (!form.applicantTel) return '请填写联系电话';
  if (!form.goods?.length) return '请选择供货商品';
}

/** The application to be sent, without the values of fields that no longer apply. */
export const toCoverBody = (
  { goods, applicantTel = '', feeRate, orderMode, ...form }: CoverForm,
  operatorIds: number[],
  vendorPartnershipId?: number,
): CoverBody => ({
  ...form,
  registrationChannel: 1,
  operatorIds,
  orderMode: form.logisticsMode === logisticsMode.bySupplier ? orderMode : null,
  vendorPartnershipId,
  feeRate: form.cooperationMode === cooperationMode.serviceFee ? feeRate : null,
  applicantTel,
  skuids: goods.map(({ id }) => id).join('_'),
});
