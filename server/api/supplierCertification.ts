/*
 * Recognises a picture of a supplier's papers and takes in the finished set. Recognition only
 * checks that the picture was uploaded before and, for one type, returns fixed company data.
 * Submission checks the fields wanted for the business model and stores the record under the
 * user's id, in place of an earlier one.
 */
import type { Recognition, VendorQualification } from '@/certification/supplier/api';
import { Refusal, type Routes, userOf } from '../call';

const company = {
  companyName: '杭州绿源食品有限公司',
  socialCreditCode: '91330106MA2GK7T41X',
};

/** The papers that a supplier must send, by his business model. */
const papers: Record<number, readonly (keyof VendorQualification)[]> = {
  1: ['businessLicenseUrl', 'companyName', 'tin', 'brandCertificateUrl'],
  2: ['businessLicenseUrl', 'companyName', 'tin', 'brandCertificateUrl'],
  3: ['businessLicenseUrl', 'companyName', 'tin', 'brandCertificateUrl'],
  4: ['businessLicenseUrl', 'companyName', 'tin', 'authCertificateUrl'],
  5: ['businessLicenseUrl', 'companyName', 'tin'],
  6: ['identificationFrontUrl', 'identificationBackUrl'],
};

/** The suppliers' certification. */
export const supplierCertificationRoutes: Routes = {
  'GET /api/item/shop/image/identify': (call): Recognition => {
    userOf(call);
    const { imageType, imageUrl, companyName } = call.query;
    // Uploads are known by file name alone, so /a/b/x.png is looked up as x.png.
    const name = imageUrl?.split('/').at(-1) ?? '';
    if (!call.state.uploads.has(name)) throw new Refusal('图片识别失败，请重新上传');
    if (imageType === '3' && !companyName) throw new Refusal('请先填写公司名称');
    return imageType === '1' ? { licenseInfo: company } : {};
  },

  'PUT /api/item/shop/updateVendorByChannel': (call) => {
    const user = userOf(call);
    const record = call.body as VendorQualification;
    const wanted = papers[record.businessMode];
    // An unknown business model has no list and is refused just like an empty field.
    if (!wanted?.every((name) => record[name])) throw new Refusal('资质资料不完整');
    call.state.vendors.set(user.id, record);
    return true;
  },
};
