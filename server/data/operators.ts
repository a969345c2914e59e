import { providersWithoutMall } from './providers';
import type { Operator, Vendor, Warehouse } from './types';

/** The id of the platform's own operator, who serves all shops without a regional one. */
export const PLATFORM_OPERATOR = 1;

const beijing = {
  provinceId: 110000,
  province: '北京',
  cityId: 110100,
  city: '北京市',
  regionId: 110105,
  region: '朝阳区',
};

const hangzhou = {
  provinceId: 330000,
  province: '浙江省',
  cityId: 330100,
  city: '杭州市',
  regionId: 330106,
  region: '西湖区',
};

const chengdu = {
  provinceId: 510000,
  province: '四川省',
  cityId: 510100,
  city: '成都市',
  regionId: 510107,
  region: '武侯区',
};

/** The operators with a mall, among whom shops can choose: the platform and some regional ones. */
export const operators: Operator[] = [
  {
    sellerId: PLATFORM_OPERATOR,
    sellerName: '小禾集平台',
    location: beijing,
    mallSwitch: 0,
    hasHome: false,
  },
  {
    sellerId: 1001,
    sellerName: '禾丰供应链朝阳运营中心',
    location: beijing,
    // 东城区
    otherRegionIds: [110101],
    mallSwitch: 2,
    hasHome: true,
    groupPicture: '/pictures/group/1001.svg',
    chatAgent: '10010001',
    salesman: { name: '王海涛', mobile: '13800000006' },
    factorySalesmen: [
      { name: '晨牧乳业 李静', mobile: '13900000101', avatar: '/pictures/avatar/lijing.svg' },
      { name: '北岸饮品 赵刚', mobile: '13900000102' },
    ],
  },
  {
    sellerId: 1002,
    sellerName: '禾丰供应链杭州运营中心',
    location: hangzhou,
    otherRegionIds: [330102],
    isOpenToAll: true,
    mallSwitch: 1,
    hasHome: true,
  },
  {
    sellerId: 1003,
    sellerName: '蜀禾商贸成都运营中心',
    location: chengdu,
    mallSwitch: 0,
    hasHome: false,
  },
  {
    sellerId: 1004,
    sellerName: '京禾商贸朝阳运营中心',
    location: beijing,
    mallSwitch: 0,
    hasHome: true,
  },
];

/** All regional operators, each in its own district. Suppliers sell through them. */
export const providers: Operator[] = [
  ...operators.filter(({ sellerId }) => sellerId !== PLATFORM_OPERATOR),
  ...providersWithoutMall,
];

/** Whether an operator delivers to a district. The platform delivers everywhere. */
export const deliversTo = (wanted: number, regionId: number) =>
  wanted === PLATFORM_OPERATOR ||
  operators.some(
    ({ sellerId, location, otherRegionIds }) =>
      sellerId === wanted && [location.regionId, ...(otherRegionIds ?? [])].includes(regionId),
  );

/** The name of an operator's area, such as "浙江省杭州市西湖区" or "北京市朝阳区". */
export const salesAreaOf = ({ location: { province, city, region } }: Operator) =>
  `${city.startsWith(province) ? '' : province}${city}${region}`;

export const vendors: Vendor[] = [
  { id: 20005, name: '绿源食品旗舰店', address: '浙江省杭州市西湖区西溪路 556 号绿源食品园' },
  { id: 20019, name: '青禾食品旗舰店', address: '江苏省南京市江宁区禾田路 18 号' },
  { id: 20020, name: '小禾演示旗舰店', address: '浙江省杭州市西湖区文三路 90 号' },
];

/** An operator's freight. Only one operator charges it to members, too. */
const freightOf = (sellerId: number) =>
  sellerId === 1004
    ? { fee: 600, freeFrom: 20000 }
    : { fee: 0, freeFrom: 0, isWaivedForMembers: true };

/** The seller of goods: the supplier, if he sends them himself, or else the operator. */
export function sellerOf(vendorId: number | undefined, operatorId: number) {
  const vendor = vendors.find(({ id }) => id === vendorId);
  const operator = operators.find(({ sellerId }) => sellerId === operatorId);
  return {
    id: vendor?.id ?? operatorId,
    name: vendor?.name ?? operator?.sellerName,
    logisticsMode: vendor ? 2 : 1,
  };
}

/** A warehouse for each operator, and one for each supplier who sells in his area. */
export const warehouses: Warehouse[] = [...operators, ...providersWithoutMall].flatMap(
  ({ sellerId, sellerName }) => [
    {
      code: `W${sellerId}`,
      name: `${sellerName}仓`,
      operatorId: sellerId,
      minAmount: 0,
      freight: freightOf(sellerId),
    },
    ...vendors.map(({ id, name }) => ({
      code: `W${sellerId}-${id}`,
      name,
      operatorId: sellerId,
      vendorId: id,
      minAmount: 8000,
      freight: { fee: 800, freeFrom: 9900, isWaivedForMembers: sellerId !== 1004 },
    })),
  ],
);
