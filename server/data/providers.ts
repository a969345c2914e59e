/*
 * Expands a compact table into full operator records, deriving the ids of province and city from
 * the district code. operators.ts uses the result while it loads, for its providers and
 * warehouses, so importing a value from there would make a cycle; the import here is only a type.
 * deliversTo searches just the operators with a mall, so it is false for these.
 */
import type { Operator } from './types';

type Row = [
  sellerId: number,
  sellerName: string,
  province: string,
  city: string,
  regionId: number,
  region: string,
];

/** Regional operators without a mall. Shops can't choose them, but suppliers sell through them. */
const rows: Row[] = [
  [1101, '粤禾供应链深圳运营中心', '广东省', '深圳市', 440305, '南山区'],
  [1102, '苏禾供应链南京运营中心', '江苏省', '南京市', 320106, '鼓楼区'],
  [1103, '沪禾商贸浦东运营中心', '上海', '上海市', 310115, '浦东新区'],
  [1104, '鲁禾商贸济南运营中心', '山东省', '济南市', 370102, '历下区'],
  [1105, '豫禾供应链郑州运营中心', '河南省', '郑州市', 410105, '金水区'],
  [1106, '楚禾商贸武汉运营中心', '湖北省', '武汉市', 420106, '武昌区'],
  [1107, '湘禾商贸长沙运营中心', '湖南省', '长沙市', 430111, '雨花区'],
  [1108, '闽禾供应链厦门运营中心', '福建省', '厦门市', 350203, '思明区'],
  [1109, '徽禾商贸合肥运营中心', '安徽省', '合肥市', 340104, '蜀山区'],
  [1110, '冀禾商贸石家庄运营中心', '河北省', '石家庄市', 130102, '长安区'],
  [1111, '秦禾供应链西安运营中心', '陕西省', '西安市', 610113, '雁塔区'],
  [1112, '粤禾供应链广州运营中心', '广东省', '广州市', 440106, '天河区'],
  [1113, '苏禾供应链苏州运营中心', '江苏省', '苏州市', 320508, '姑苏区'],
  [1114, '甬禾商贸宁波运营中心', '浙江省', '宁波市', 330212, '鄞州区'],
  [1115, '渝禾商贸渝中运营中心', '重庆', '重庆市', 500103, '渝中区'],
  [1116, '鲁禾商贸青岛运营中心', '山东省', '青岛市', 370202, '市南区'],
  [1117, '辽禾供应链沈阳运营中心', '辽宁省', '沈阳市', 210102, '和平区'],
  [1118, '闽禾供应链福州运营中心', '福建省', '福州市', 350102, '鼓楼区'],
  [1119, '蜀禾商贸绵阳运营中心', '四川省', '绵阳市', 510703, '涪城区'],
  [1120, '赣禾商贸南昌运营中心', '江西省', '南昌市', 360102, '东湖区'],
  [1121, '豫禾供应链洛阳运营中心', '河南省', '洛阳市', 410305, '涧西区'],
];

/** The province or city above a district, whose id is the beginning of the district's. */
const above = (regionId: number, digits: number) =>
  Math.floor(regionId / 10 ** digits) * 10 ** digits;

/**
 * Clearing digits from the right gives the levels above: 440305 yields province 440000 and city
 * 440300. This needs district codes of six digits, and saves two columns in the table.
 */
export const providersWithoutMall: Operator[] = rows.map(
  ([sellerId, sellerName, province, city, regionId, region]) => ({
    sellerId,
    sellerName,
    location: {
      provinceId: above(regionId, 4),
      province,
      cityId: above(regionId, 2),
      city,
      regionId,
      region,
    },
    mallSwitch: 0,
    hasHome: false,
  }),
);
