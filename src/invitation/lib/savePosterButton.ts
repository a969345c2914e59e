import type { BmButton } from '@/components/button/BmBtnGroup';
import type { Poster } from '@/components/picture/poster';

/** Waits for the code and for all pictures: nobody hands out a poster with a gap. */
export const savePosterButton = ({ isReady, save }: Poster, hasCode: boolean): BmButton => ({
  label: '保存到相册',
  type: 'danger',
  disabled: !hasCode || !isReady,
  onPress: save,
});
