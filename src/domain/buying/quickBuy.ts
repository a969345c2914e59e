import { toast } from '@/components/overlay/toast';
import { getItemDynamicInfo } from '@/domain/goods/api';
import { getItemComboStaticInfo } from '@/domain/goods/itemData';
import { GONE, isMultiSku, opensOwnPage } from '@/domain/goods/rules';
import {
  formatProviderDynamicData,
  type ItemDynamicData,
  type ItemStaticData,
} from '@/domain/goods/shapeItem';
import type { MakeUpSkuData, MallGoodsItem } from '@/domain/goods/types';
import type { Customer } from '@/domain/session/customer';
import { deviceEvents } from '@/kernel/events';
import { NavigationService } from '@/kernel/navigation';
import { insist, refusal } from '@/kernel/request';
import { type Add, follow } from './adds';
import { addToCart, cartLineOf, leadToLogin } from './addToCart';
import { getCartSearchSku } from './api';
import { addedEvent } from './events';
import { gatheredPieces } from './gatheredPieces';

/** Goods as any list has them: named by `itemId` or by `id`. */
export type QuickBuyGoods = Partial<
  Pick<MallGoodsItem, 'id' | 'name' | 'mainImage' | 'skuNum' | 'activities'>
> & {
  itemId?: number;
  operatorId?: number | string;
  /** Tell the cards of one item apart: see `addedEvent`. */
  emitTime?: number;
  emitSource?: string;
  /** The pieces of quick taps: the quantity to start with. */
  clickCartCount?: number;
  /** Called with false when the card can stop showing that it loads. */
  toggleLoad?: (isLoading: boolean) => void;
};

export type QuickBuyOptions = {
  /** For whom a salesman orders. */
  customer?: Customer;
  /** The activity on whose page the goods stand; that of the current route unless it is named. */
  activityId?: number | string;
  /** After an add, with its pieces. */
  onAdded?: (quantity: number) => void;
  /** Called once at the end, whether anything was added or not. */
  onEnd?: () => void;
};

export type StockSku = MakeUpSkuData['withStockSku'][number];
export type SkuData = { staticData: ItemStaticData; dynamicData: ItemDynamicData };
export type ChosenSku = { sku: StockSku; quantity: number };

/** Goods with several SKUs, of which the user chooses one on the sheet. */
type Question = {
  goods: QuickBuyGoods;
  customer?: Customer;
  skus: MakeUpSkuData;
  /** The SKU that is chosen when the sheet opens. */
  first: StockSku;
  firstData: SkuData;
};
export type SkuQuestion = Question & {
  id: number;
  /** Closes the sheet; without an SKU nothing is added. */
  answer: (chosen?: ChosenSku) => void;
};

type Host = {
  /** Covers the page while the SKUs are loading. */
  cover: (isCovered: boolean) => void;
  /** Loads the code of the sheet. */
  prepare: () => Promise<void>;
  show: (question: SkuQuestion | undefined) => void;
};

let host: Host | undefined;

/** Called by `QuickBuyHost`, which shows the sheet. */
export function setQuickBuyHost(newest: Host | undefined): void {
  host = newest;
}

/**
 * Puts goods of a list into the cart: at once where there is one SKU, else the user chooses on a
 * sheet. A presale opens its page. Guests are led to the login.
 */
export async function quickBuy(goods: QuickBuyGoods, options: QuickBuyOptions = {}): Promise<void> {
  const { customer, onAdded, onEnd } = options;
  const isSlow = Number(goods.skuNum) > 1;
  // The page is covered while SKUs are loading: another tap can only be the second of a double tap.
  const isTwice = isSlow && covers > 0;
  if (isSlow) cover(1);
  const question = await follow(goods.name, customer, async (add) => {
    // The request client tells a failure.
    const found = isTwice ? undefined : await search(goods, options).catch(() => undefined);
    if (isSlow) cover(-1);
    goods.toggleLoad?.(false);
    if (found && 'firstData' in found) return found;
    if (found && (await put(found, add))) onAdded?.(found.quantity);
    return undefined;
  });
  const chosen = question && (await ask(question));
  if (chosen && (await put(chosen))) {
    // Only after a choice on the sheet: for goods with one SKU, the card has shown each tap already.
    deviceEvents.emit(addedEvent(goods), chosen.quantity);
    onAdded?.(chosen.quantity);
  }
  onEnd?.();

  function put({ sku, quantity }: ChosenSku, add?: Add) {
    return addToCart(cartLineOf(sku.skuInfo, quantity, goods.name), customer, { add });
  }
}

async function search(
  goods: QuickBuyGoods,
  { customer, activityId }: QuickBuyOptions,
): Promise<ChosenSku | Question | undefined> {
  if (leadToLogin()) return undefined;
  const { id, itemId = id, operatorId, clickCartCount } = goods;
  if (itemId === undefined) return undefined;
  if (opensOwnPage(goods)) {
    NavigationService.push('ItemDetail', { itemId, operatorId, ...customer });
    return undefined;
  }
  const page = NavigationService.getPageKey();
  const found = getCartSearchSku({
    itemId,
    operatorId,
    activityId: activityId ?? activityInFront(),
    channelId: customer?.customerChannelId,
  });
  const skus = await insist(found, GONE);
  const [first] = skus.withStockSku;
  if (!first) {
    toast.info('商品已售罄');
    return undefined;
  }
  if (!isMultiSku(skus)) {
    const isMultiple = skus.itemInfo.extra?.supportOverlay === 1;
    const sku = { ...first.skuInfo, isMultiple };
    return { sku: first, quantity: await gatheredPieces(clickCartCount, sku, customer) };
  }
  const [shown] = await Promise.all([loadShown(skus, first, customer), prepareSheet()]);
  // No sheet for a user who has left the page meanwhile.
  return page === NavigationService.getPageKey() ? { goods, customer, skus, ...shown } : undefined;
}

/** Activity pages take their activity as a parameter. */
const activityInFront = (): number | string => {
  const params = NavigationService.getParams() as { activityId?: number | string } | undefined;
  return params?.activityId ?? '';
};

const prepareSheet = () =>
  host?.prepare().catch((reason) => {
    toast.info('加载失败，请重试');
    throw reason;
  });

export const minimumOf = ({ skuInfo }: StockSku): number => skuInfo.areaSku?.minQuantity || 1;

/** Loads what the sheet shows of an SKU; `known` is the item's own data, if it is loaded already. */
export const loadSku = async (
  { skuInfo }: StockSku,
  customer: Customer | undefined,
  known?: ItemStaticData,
): Promise<SkuData> => (await load(skuInfo, skuInfo.id, customer, known)).data;

/** Loads the SKU whose price the card shows, which the platform names: the sheet opens with it. */
async function loadShown(
  { withStockSku }: MakeUpSkuData,
  other: StockSku,
  customer: Customer | undefined,
): Promise<Pick<Question, 'first' | 'firstData'>> {
  const { skuId, data } = await load(other.skuInfo, undefined, customer);
  const first = withStockSku.find(({ skuInfo }) => skuInfo.id === skuId);
  return first
    ? { first, firstData: data }
    : { first: other, firstData: await loadSku(other, customer, data.staticData) };
}

async function load(
  { itemId, areaSku }: StockSku['skuInfo'],
  skuId: number | undefined,
  customer: Customer | undefined,
  known?: ItemStaticData,
) {
  const operatorId = areaSku?.operatorId;
  const query = {
    ...(skuId ? { skuId } : { itemId }),
    operatorId,
    authId: customer?.authId,
    customerId: customer?.buyerId,
    channelId: customer?.customerChannelId,
  };
  const [{ itemStaticData: staticData }, render] = await Promise.all([
    known ? { itemStaticData: known } : getItemComboStaticInfo(itemId, operatorId, false),
    getItemDynamicInfo(query),
  ]);
  if (!staticData) throw refusal(GONE);
  const shownId = skuId ?? render.selectedSkuId;
  const dynamicData = formatProviderDynamicData(shownId, render, staticData.skusInfo);
  return { skuId: shownId, data: { staticData, dynamicData } };
}

let covers = 0;
function cover(change: 1 | -1) {
  covers += change;
  host?.cover(covers > 0);
}

let questions = 0;
let endLast = () => {};

/** One sheet at a time: an earlier one ends without an answer. */
function ask(question: Question): Promise<ChosenSku | undefined> {
  endLast();
  return new Promise((resolve) => {
    if (!host) return resolve(undefined);
    const answer = (chosen?: ChosenSku) => {
      host?.show(undefined);
      resolve(chosen);
    };
    endLast = () => resolve(undefined);
    host.show({ ...question, id: ++questions, answer });
  });
}
