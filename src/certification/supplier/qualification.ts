import type { ManagementModel } from '@/domain/supplier/managementModels';
import type { VendorQualification } from './api';

/** The values of the form. Pictures are lists of addresses. */
export interface QualificationForm {
  businessMode: ManagementModel;
  companyName?: string;
  tin?: string;
  businessLicenseUrl?: readonly string[];
  brandCertificateUrl?: readonly string[];
  authCertificateUrl?: readonly string[];
  identificationFrontUrl?: readonly string[];
  identificationBackUrl?: readonly string[];
  attachmentUrl?: readonly string[];
}

/** Turns the form's values into what is sent, without those that are undefined. */
export function toQualification(values: QualificationForm): VendorQualification {
  const filled = Object.entries(values).filter(([, value]) => value !== undefined);
  const record = Object.fromEntries(
    filled.map(([name, value]) => [name, Array.isArray(value) ? value.join(',') : value]),
  ) as unknown as VendorQualification;
  const { companyName } = values;
  return companyName ? { ...record, name: companyName, shopNames: companyName } : record;
}
