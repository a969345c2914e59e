import type { VendorQualification } from '@/certification/supplier/api';

/** What suppliers have proved of themselves, by the ids of their accounts. */
export type VendorsState = { vendors: Map<number, VendorQualification> };

export const createVendors = (): VendorsState => ({ vendors: new Map() });
