import { hidden, id, list, needed, number, oneOf, record, text } from '@/kernel/param';

export const coverageParams = {
  /** The index in `coverageStates` with which the list opens: 2 is "已覆盖". */
  SupplierAreaManager: { selectStatuIndex: oneOf(0, 1, 2, 3, 4) },
  /**
   * One row of the coverage statistics, without its providers. Not from links: these could name one provider
   * and withdraw the application to another.
   */
  SupplierAreaManagerCover: {
    statisticName: hidden(text),
    statisticType: hidden(number),
    statisticId: hidden(id),
    status: hidden(number),
    totalCount: hidden(number),
    statisticDetailInfoList: hidden(
      list(record({ channelName: needed(text), totalCount: number })),
    ),
    vendorPartnershipId: hidden(id),
  },
  SupplierServiceInfo: { vendorPartnershipId: needed(id), operatorId: needed(id) },
  /** The list hands all of this over. Links can't, as they could name false terms. */
  SupplierAreaDetail: {
    /** The operator's industry. */
    id,
    status: number,
    name: hidden(text),
    address: hidden(text),
    salesAreaName: hidden(text),
    contactName: hidden(text),
    contactMobile: hidden(text),
    cooperationMode: hidden(text),
    feeRate: hidden(text),
    settlementPeriod: hidden(text),
    logisticsMode: hidden(text),
  },
};

type CoverageParams = typeof coverageParams;
declare module '@/kernel/routes' {
  interface RouteParams extends CoverageParams {}
}
