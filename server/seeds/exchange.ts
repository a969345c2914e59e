/*
 * Fills the exchange with surplus goods offered by certified shops of one operator, and with
 * requests from shops that want them. Listings come first, because each request refers to the id
 * of a listing. One owner's shop plays both sides: it offers goods that others want, and wants
 * goods of others. A message announcing the exchange is added at the end. Without that shop
 * nothing is added at all.
 */
import { customers, otherOwners } from '../data/shops';
import type { PlatformState } from '../state';
import type { Listing } from '../state/exchange';

const HOUR = 3_600_000;
const OPERATOR = 1001;
const SHOP_OWNER = 20001;

type Surplus = Pick<
  Listing,
  'goodsName' | 'quantity' | 'unit' | 'residueValidPeriod' | 'price' | 'remark'
>;
/**
 * `as const` keeps the units and periods as literals, so that they fit the types of `Listing`; the
 * map then names the fields of each row.
 */
const surplus: Surplus[] = (
  [
    ['茶小憩冰红茶500ml', 12, '箱', '3-6个月', 36000, '整箱未拆，劲松地铁站旁自提'],
    ['山泉谷饮用天然水550ml', 30, '箱', '9个月以上', 66000, ''],
    ['仓里香原味瓜子260g', 48, '袋', '6个月以上', 28800, '店里卖得慢，换饮料也可以'],
    ['柔云抽纸超韧3层130抽', 20, '件', '9个月以上', 0, ''],
    ['禾田大豆油5L', 8, '个', '6个月以上', 39920, '可送货到朝阳区内'],
    ['麦小匠雪饼84g', 60, '包', '3个月内', 15000, '临期低价出，一起拿走再便宜一点'],
    ['动能派维生素功能饮料250ml', 5, '箱', '3-6个月', 57500, ''],
    ['清漪深层洁净洗衣液薰衣草香3kg家庭装买一赠一促销装', 16, '瓶', '9个月以上', 47840, ''],
    [
      '茶小憩凉茶310ml',
      24,
      '罐',
      '3个月内',
      6000,
      '搬店清库存，货在望京西园三区底商，工作日上午都在',
    ],
  ] as const
).map(([goodsName, quantity, unit, residueValidPeriod, price, remark]) => ({
  goodsName,
  quantity,
  unit,
  residueValidPeriod,
  price,
  remark,
}));

/** Shops that offer surplus goods, and others that want them. */
export function seedExchange(state: PlatformState, now: number) {
  // These are the arrays of the state itself, so pushing to them changes the state.
  const { listings, wants } = state.exchange;
  const shops = state.certifications.filter(
    ({ authenticationStatus, sellerId }) => authenticationStatus === '1' && sellerId === OPERATOR,
  );
  // A certification without a buyer counts as 0 and is left out.
  const ofOthers = shops.filter(({ buyerId = 0 }) => buyerId > 22000);
  const own = shops.find(({ buyerId }) => buyerId === SHOP_OWNER);
  if (!own) return;

  // `at` picks the goods, starting again after the ninth, and the status: 5, 12, 19 and so on get
  // status 2.
  const offer = (at: number, shop: (typeof shops)[number], hoursAgo: number) => {
    const goods = surplus[at % surplus.length] as Surplus;
    const listing = {
      ...goods,
      id: 15001 + listings.length,
      shopId: Number(shop.id),
      operatorId: OPERATOR,
      contactPerson: shop.contact,
      contactWay: shop.tel,
      status: at % 7 === 5 ? 2 : 1,
      updatedAt: now - hoursAgo * HOUR,
    };
    listings.push(listing);
    return listing;
  };
  const want = (listing: Listing, contact: Pick<Wanting, 'shopId' | 'name' | 'tel'>, at: number) =>
    wants.push({
      id: 15101 + wants.length,
      listingId: listing.id,
      shopId: contact.shopId,
      status: 0,
      contactPerson: contact.name,
      contactWay: contact.tel,
      updatedAt: at,
    });

  // If there are no other shops, `at % 0` is NaN, the lookup finds nothing and `own` offers these
  // too.
  const offered = Array.from({ length: 45 }, (_, at) =>
    offer(at, ofOthers[at % ofOthers.length] ?? own, 2 + at * 5),
  );
  // Shifted by 3, so the first two use 3 and 4 and get status 1. Both are needed as live listings
  // below.
  const ofShop = Array.from({ length: 23 }, (_, at) => offer(at + 3, own, 3 + at * 11));

  // Shops that only exist with the sales history can want goods, too.
  const wanting = [...customers, ...otherOwners()].slice(8, 128).map(
    ({ name, mobile, shops: [shop] = [] }): Wanting => ({
      shopId: shop?.id ?? 0,
      name,
      tel: mobile,
    }),
  );
  const [popular, seen] = ofShop;
  // At most 120 shops, one minute apart, so the earliest request is 2 hours old and still later
  // than the listing, which is 3 hours old.
  wanting.forEach((shop, at) => {
    if (popular) want(popular, shop, now - (at + 1) * 60_000);
  });
  wanting.slice(0, 3).forEach((shop, at) => {
    if (seen) want(seen, shop, now - (at + 1) * HOUR);
  });
  // Marks just the requests for the second listing; those for the first keep status 0.
  for (const each of wants) if (each.listingId === seen?.id) each.status = 1;

  // The shop itself wants these listings, one of which was delisted afterwards.
  const self = { shopId: Number(own.id), name: own.contact, tel: own.tel };
  // Position 5 is the delisted one, since 5 % 7 is 5. The requests are 2, 6 and 9 hours old, the
  // listings 7, 27 and 42.
  for (const at of [1, 5, 8]) {
    const listing = offered[at];
    if (listing) want(listing, self, now - (at + 1) * HOUR);
  }

  state.messages.push({
    messageId: 15001,
    userId: 20008,
    messageTypeId: 2,
    messageTitle: '换货专区上线啦',
    messageContent: '店里积压的货品，发布到换货专区，附近的门店帮您消化。',
    redirectUrl: '/pages/exchange_goods',
    sentAt: now - HOUR,
    isRead: false,
  });
}

/**
 * The contact of a shop that wants goods, in one shape for shops from the sales history and for
 * the owner's certified shop.
 */
type Wanting = { shopId: number; name: string; tel: string };
