import { type StyleProp, Text, type TextStyle } from 'react-native';
import { createStyle } from '@/components/theme';
import { type GiftData, type PromotionActivity, promotionText } from './promotionText';

type Props = {
  activity: PromotionActivity;
  /** The goods reach what the promotion asks for. */
  satisfied?: boolean;
  /** For promotions with gifts. */
  giftData?: GiftData;
  style?: StyleProp<TextStyle>;
};

/** How far a promotion is reached, and what it brings: worded alike wherever it is shown. */
export const PromotionActivityText = ({ activity, satisfied, giftData, style }: Props) => (
  <Text numberOfLines={2} style={[styles.text, style]}>
    {promotionText(activity, satisfied, giftData)}
  </Text>
);

const styles = createStyle({
  text: { flexShrink: 1, fontSize: 13, lineHeight: 18, color: '$colorText' },
});
