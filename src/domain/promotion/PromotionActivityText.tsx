import { type StyleProp, Text, type TextStyle } from 'react-native';
import { createStyle } from '@/components/theme';
import { type GiftData, type PromotionActivity, promotionText } from './promotionText';

type Props = {
  activity: PromotionActivity;
  /** The goods fulfil the promotion's condition. */
  satisfied?: boolean;
  /** For promotions with gifts. */
  giftData?: GiftData;
  style?: StyleProp<TextStyle>;
};

/** Says whether a promotion's condition is fulfilled, and what it gives: in the same words everywhere. */
export const PromotionActivityText = ({ activity, satisfied, giftData, style }: Props) => (
  <Text numberOfLines={2} style={[styles.text, style]}>
    {promotionText(activity, satisfied, giftData)}
  </Text>
);

const styles = createStyle({
  text: { flexShrink: 1, fontSize: 13, lineHeight: 18, color: '$colorText' },
});
