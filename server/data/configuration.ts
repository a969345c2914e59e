/** Settings of the platform's staff. All except plain texts are sent as JSON. */
export const configuration = (origin: string): Record<string, unknown> => ({
  kefuNumber: { kefuNumber: '4008006688' },
  /** Lists of the restocking tab, above the categories. */
  common_activity: [
    { name: '今日特惠', commonType: 'FEATURED_DEAL' },
    { name: '为你推荐', commonType: 'RECOMMEND_TO_YOU' },
    { name: '智能补货', commonType: 'RECOMMEND_SMART' },
  ],
  homePageIcon: [1001, 1002, 1004].map((operatorId) => ({
    operatorId,
    url: `${origin}/pictures/operator/${operatorId}.svg`,
    customHomeHeadImg: operatorId === 1001 ? `${origin}/pictures/header/home.svg` : '',
    customMeHeadImg: operatorId === 1001 ? `${origin}/pictures/header/me.svg` : '',
  })),
  /** The picture that guests see on the home. */
  unlogPicture: `${origin}/pictures/banner/welcome.svg`,
  /** Operators whose shops can change their delivery addresses themselves. */
  updateAddressSwitch: [1, 1001],
  collectAccount: {
    username: '小禾集（北京）供应链管理有限公司',
    bankName: '禾丰银行北京朝阳支行',
    bankCardNo: '6228480012345678901',
    paymentImages: [`${origin}/pictures/group/pay.svg`],
  },
  moreBusinessConfig: '3',
  rchPersonalCenterConfig: [1001],
  displayTaskOperatorId: [1001],
  hideSalesmanSalesDataOperatorIds: [1003],
});
