import { createStyle } from '@/components/theme';
import { isIphoneXor12 } from '@/kernel/platform';

/** The blue of the supplier mode. */
export const $brandColorTone = '#3173E8';

/** What the forms of the supplier mode have in common. */
export const CommonStyle = createStyle({
  flex1: { flex: 1 },
  modalContent: {
    width: '100%',
    zIndex: 1002,
    paddingTop: 8,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    backgroundColor: '$white',
  },
  autoBottom: { paddingBottom: isIphoneXor12() ? 20 : 10 },
  mainBackground: { backgroundColor: '$brandMainBackgroundColorTone' },
  fontsColor: { color: '$brand_color' },
});
