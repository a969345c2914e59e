/*
 * Runs a board where certified shops under one operator offer surplus goods and mark the offers
 * they want. The state is two arrays, listings and wants, joined by a want's listingId. Handlers
 * that act for a shop resolve it through shopOf first, and those that change a listing go through
 * ownListing, so ownership is settled before anything is written. Lists leave through drawPage,
 * which sorts and cuts them, and drawListing, which adds figures that depend on the viewing shop.
 * Broken rules are thrown as a Refusal, before the arrays are touched.
 */
import type { Page } from '@/components/list/requestPage';
import type { ExchangeListing, WantRecord } from '@/exchange/api';
import { SHELF_LIVES } from '@/exchange/constants';
import { type Call, Refusal, type Routes, userOf } from '../call';
import { pageOf } from '../rules/pages';
import { currentRelation } from '../rules/people/relations';
import type { PlatformState } from '../state';
import type { Listing } from '../state/exchange';
import { nextId } from '../state/ids';

/** The exchange, where shops of the same operator offer each other surplus goods. */
export const exchangeRoutes: Routes = {
  'POST /api/item/goods/exchange/operator/page': (call): Page<ExchangeListing> => {
    const { shopId, operatorId } = shopOf(call);
    const others = call.state.exchange.listings.filter(
      (listing) => listing.operatorId === operatorId && listing.shopId !== shopId,
    );
    return drawPage(call, others, (listing) => drawListing(call.state, listing, shopId));
  },

  'POST /api/item/goods/exchange/user/page': (call): Page<ExchangeListing> => {
    const { shopId } = shopOf(call);
    const own = call.state.exchange.listings.filter((listing) => listing.shopId === shopId);
    return drawPage(call, own, (listing) => drawListing(call.state, listing, shopId));
  },

  'POST /api/item/goods/want/record/user/page': (call): Page<WantRecord> => {
    const { shopId } = shopOf(call);
    const { wants, listings } = call.state.exchange;
    const own = wants.filter((want) => want.shopId === shopId);
    // Renaming the want's own shopId to _ drops it from the answer and keeps it from hiding the
    // outer shopId, which drawListing needs as the viewer. If no listing has the id, goods is
    // undefined.
    return drawPage(call, own, ({ listingId, shopId: _, ...want }) => {
      const listing = listings.find(({ id }) => id === listingId);
      return { ...want, goods: listing && drawListing(call.state, listing, shopId) };
    });
  },

  'POST /api/item/goods/want/record/goods/page': (call): Page<WantRecord> => {
    // Wants carry a contact person and phone number, so ownListing must come first: it refuses
    // everyone but the shop that published the listing.
    const { id } = ownListing(call, call.body.exchangeGoodsId);
    const wants = call.state.exchange.wants.filter(({ listingId }) => listingId === id);
    return drawPage(call, wants, ({ listingId: _, shopId: __, ...want }) => want);
  },

  'POST /api/item/goods/want/record/create': (call) => {
    const { shopId, operatorId, contact } = shopOf(call);
    const { wants, listings } = call.state.exchange;
    const listing = listings.find(({ id }) => id === Number(call.body.exchangeGoodsId));
    // Refuses an unknown id and another operator's listing alike, because the optional chaining
    // yields undefined for the former. The lines below rely on listing being defined.
    if (listing?.operatorId !== operatorId) throw new Refusal('该货品已被删除');
    if (listing.shopId === shopId) throw new Refusal('这是您自己发布的货品');
    if (listing.status !== 1) throw new Refusal('该货品已下架');
    // Keeps to one want per shop and listing, which is why wantCount in drawListing can be read as
    // a number of shops.
    if (wants.some((want) => want.shopId === shopId && want.listingId === listing.id))
      throw new Refusal('您已想要该货品，可在“收藏”中查看');
    // Status 0 marks the want as unread for the listing's owner. phoneIn runs while the object is
    // being built, so a bad number throws before push and no want is stored.
    wants.push({
      id: nextId(call.state),
      listingId: listing.id,
      shopId,
      status: 0,
      contactPerson: contact,
      contactWay: phoneIn(call.body.contactWay),
      updatedAt: Date.now(),
    });
    return true;
  },

  'POST /api/item/goods/want/record/delete': (call) => {
    const { shopId } = shopOf(call);
    const { exchange } = call.state;
    const want = exchange.wants.find(({ id }) => id === Number(call.body.id));
    if (want?.shopId !== shopId) throw new Refusal('该收藏不存在');
    // The filtered array has to be assigned to the exchange object; a destructured wants variable
    // would leave the state unchanged.
    exchange.wants = exchange.wants.filter((each) => each !== want);
    return true;
  },

  'POST /api/item/goods/want/record/update': (call) => {
    const { id } = ownListing(call, call.body.exchangeGoodsId);
    // One call sets the status on the whole set of wants for this listing. Once none of them has
    // status 0, drawListing stops reporting the listing as unread. updatedAt stays as it is, so
    // the order of the want lists doesn't shift.
    for (const want of call.state.exchange.wants)
      if (want.listingId === id) want.status = Number(call.body.status);
    return true;
  },

  'POST /api/item/goods/exchange/create': (call) => {
    const { shopId, operatorId } = shopOf(call);
    // read goes first in the object: it throws on bad input before an id is drawn, and the
    // server's own fields after it have the last word.
    call.state.exchange.listings.push({
      ...read(call.body),
      id: nextId(call.state),
      shopId,
      operatorId,
      status: 1,
      updatedAt: Date.now(),
    });
    return true;
  },

  'POST /api/item/goods/exchange/update': (call) => {
    const listing = ownListing(call, call.body.id);
    // read returns neither id, shop nor status, so an edit can't move a listing to another shop or
    // put it back on offer. It also finishes its checks before Object.assign starts, so a refused
    // edit leaves the listing whole. The new updatedAt brings it to the front of the lists.
    Object.assign(listing, read(call.body), { updatedAt: Date.now() });
    return true;
  },

  'POST /api/item/goods/exchange/update/status': (call) => {
    const listing = ownListing(call, call.body.id);
    const status = Number(call.body.status);
    // Number turns a missing status into NaN, which is refused here too. Of the two values, 1 is
    // the one that lets other shops add a want.
    if (status !== 1 && status !== 2) throw new Refusal('货品状态有误');
    Object.assign(listing, { status, updatedAt: Date.now() });
    return true;
  },

  'POST /api/item/goods/exchange/delete': (call) => {
    const listing = ownListing(call, call.body.id);
    const { exchange } = call.state;
    exchange.listings = exchange.listings.filter((each) => each !== listing);
    // The wants go together with their listing; otherwise they would stay in the shops' want lists
    // with no goods to show.
    exchange.wants = exchange.wants.filter(({ listingId }) => listingId !== listing.id);
    return true;
  },

  'GET /api/item/goods/exchange/check/content': (call) => {
    userOf(call);
    return { result: forbiddenIn(call.query.content) };
  },

  'POST /api/item/goods/exchange/operate/log/create': () => true,
};

const FORBIDDEN = ['香烟', '处方药', '假货', '高仿', '赌博'];
/**
 * Returns the first match in the order of the list, not of the text: '高仿香烟' gives '香烟'. With no
 * match it returns an empty string, which read relies on as a false condition.
 */
const forbiddenIn = (text = '') => FORBIDDEN.find((word) => text.includes(word)) ?? '';

/** The certified shop in which the visitor works. */
function shopOf(call: Call) {
  userOf(call);
  const relation = currentRelation(call);
  // The relation's authId becomes the shopId of listings and wants. Users whose current relations
  // share an authId therefore act as one shop here, whoever of them published the goods.
  if (!relation?.authId || relation.authenticationStatus !== '1')
    throw new Refusal('门店通过认证后才能换货');
  const papers = call.state.certifications.find(({ id }) => id === relation.authId);
  return {
    shopId: relation.authId,
    operatorId: relation.sellerId,
    contact: papers?.contact ?? '',
  };
}

/**
 * Accepts the id as text or number and returns the object held in the state, not a copy, so
 * callers change the listing by assigning to it. A missing listing and one of another shop get the
 * same refusal.
 */
function ownListing(call: Call, id: unknown): Listing {
  const { shopId } = shopOf(call);
  const listing = call.state.exchange.listings.find((each) => each.id === Number(id));
  if (listing?.shopId !== shopId) throw new Refusal('该货品已被删除');
  return listing;
}

/** Draws a page of rows, the newest first. */
function drawPage<Row extends { id: number; updatedAt: number }, Drawn>(
  { body }: Call,
  rows: Row[],
  draw: (row: Row) => Drawn,
): Page<Drawn> {
  // Rows changed in the same millisecond fall back to the higher id, so pages keep a steady order:
  // with equal times, id 9 comes before id 7. The total counts the rows before the cut, and draw
  // runs just for the rows on the page.
  const sorted = rows.toSorted((a, b) => b.updatedAt - a.updatedAt || b.id - a.id);
  return { data: pageOf(sorted, body).map(draw), total: rows.length };
}

function drawListing(
  { exchange }: PlatformState,
  { shopId, operatorId: _, ...listing }: Listing,
  viewerId: number,
): ExchangeListing {
  // The result depends on who looks: collectStatus tells whether the viewer wants the goods, while
  // isUnread can be true just for the shop that published them.
  const wants = exchange.wants.filter(({ listingId }) => listingId === listing.id);
  return {
    ...listing,
    collectStatus: wants.some((want) => want.shopId === viewerId) ? 1 : 0,
    wantCount: wants.length,
    isUnread: shopId === viewerId && wants.some(({ status }) => status === 0),
  };
}

function phoneIn(value: unknown) {
  if (!/^\d{11}$/.test(String(value))) throw new Refusal('请输入正确手机号');
  return String(value);
}

/**
 * Turns a request body into the editable fields of a listing, or throws. The body's other fields
 * are dropped, which lets create and update spread the result. The phone number is checked while
 * the object is built, so its refusal comes ahead of those for name, quantity or price.
 */
function read(body: Record<string, unknown>) {
  const text = (name: string) => String(body[name] ?? '').trim();
  const listing = {
    goodsName: text('goodsName'),
    quantity: Number(body.quantity),
    unit: text('unit'),
    residueValidPeriod: text('residueValidPeriod'),
    price: Number(body.price),
    contactPerson: text('contactPerson'),
    contactWay: phoneIn(body.contactWay),
    remark: text('remark'),
  };
  const { goodsName, quantity, unit, price } = listing;
  if (!goodsName || goodsName.length > 40) throw new Refusal('请填写货品名称，最多40个字');
  if (!(Number.isInteger(quantity) && quantity >= 1 && quantity <= 999))
    throw new Refusal('数量应为1至999');
  if (!unit || unit.length > 3) throw new Refusal('请选择单位');
  if (!SHELF_LIVES.some((each) => each === listing.residueValidPeriod))
    throw new Refusal('请选择剩余效期');
  // The price is in hundredths of a yuan: the upper limit of 9999 yuan is 9999 × 100 = 999900.
  // Fractions and NaN fail the integer test.
  if (!(Number.isInteger(price) && price >= 0 && price <= 999900))
    throw new Refusal('出货价应为0至9999元');
  if (forbiddenIn(goodsName + listing.contactPerson))
    throw new Refusal('平台不允许发布含有敏感词信息的内容，请修改');
  return listing;
}
