/** How a supplier does business, as the platform's numbers. The papers that he needs depend on it. */
export const ManagementModelEnum = {
  OTHER: 0,
  BRAND: 1,
  DISTRIBUTOR: 2,
  AGENT: 3,
  SPECIAL: 4,
  WHOLESALE: 5,
  PERSONAL: 6,
} as const;
export type ManagementModel = (typeof ManagementModelEnum)[keyof typeof ManagementModelEnum];

const { OTHER, BRAND, DISTRIBUTOR, AGENT, SPECIAL, WHOLESALE, PERSONAL } = ManagementModelEnum;

/** The models that can be chosen, in this order. */
export const managementModels: readonly { title: string; model: ManagementModel }[] = [
  { title: '品牌方', model: BRAND },
  { title: '经销商', model: DISTRIBUTOR },
  { title: '代理商', model: AGENT },
  { title: '特约商户', model: SPECIAL },
  { title: '批发商', model: WHOLESALE },
  { title: '个人', model: PERSONAL },
];

/** The name of a business model; undefined for one that is not known. */
export const nameOfModel = (model: number | null | undefined): string | undefined =>
  [{ title: '其他', model: OTHER }, ...managementModels].find((each) => each.model === model)
    ?.title;
