/*
 * Handles a supplier's applications to operators: filling in the form, sending it, withdrawing it
 * and listing the results. Except for the operator's answer and the industry lookup, the handlers
 * take the supplier from the call through supplierOf, so ids in the body can't choose another one.
 * An application passes through termsIn, which turns the form into checked terms, and then goes to
 * applyTo once per operator. The partnerships in call.state are the shared record: the form is
 * prefilled from them, and the paged list is drawn from them.
 */
import type { Page } from '@/components/list/requestPage';
import type { CoverBasics, CoverBody, SupplyGoodsItem, VendorPartnership } from '@/coverage/api';
import { type Call, Refusal, type Routes } from '../call';
import { contactOf, industries } from '../data/contacts';
import { providers, salesAreaOf } from '../data/operators';
import type { Goods } from '../data/types';
import { pageOf } from '../rules/pages';
import { marketsIn, marketsOf, statusOfRegion } from '../rules/suppliers/markets';
import {
  answerPartnership,
  applyTo,
  findPartnership,
  partnershipOf,
  withdraw,
} from '../rules/suppliers/partnerships';
import { scaleOfProviders } from '../rules/suppliers/providers';
import { basePriceOf, findOwnGoods, goodsOfVendor, ownPriceOf } from '../rules/suppliers/supply';
import { type PartnershipStatus, partnershipStatuses } from '../state/partnerships';
import { mainPicture } from './supplierGoods';
import { supplierOf } from './supplierHub';

/** A supplier's applications to regional operators, and their answers. */
export const coverApplicationRoutes: Routes = {
  'POST /api/trade/order/vendor/cockpit/getCoverOperators': (call): { result: CoverBasics } => {
    const { id } = supplierOf(call);
    const { statisticType, statisticId, operatorId } = call.body;
    // The form sends an empty operatorId when a whole region is chosen, so this needs || rather
    // than ??, which would keep the empty text.
    const inside = marketsIn(marketsOf(call.state, id), {
      statisticType,
      statisticId: operatorId || statisticId,
    });
    // The chosen operator, or all in the region that have the same status as the region.
    const next = statusOfRegion(inside);
    // Each market is passed as a list of one, so that its status and the region's come from the
    // same function and can be compared.
    const asked = inside.filter((market) => statusOfRegion([market]) === next);
    // The form is prefilled from a single partnership, the first in market order that has a phone.
    // Without one, all the terms stay undefined and only operatorsList is filled.
    const last = asked
      .map(({ operator }) => partnershipOf(call.state, id, operator.sellerId))
      .find((partnership) => partnership?.phone);
    return {
      result: {
        cooperationMode: last?.cooperationMode,
        logisticsMode: last?.logisticsMode,
        orderMode: last?.orderMode,
        feeRate: last?.feeRate,
        businessAdvantages: last?.advantages,
        applicantTel: last?.phone,
        supplySkuInfos: last?.goodsIds.flatMap((goodsId) => {
          // Goods that are no longer in the state are left out, so the form may show fewer goods
          // than the partnership names.
          const goods = call.state.goods.get(goodsId);
          return goods ? [supplyItem(call, goods)] : [];
        }),
        operatorsList: asked.map(({ operator }) => ({
          id: operator.sellerId,
          name: operator.sellerName,
        })),
      },
    };
  },

  'POST /api/item/vendor/partnership/batchCover': (call) => {
    const { state } = call;
    const { id } = supplierOf(call);
    const body = call.body as CoverBody;
    if (!state.vendors.has(id)) throw new Refusal('请先完善资质信息');
    // Called only for its refusal: an id that isn't this supplier's partnership stops the call
    // before anything is applied for.
    if (body.vendorPartnershipId) findPartnership(state, id, body.vendorPartnershipId);
    const operatorIds = body.operatorIds.map(Number);
    // The length needs its own check, because every() is true for an empty list.
    if (!operatorIds.length || !operatorIds.every(isProvider)) throw new Refusal('没有这家服务商');
    const terms = termsIn(body);
    // All goods are checked before the first applyTo, so one wrong id in the list can't leave some
    // operators applied to and others not.
    for (const goodsId of terms.goodsIds) findOwnGoods(state, id, goodsId);
    for (const operatorId of operatorIds) applyTo(state, id, operatorId, terms);
    return true;
  },

  'POST /api/item/vendor/partnership/cancel': (call) => {
    withdraw(call.state, supplierOf(call).id, call.body.id);
    return true;
  },

  /** The operator's answer: {vendorId, operatorId, status}. */
  'POST /dev/partnership': ({ state, body }) => {
    const partnership = partnershipOf(state, Number(body.vendorId), Number(body.operatorId));
    // Looking the text up in the known statuses narrows it to PartnershipStatus without a cast; an
    // unknown text gives undefined and is refused below.
    const status: PartnershipStatus | undefined = partnershipStatuses.find(
      (each) => each === body.status,
    );
    if (!partnership) throw new Refusal('这家供应商没有向该服务商申请');
    if (!status) throw new Refusal(`状态只有：${partnershipStatuses.join('、')}`);
    answerPartnership(partnership, status);
    return true;
  },

  'POST /api/item/item/supplyGoods/search': (call): Page<SupplyGoodsItem> & { empty: boolean } => {
    // Only single goods can be offered: groups and series are made at a computer.
    const goods = goodsOfVendor(call.state, supplierOf(call).id).filter(
      ({ status, group, seriesId }) => status === 1 && !group && !seriesId,
    );
    // Both total and empty describe the whole list, so a page past the end has no data while empty
    // is still false.
    return {
      data: pageOf(goods, call.body).map((each) => supplyItem(call, each)),
      total: goods.length,
      empty: !goods.length,
    };
  },

  'GET /api/item/seller/vendor/partnership/operatorPaging': (call) => {
    // Query values are text, so a status of "0" is truthy and does filter, while an absent or
    // empty one lets every row through.
    const { cooperationMode, status } = call.query;
    const scaleOf = scaleOfProviders(call.state);
    const { id } = supplierOf(call);
    const rows = call.state.partnerships
      .filter(({ vendorId }) => vendorId === id)
      .flatMap((partnership): VendorPartnership[] => {
        const operator = providers.find(({ sellerId }) => sellerId === partnership.operatorId);
        // A partnership whose operator isn't among the providers is dropped here, before the
        // count, so it doesn't appear in total either.
        if (!operator) return [];
        const { name, mobile, area, street, industry } = contactOf(operator);
        // Until there is a contract, settlementPeriod stays undefined; with 7 settlement days it
        // reads "T+7".
        const { contract } = partnership;
        return [
          {
            industryId: industry?.id,
            name: operator.sellerName,
            address: area + street,
            salesAreaName: salesAreaOf(operator),
            contactName: name,
            contactMobile: mobile,
            ...scaleOf(operator),
            cooperationMode: partnership.cooperationMode,
            feeRate: partnership.feeRate,
            settlementPeriod: contract && `T+${contract.settlementDays}`,
            logisticsMode: partnership.logisticsMode,
            status: listCodes[partnership.status],
          },
        ];
      })
      .filter(
        (row) =>
          (!cooperationMode || row.cooperationMode === Number(cooperationMode)) &&
          (!status || row.status === Number(status)),
      );
    // The rows are filtered by their list codes before paging, so total counts the matches: status
    // 0 finds both applied and settling partnerships.
    return { data: pageOf(rows, call.query), total: rows.length };
  },

  'GET /api/item/industry/query/id': ({ query }) =>
    industries.find(({ id }) => id === Number(query.id)),
};

/**
 * An id that can't be read becomes NaN, which equals no sellerId and so counts as an unknown
 * operator.
 */
const isProvider = (id: number) => providers.some(({ sellerId }) => sellerId === id);

/** The status codes in the list of partnerships. */
const listCodes: Record<PartnershipStatus, number> = {
  applied: 0,
  settling: 0,
  covered: 1,
  ended: -1,
  refused: -2,
};

/** The terms that a supplier offers in his application. */
function termsIn({ feeRate, applicantTel, businessAdvantages, skuids, ...modes }: CoverBody) {
  const cooperationMode = oneOrTwo(modes.cooperationMode, '请选择合作模式');
  const logisticsMode = oneOrTwo(modes.logisticsMode, '请选择物流模式');
  // A fee rate is kept only for cooperation mode 2. An empty one becomes undefined, but the text
  // "0" is truthy and gives a rate of 0.
  const rate = cooperationMode === 2 && feeRate ? Number(feeRate) : undefined;
  // The range is tested in the positive and then negated so that NaN is refused too: "abc" fails
  // both comparisons.
  if (rate !== undefined && !(rate >= 0 && rate <= 100)) throw new Refusal('请输入正确的服务费率');
  if (!/^[\d-]{5,20}$/.test(applicantTel)) throw new Refusal('请输入正确的联系电话');
  if (!skuids) throw new Refusal('请选择供货商品');
  // The order mode is required only with logistics mode 2 and is dropped otherwise. The goods ids
  // arrive as one text: "200001_100120" becomes [200001, 100120].
  return {
    cooperationMode,
    logisticsMode,
    orderMode: logisticsMode === 2 ? oneOrTwo(modes.orderMode, '请选择门店配送模式') : undefined,
    feeRate: rate,
    phone: applicantTel,
    advantages: businessAdvantages,
    goodsIds: skuids.split('_').map(Number),
  };
}

/**
 * The comparison is strict, so the text "1" is refused just like a missing value.
 */
function oneOrTwo(value: unknown, message: string): 1 | 2 {
  if (value === 1 || value === 2) return value;
  throw new Refusal(message);
}

function supplyItem(call: Call, goods: Goods): SupplyGoodsItem {
  // The prices shown are ranges over the skus, so goods need at least one: Math.min of nothing is
  // Infinity.
  const prices = goods.skus.map(ownPriceOf);
  return {
    id: goods.id,
    name: goods.name,
    mainImage: mainPicture(call, goods),
    brandName: goods.brand,
    lowBasePrice: Math.min(...goods.skus.map(basePriceOf)),
    lowPrice: Math.min(...prices),
    highPrice: Math.max(...prices),
    unit: goods.unit,
  };
}
