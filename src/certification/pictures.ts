import { appPicture, supplierPicture } from '@/kernel/pictureUrls';

// Brand, share cards and search bar
export const Lumo_gzh_qrcode = appPicture('official-account-qrcode.png');

// Certification
export const licenceExample = appPicture('licence-example.png');
export const shopFrontExample = appPicture('shop-front-example.png');
export const welcomeGround = appPicture('default-regist-bg.png');

// Samples of a supplier's papers
export const businessLicenseSample = supplierPicture('business_license.png');
export const identityFront = supplierPicture('identity_front.png');
export const identityBack = supplierPicture('identity_opposite.png');
