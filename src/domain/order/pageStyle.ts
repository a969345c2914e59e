import { createStyle } from '@/components/theme';

/** The white cards of payment results and orders, with the red time that is left for a deal. */
export const PageStyle = createStyle({
  orderInfoContainer: {
    minHeight: 150,
    marginHorizontal: 12,
    paddingHorizontal: 16,
    paddingTop: 12,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  timeTextCon: { flexDirection: 'row' },
  timeText: { fontSize: 14, color: '#EE483D' },
  timeTextBg: {
    minWidth: 20,
    alignItems: 'center',
    borderRadius: 4,
    backgroundColor: '#FDF2F2',
  },
  /** A badge on the corner of a button. */
  inviteBtnDesc: {
    position: 'absolute',
    top: -5,
    right: 0,
    borderTopRightRadius: 8,
    borderBottomLeftRadius: 8,
  },
});
