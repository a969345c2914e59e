/*
 * Draws one block of text with the type settings of the design, and makes it tappable if it has a
 * link. Without content a grey hint stands in its place.
 */
import { Text, type TextStyle, TouchableOpacity, View } from 'react-native';
import { useScale } from '@/components/theme';
import { isAndroid } from '@/kernel/platform';
import type { WidgetProps } from '../widget';

type Settings = {
  content: string;
  link: string;
  fontSize: number;
  /** In font sizes. */
  lineHeight: number;
  fontWeight: number | string;
  textAlign: TextStyle['textAlign'];
  color: string;
  backgroundColor: string;
};

export default function DesignText({ designContext, gotoPage }: WidgetProps<Settings>) {
  const { content, link, textAlign = 'left', color = '#000', backgroundColor } = designContext;
  // A size that is missing, 0 or not a number becomes 16 before it is scaled.
  const fontSize = (Number(designContext.fontSize) || 16) * useScale();
  // A multiple of the font size: 1.5 at a size of 16 makes lines of 24. On Android, half of the
  // extra 8 is added as padding at the bottom.
  const lineHeight = Number(designContext.lineHeight) || 1;
  const text = (
    <Text
      style={[
        {
          fontSize,
          lineHeight: fontSize * lineHeight,
          fontWeight: String(designContext.fontWeight ?? 400) as TextStyle['fontWeight'],
          textAlign,
          color: content ? color : '#ccc',
        },
        isAndroid && {
          includeFontPadding: false,
          textAlignVertical: 'center',
          paddingBottom: ((lineHeight - 1) * fontSize) / 2,
        },
      ]}
    >
      {content || '请输入一段文字'}
    </Text>
  );
  // Without a link the text isn't touchable and isn't announced as one.
  if (!link) return <View style={{ backgroundColor }}>{text}</View>;
  return (
    <TouchableOpacity
      accessibilityRole="link"
      activeOpacity={0.85}
      style={{ backgroundColor }}
      onPress={() => gotoPage(link)}
    >
      {text}
    </TouchableOpacity>
  );
}
