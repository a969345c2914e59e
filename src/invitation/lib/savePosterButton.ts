import type { BmButton } from '@/components/button/BmBtnGroup';
import type { Poster } from '@/components/picture/poster';

/** Disabled until the QR code and all pictures have loaded, so that no poster is saved with a gap. */
export const savePosterButton = ({ isReady, save }: Poster, hasCode: boolean): BmButton => ({
  label: '保存到相册',
  type: 'danger',
  disabled: !hasCode || !isReady,
  onPress: save,
});
