import type { Routes } from '../call';

/** What every start of the client asks for. */
export const kernelRoutes: Routes = {
  'GET /api/user/web/current-user': () => null,
  'GET /api/user/web/current-user-authentication': () => null,
  'GET /api/trade/cart/query/count': () => ({ quantity: 0 }),
  'GET /api/web/misc/message/queryList': () => [],
  'GET /api/misc/app/version/checkNewVersion': ({ query }) => ({
    isUpgradePop: false,
    forcedUpdate: false,
    version: query.currentVersion ?? '',
    desc: '',
    storeUrl: '',
    pkgUrl: '',
  }),
  'GET /api/herd/app/config': () => ({
    pointRuleArticleId: 29,
    presellArticle: 7,
    simpleArticle: 58,
    destroyAccountId: 27,
  }),
  'GET /api/user/ov/locationv2': () => ({
    operatorId: 1001,
    location: {
      sellerId: 1001,
      province: '北京市',
      provinceId: 110000,
      city: '市辖区',
      cityId: 110100,
      region: '朝阳区',
      regionId: 110105,
    },
  }),
  'GET /api/user/web/current-user-industryid': () => 1,
  'GET /api/design/page/list': () => [],
  'GET /api/misc/app/img/findImg': () => null,
  'GET /api/misc/articles-center/article/query': ({ query }) => ({
    id: Number(query.id),
    title: '平台说明',
    content: '<p>平台说明</p>',
  }),
};
