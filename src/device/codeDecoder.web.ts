/**
 * Decodes pictures in the browser with a WebAssembly reader that is imported on first use. Holding
 * the promise lets calls that overlap share one setup.
 */
let prepared: Promise<void> | undefined;

/** Has the decoder come from our own host instead of a public one. */
export const prepareDecoder = () => {
  prepared ??= setAddress();
  return prepared;
};

async function setAddress() {
  const { setZXingModuleOverrides } = await import('barcode-detector');
  const asset: string | { uri: string } = require('zxing-wasm/reader/zxing_reader.wasm');
  setZXingModuleOverrides({ locateFile: () => (typeof asset === 'string' ? asset : asset.uri) });
}

export async function decodePicture(address: string): Promise<string[]> {
  // The file's location must be set before the detector first loads it.
  await prepareDecoder();
  const { BarcodeDetector } = await import('barcode-detector');
  const picture = await (await fetch(address)).blob();
  const codes = await new BarcodeDetector().detect(picture);
  return codes.map(({ rawValue }) => rawValue);
}
