import type { BarcodeType as CameraKind } from 'expo-camera';

/** The kinds of codes that the camera reads, by the names the app has for them. */
export const CODE_KINDS = {
  AZTEC: 'aztec',
  CODABAR: 'codabar',
  CODE_39: 'code39',
  CODE_93: 'code93',
  CODE_128: 'code128',
  DATA_MATRIX: 'datamatrix',
  EAN_8: 'ean8',
  EAN_13: 'ean13',
  ITF: 'itf14',
  PDF_417: 'pdf417',
  QR_CODE: 'qr',
  UPC_A: 'upc_a',
  UPC_E: 'upc_e',
} as const satisfies Record<string, CameraKind>;
