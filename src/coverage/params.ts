import { hidden, id, list, needed, number, oneOf, record, text } from '@/kernel/param';

export const coverageParams = {
  /** The place of the state with which the list begins: 2 is what is covered. */
  SupplierAreaManager: { selectStatuIndex: oneOf(0, 1, 2, 3, 4) },
  /**
   * One row of the coverage statistics, without its providers. A link could show one provider and
   * withdraw what another was asked.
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
  /** The list has it all, and a link could name other terms. */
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
