/*
 * Supplies the starting map of supplier papers, which `createState` spreads into the platform's
 * state.
 */
import type { VendorQualification } from '@/certification/supplier/api';

/** The papers of suppliers, by the ids of their accounts. */
export type VendorsState = { vendors: Map<number, VendorQualification> };

/**
 * Account 20005 is the `supplier` visitor, who therefore starts with papers.
 */
export const createVendors = (): VendorsState => ({
  vendors: new Map([
    [
      20005,
      {
        businessMode: 1,
        businessLicenseUrl: '/pictures/licence/杭州绿源食品有限公司.svg',
        companyName: '杭州绿源食品有限公司',
        tin: '91330106MA2GK7T41X',
        brandCertificateUrl: '/pictures/licence/绿源商标注册证.svg',
      },
    ],
  ]),
});
