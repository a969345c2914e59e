import { appPicture } from '@/kernel/pictureUrls';
import {
  goodsInterflowItem2,
  LUMOAGENCYLONG,
  LUMOBRANDLONG,
  LUMOMODELLONG,
  partnerItem2,
  retailItem2,
  supplyChainItem2,
} from './guestPictures';
import type { Introduction } from './introductions';

/** How a phone opens a product; browsers lead to the pages from which it is installed. */
export type Opening = {
  /** The method of the app's native Android module that opens the product. */
  openMethod: string;
  downloadUrl: string;
  storeUrl: string;
} & (
  | { kind: 'app'; scheme: string; installedFlag: string }
  | { kind: 'miniProgram'; accountId: string; path: string }
);

export type SiblingProduct = Introduction & {
  /** The picture of its tile. */
  picture: string;
  /** The number to call with questions about it. */
  phone: string;
  /** Missing if the product has no app or mini program. */
  opening?: Opening;
};

const pages = (name: string) => ({
  downloadUrl: `https://apps.xiaohe.example/${name}`,
  storeUrl: `https://apps.xiaohe.example/${name}/ios`,
});

const mainApp: Opening = {
  kind: 'app',
  scheme: 'xiaohesupply',
  installedFlag: 'isSupplyInstalled',
  openMethod: 'openSupply',
  ...pages('supply'),
};
const cloudShop: Opening = {
  kind: 'miniProgram',
  accountId: 'gh_7d20b5e19c64',
  path: '/pages/index/index',
  openMethod: 'openCloudShop',
  ...pages('cloud'),
};
const trade: Opening = {
  kind: 'miniProgram',
  accountId: 'gh_1fa86c03e752',
  path: '/pages/market/index',
  openMethod: 'openTrade',
  ...pages('trade'),
};

/** The other apps and mini programs of the platform's maker. */
export const siblings: readonly SiblingProduct[] = [
  {
    title: '小禾供应链',
    imgUrl: appPicture('introduce-supply.png'),
    picture: appPicture('tile-supply.png'),
    phone: '4008006601',
    opening: mainApp,
  },
  {
    title: '小禾云店',
    imgUrl: appPicture('introduce-cloud.png'),
    picture: appPicture('tile-cloud.png'),
    phone: '4008006602',
    opening: cloudShop,
  },
  {
    title: '小禾商贸',
    imgUrl: appPicture('introduce-trade.png'),
    picture: appPicture('tile-trade.png'),
    phone: '4008006603',
    opening: trade,
  },
  {
    title: '小禾优品',
    imgUrl: appPicture('introduce-select.png'),
    picture: appPicture('tile-select.png'),
    phone: '4008006604',
  },
  {
    title: '小禾医采',
    imgUrl: appPicture('introduce-pharmacy.png'),
    picture: appPicture('tile-pharmacy.png'),
    phone: '4008006605',
    opening: {
      kind: 'app',
      scheme: 'xiaohepharmacy',
      installedFlag: 'isPharmacyInstalled',
      openMethod: 'openPharmacy',
      ...pages('pharmacy'),
    },
  },
  {
    title: '小禾家电',
    imgUrl: appPicture('introduce-appliances.png'),
    picture: appPicture('tile-appliances.png'),
    phone: '4008006606',
    opening: {
      kind: 'miniProgram',
      accountId: 'gh_b94e37d6a018',
      path: '/pages/service/index',
      openMethod: 'openAppliances',
      ...pages('appliances'),
    },
  },
];

/** The services for shops that the home offers to guests. */
export const services: readonly SiblingProduct[] = [
  {
    title: '供应链服务',
    imgUrl: LUMOMODELLONG,
    picture: supplyChainItem2,
    phone: '4008006601',
    opening: mainApp,
  },
  {
    title: '智慧门店',
    imgUrl: LUMOBRANDLONG,
    picture: retailItem2,
    phone: '4008006602',
    opening: cloudShop,
  },
  {
    title: '城市合伙人',
    imgUrl: LUMOAGENCYLONG,
    picture: partnerItem2,
    phone: '4008006607',
  },
  {
    title: '货品互通',
    imgUrl: appPicture('interflow-long.png'),
    picture: goodsInterflowItem2,
    phone: '4008006603',
    opening: trade,
  },
];

export const SIBLING_PRODUCTS = [...siblings, ...services];
