import type { ManagementModel } from '@/domain/supplier/managementModels';
import { request } from '@/kernel/request';

/** A supplier's papers. A `…Url` holds the addresses of one or more pictures, joined by ",". */
export interface VendorQualification {
  businessMode: ManagementModel;
  businessLicenseUrl?: string;
  companyName?: string;
  /** The unified social credit code. */
  tin?: string;
  /** Registration, distribution or agency of a brand. */
  brandCertificateUrl?: string;
  /** Allows the supplier to sell a brand's goods for one channel only. */
  authCertificateUrl?: string;
  identificationFrontUrl?: string;
  identificationBackUrl?: string;
  attachmentUrl?: string;
  /** The company's name once more. */
  name?: string;
  shopNames?: string;
}

export const updateVendorByChannel = (data: VendorQualification) =>
  request<unknown>('/api/item/shop/updateVendorByChannel', { method: 'PUT', data });

/** What a picture is expected to show. */
export type OcrProps = {
  /** 1: business licence, 2: identity card, 3: certificate of a brand. */
  imageType: '1' | '2' | '3';
  idCardSide?: 'front' | 'back';
};

/** What was read from a picture. */
export type Recognition = {
  licenseInfo?: { companyName?: string; socialCreditCode?: string } | null;
};

/** Reads a picture; rejects where it is not what it should be. */
export const imgIdentify = (data: OcrProps & { companyName: string; imageUrl: string }) =>
  request<Recognition | null>('/api/item/shop/image/identify', { method: 'GET', data });
