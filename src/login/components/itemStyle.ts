import { createStyle } from '@/components/theme';

const wrapper = {
  position: 'relative',
  flexDirection: 'row',
  alignItems: 'center',
  height: 40,
  marginTop: 8,
  paddingLeft: 8,
} as const;

/** The rows of a plain form: an input with a picture or a button at its end. */
export const itemStyle = createStyle({
  wrapper,
  sms: wrapper,
  borderBottom: { borderBottomWidth: 1, borderStyle: 'solid', borderBottomColor: '$colorBorder' },
  input: { flexGrow: 1, flexShrink: 1, flexBasis: 100, color: '$textColor' },
  image: { width: 90, height: 39 },
  btn: { width: 90 },
});
