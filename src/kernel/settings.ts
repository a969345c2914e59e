/**
 * What a deployment decides. A build sets values with the environment variable
 * EXPO_PUBLIC_SETTINGS, a web host by defining `__SETTINGS__` before the script of the
 * page runs; both hold a partial record of the same shape, the page's wins.
 */
export type Settings = {
  /** The platform whose behaviour the client shows; by default the one it runs on. */
  behaviour: 'android' | 'ios' | 'web' | undefined;
  environment: 'development' | 'test' | 'staging' | 'production';
  /** Base URLs of the two servers, without a trailing "/". */
  buyerUrl: string;
  supplierUrl: string;
  /** The app's own URL scheme, without "://". */
  scheme: string;
  /** Lets stand-ins answer for the phone's abilities and outside SDKs that the build lacks. */
  standIns: boolean;
  /** The platform's key for login fields: 16 characters, AES key and initialisation vector. */
  fieldKey: string;
  /** The app's keys at the carrier login service; the web page uses the Android one. */
  oneKeyLoginKeys: { ios: string; android: string };
  /** The platform's service phone until its configured number has arrived. */
  servicePhone: string;
  /**
   * Where suppliers and operators work at a computer, without a trailing "/", and the password that
   * their accounts have until they change it.
   */
  backOffice: { supplierUrl: string; operatorUrl: string; firstPassword: string };
  /** Login name of the supplier who sees a sample among his activities, to show it to others. */
  demoAccount: string;
  /** The outside customer-service chat, and whom it reaches where an operator has no own agent. */
  chat: { url: string; accessId: string; agent: string; peerId: string };
  /**
   * The service in which shops sell across businesses: its web pages, without a trailing "/", its
   * app's scheme, and what calls are signed with.
   */
  crossBusiness: { url: string; scheme: string; signingKey: string };
  /** The mini program in which wine is bottled to order, by both names that the chat app has for it. */
  customWine: { accountId: string; appId: string };
  /** The outside map service: where it answers, without a trailing "/", and this client's key. */
  mapService: { url: string; key: string };
  /** What the about pages say at their foot, and where the public record can be looked up. */
  imprint: {
    copyright: string;
    companies: readonly string[];
    rights: string;
    record: string;
    recordUrl: string;
  };
  /** The registrable domain of the platform's web hosts. */
  domain: string;
  /** This client's key among the platform's apps: a header of every request. */
  appkey: string;
  /** The key that some requests carry in their body instead. */
  bodyAppkey: string;
  /** Names of the platform's apps by their keys. */
  appNames: Record<string, string>;
  /** Where the browser goes to download the app. */
  downloadUrl: string;
  /** Address of the picture store, without a trailing "/". */
  pictureUrl: string;
  /** Where an outside service keeps the couriers' logos, without a trailing "/". */
  courierLogoUrl: string;
  /** Where published packages lie as `<package>@<version>/<file>`, without a trailing "/". */
  packageUrl: string;
  /** Account of the platform's mini program in the chat app, to which shared cards lead. */
  miniProgram: string;
  /** The mini program's key for links that browsers open. */
  miniProgramKey: string;
  /** The source of coupons that only count for some brands: their cards name the brands. */
  brandCouponSource: string;
  /** An outside brand's club: its name, the path that tells whether a shop may join, and its banner. */
  brandClub: { name: string; configPath: string; banner: string };
  /** The platform's own web page: the only linked page that guests see without a login. */
  openPage: string;
  /** Opens a page address, appended to it, in the outside learning app. */
  learningAppLink: string;
};

const defaults: Settings = {
  behaviour: undefined,
  environment: 'production',
  buyerUrl: 'https://m.xiaohe.example',
  supplierUrl: 'https://vendor.xiaohe.example',
  scheme: 'xiaohe',
  standIns: false,
  fieldKey: 'xiaohe-login-key',
  oneKeyLoginKeys: { ios: '5f0c3a9e17d24b86a1c0e7d3', android: '8b41d6f2c95e4a07b3e8120f' },
  servicePhone: '4008006688',
  backOffice: {
    supplierUrl: 'https://supplier.xiaohe.example',
    operatorUrl: 'https://operator.xiaohe.example',
    firstPassword: 'xiaohe123',
  },
  demoAccount: 'xiaohe-demo',
  chat: {
    url: 'https://chat.xiaohe.example/wapchat.html',
    accessId: '3b9d5c1e-7a42-4f0b-9c68-d21e5fa07b34',
    agent: '10052522',
    peerId: '10052523',
  },
  crossBusiness: {
    url: 'https://shop.rongcaihui.example',
    scheme: 'rongcaihui',
    signingKey: 'xh-cross-business-key',
  },
  customWine: { accountId: 'gh_5e83c1d70fa9', appId: 'wx5e83c1d70fa92b46' },
  mapService: { url: 'https://maps.xiaohe.example', key: '4e1f7a90c3d85b26e07a9d14f83b6c52' },
  imprint: {
    copyright: 'Copyright © 2020-2027 小禾集',
    companies: ['小禾集（北京）供应链管理有限公司', '小禾集（杭州）科技有限公司'],
    rights: '版权所有',
    record: '京ICP备00000000号-1A',
    recordUrl: 'https://records.xiaohe.example',
  },
  domain: 'xiaohe.example',
  appkey: 'qrbwsama',
  bodyAppkey: 'riredeve',
  appNames: { qrbwsama: '小禾集App' },
  downloadUrl: 'https://m.xiaohe.example/download',
  pictureUrl: 'https://pictures.xiaohe.example',
  courierLogoUrl: 'https://couriers.xiaohe.example',
  packageUrl: 'https://packages.xiaohe.example',
  miniProgram: 'gh_4c81f2a90b37',
  miniProgramKey: 'wx7d20c5e1f94ab863',
  brandCouponSource: 'BRAND_CLUB',
  brandClub: {
    name: '北岸会员俱乐部',
    configPath: '/api/promotion/web/brandClub/config',
    banner: 'appLumo/brand-club-banner.png',
  },
  openPage: 'https://www.xiaohe.example/about',
  learningAppLink: 'learning://open?url=',
};

const ofBuild: Partial<Settings> = JSON.parse(process.env.EXPO_PUBLIC_SETTINGS || '{}');
const ofPage = (globalThis as { __SETTINGS__?: Partial<Settings> }).__SETTINGS__;

export const settings: Readonly<Settings> = { ...defaults, ...ofBuild, ...ofPage };
