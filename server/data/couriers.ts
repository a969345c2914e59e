/** The names of the couriers, by the platform's codes. */
export const couriers: Record<string, string> = {
  ZTO: '中通快递',
  YTO: '圆通速递',
  SF: '顺丰速运',
  JD: '京东物流',
  EMS: 'EMS',
};
