import SoundFilled from '@ant-design/icons-svg/lib/asn/SoundFilled';
import { packaged } from './draw';
import { mark, svg } from './svgDocument';

/** The icon in several colours that stands on nearly every home. */
export const firstDocuments: Record<string, string> = {
  'seller-notice': svg('seller-notice', [30, 28], mark(packaged(SoundFilled), '#FF842C', 28, 1)),
};
