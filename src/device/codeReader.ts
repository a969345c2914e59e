import { nativeModule, standInsAllowed } from './phone';
import { answerOf } from './standIns';

type CodeReaderModule = { scanImage(image: string): Promise<string> };

const standIn: CodeReaderModule = {
  async scanImage() {
    const code = answerOf('codeInPicture');
    if (code === 'fail') throw new Error('No code found');
    return code;
  },
};

/** Reads a bar or QR code from a picture. */
export const codeReader = () =>
  nativeModule<CodeReaderModule>('CodeScanModule') ?? (standInsAllowed ? standIn : undefined);
