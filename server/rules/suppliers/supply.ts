import { Refusal } from '../../call';
import { PLATFORM_OPERATOR, providers } from '../../data/operators';
import type { Goods, Sku } from '../../data/types';
import type { PlatformState } from '../../state';
import { goodsIn, runs } from '../deals/deals';
import { coveredBy, partnershipOf } from './partnerships';

/** Operators who sell a supplier's goods at once; the others check them first. */
const AGREE_AT_ONCE = [1001, 1004];

type Supply = Pick<PlatformState, 'goods' | 'edits'>;

/** Goods with their supplier's latest changes, which shops only see after the next release. */
const writtenGoods = ({ goods, edits }: Supply, id: number) =>
  edits.get(id)?.goods ?? goods.get(id);

export const goodsOfVendor = (state: Supply, vendorId: number): Goods[] =>
  [...state.goods.values()]
    .filter((goods) => goods.vendorId === vendorId)
    .map((goods) => writtenGoods(state, goods.id) ?? goods);

export function findOwnGoods(state: Supply, vendorId: number, id: unknown): Goods {
  const goods = writtenGoods(state, Number(id));
  if (!goods) throw new Refusal('商品不存在');
  if (goods.vendorId !== vendorId) throw new Refusal('您不能管理其他供应商的商品');
  return goods;
}

export const versionOf = ({ version = 1 }: Goods) => version;

/** The supplier's price for a unit, unless an operator has set his own. */
export const ownPriceOf = ({ price, listings }: Sku): number =>
  price ?? Object.values(listings)[0]?.price ?? 0;

/** The lowest price at which operators may sell. */
export const basePriceOf = (sku: Sku): number =>
  sku.basePrice ?? Math.round((ownPriceOf(sku) * 8) / 100) * 10;

/** The operators who sell some goods, or have taken them off their shelves; without the platform's own. */
export const listersOf = ({ goods }: Supply, { id }: Goods): number[] => [
  ...new Set(
    (goods.get(id)?.skus ?? [])
      .flatMap(({ listings }) => Object.keys(listings).map(Number))
      .filter((operatorId) => operatorId !== PLATFORM_OPERATOR),
  ),
];

/** Why a supplier can't stop or resume the sale of goods now: a presale, timed deal or group buy runs. */
export function whyBound(
  state: PlatformState,
  { id }: Goods,
  now = Date.now(),
): string | undefined {
  const deal = state.deals.find(
    (each) =>
      ['presale', 'timedDeal', 'groupBuy'].includes(each.kind) &&
      runs(state, each, now) &&
      goodsIn(state, each).has(id),
  );
  return deal && '商品正在参加预售或拼团，活动结束后才能停止或恢复销售';
}

export function switchSale(state: Supply, goods: Goods, version: unknown, status: 1 | -2) {
  if (Number(version) !== versionOf(goods)) throw new Refusal('商品信息已变更，请刷新后重试');
  const change = { status, version: versionOf(goods) + 1 };
  const edit = state.edits.get(goods.id);
  if (edit) edit.goods = { ...edit.goods, ...change };
  const listed = state.goods.get(goods.id);
  if (listed) state.goods.set(goods.id, { ...listed, ...change });
}

/** Saves a supplier's changes to goods. Operators sell the former version until he releases the new one. */
export function editGoods(state: Supply, written: Goods) {
  const before = writtenGoods(state, written.id);
  const goods = { ...written, version: before ? versionOf(before) + 1 : 1 };
  const listers = listersOf(state, goods);
  if (!listers.length) {
    state.goods.set(goods.id, goods);
    return;
  }
  const changed = goods.skus.filter((sku) => {
    const former = before?.skus.find(({ id }) => id === sku.id);
    return !former || ownPriceOf(former) !== ownPriceOf(sku);
  });
  const earlier = state.edits.get(goods.id)?.newPrices ?? [];
  state.edits.set(goods.id, {
    goods,
    operatorIds: new Set(listers),
    newPrices: new Set([...earlier, ...changed.map(({ id }) => id)]),
  });
}

/** For each operator who works with the supplier or has sold the goods: how far their release is. */
export function releasesOf(state: PlatformState, goods: Goods) {
  const listers = listersOf(state, goods);
  const outdated = state.edits.get(goods.id)?.operatorIds;
  const partners = coveredBy(state, goods.vendorId ?? 0).map(({ operatorId }) => operatorId);
  return [...new Set([...partners, ...listers])].flatMap((operatorId) => {
    const operator = providers.find(({ sellerId }) => sellerId === operatorId);
    if (!operator) return [];
    const isAsked = state.releases.some(
      (each) => each.itemId === goods.id && each.operatorId === operatorId,
    );
    const isListed = listers.includes(operatorId);
    const isOff = state.goods.get(goods.id)?.skus.some((sku) => sku.listings[operatorId]?.isOff);
    return {
      operator,
      partnership: partnershipOf(state, goods.vendorId ?? 0, operatorId),
      isAsked,
      isListed,
      isOnShelf: isListed && !isOff,
      /** Whether his shops still see the goods without the latest changes. */
      isOutdated: outdated?.has(operatorId) ?? false,
    };
  });
}

/** Offers goods to an operator, unless he already has them or still has to answer. */
export function release(state: PlatformState, goods: Goods, operatorId: number, now = Date.now()) {
  const found = releasesOf(state, goods).find(({ operator }) => operator.sellerId === operatorId);
  if (!found) throw new Refusal('该运营商尚未与您合作');
  if (found.isAsked || (found.isOnShelf && !found.isOutdated)) return;
  if (AGREE_AT_ONCE.includes(operatorId)) list(state, goods.id, operatorId, now);
  else state.releases.push({ itemId: goods.id, operatorId });
}

/** An operator's answer to a release. He can also refuse goods later, which takes them off his shelves. */
export function answerRelease(
  state: PlatformState,
  { itemId, operatorId, isPassed }: { itemId: number; operatorId: number; isPassed: boolean },
  now = Date.now(),
) {
  const isAsked = state.releases.some(
    (each) => each.itemId === itemId && each.operatorId === operatorId,
  );
  state.releases = state.releases.filter(
    (each) => each.itemId !== itemId || each.operatorId !== operatorId,
  );
  const goods = state.goods.get(itemId);
  if (!goods || (!isAsked && !listersOf(state, goods).includes(operatorId)))
    throw new Refusal('该商品没有发布给这家运营商');
  if (isPassed) list(state, itemId, operatorId, now);
  else if (!isAsked)
    state.goods.set(itemId, {
      ...goods,
      skus: goods.skus.map((sku) => changeListing(sku, operatorId, { isOff: true })),
    });
}

function changeListing(
  sku: Sku,
  operatorId: number,
  change: Partial<Sku['listings'][number]>,
): Sku {
  const listing = sku.listings[operatorId];
  if (!listing) return sku;
  return { ...sku, listings: { ...sku.listings, [operatorId]: { ...listing, ...change } } };
}

/**
 * Puts the latest version of goods on an operator's shelves. Names and pictures change for all operators,
 * prices only for him.
 */
function list(state: PlatformState, itemId: number, operatorId: number, now: number) {
  const listed = state.goods.get(itemId);
  const edit = state.edits.get(itemId);
  const written = edit?.goods ?? listed;
  if (!listed || !written) return;
  const skus = written.skus.map((sku) => {
    const listings = { ...listed.skus.find(({ id }) => id === sku.id)?.listings };
    // Also for the platform's own operator, from whom shops without a regional one buy.
    for (const id of [operatorId, PLATFORM_OPERATOR]) {
      const listing = listings[id];
      const price = ownPriceOf(sku);
      if (listing && edit?.newPrices.has(sku.id))
        state.priceChanges.push({ at: now, operatorId: id, skuId: sku.id, price });
      if (listing) listings[id] = { ...listing, isOff: false };
      else if (id === operatorId) listings[id] = { price, stock: 0 };
    }
    return { ...sku, listings };
  });
  state.goods.set(itemId, { ...written, skus });
  edit?.operatorIds.delete(operatorId);
  if (!edit?.operatorIds.size) state.edits.delete(itemId);
}
