/*
 * Offers one `scanImage`, from the native module or from the decoder in JavaScript, which returns
 * the first code found and rejects if there is none.
 */
import { decodePicture } from './codeDecoder';
import { nativeModule } from './phone';
import { answerOf } from './standIns';

type CodeReader = { scanImage(image: string): Promise<string> };

const decoder: CodeReader = {
  async scanImage(image) {
    const [code] = await decodePicture(image);
    if (!code) throw new Error('No code found');
    return code;
  },
};

const standIn: CodeReader = {
  async scanImage(image) {
    const code = answerOf('codeInPicture');
    // 'read' really decodes the picture; an answer other than 'read' or 'fail' is itself returned
    // as the code.
    if (code === 'read') return decoder.scanImage(image);
    if (code === 'fail') throw new Error('No code found');
    return code;
  },
};

/** Reads a bar or QR code from a picture. */
export const codeReader = nativeModule('CodeScanModule', standIn) ?? decoder;
