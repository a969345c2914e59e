/*
 * Draws stars as a radio group without state of its own: a tap reports the number of the star, and
 * the stars change once the caller passes the new value back.
 */
import { Pressable, View } from 'react-native';
import { IconSvg } from '@/components/icons/IconSvg';
import { createStyle, themes } from '@/components/theme';

/**
 * With a value of 3, stars 1 to 3 are filled but only star 3 is checked. Without a value it is 0,
 * and no star is either.
 */
type Props = { value?: number; onChange?: (value: number) => void };

/** Five stars to tap, for a rating from 1 to 5. */
export const StarRating = ({ value = 0, onChange }: Props) => (
  <View accessibilityRole="radiogroup" accessibilityLabel="商品评价" style={styles.row}>
    {[1, 2, 3, 4, 5].map((star) => (
      <Pressable
        key={star}
        accessibilityRole="radio"
        accessibilityLabel={`${star}星`}
        aria-checked={star === value}
        hitSlop={{ top: 10, bottom: 10, left: 4, right: 4 }}
        onPress={() => onChange?.(star)}
      >
        <IconSvg
          type={star <= value ? 'ic-zorva-star-full' : 'ic-zorva-star-empty'}
          size={22}
          color={star <= value ? themes.$primaryColor : '#C9CDD4'}
        />
      </Pressable>
    ))}
  </View>
);

/**
 * The touch areas reach 4 to each side of a star, so two neighbours use 8 of this gap of 10 and do
 * not overlap.
 */
const styles = createStyle({ row: { flexDirection: 'row', columnGap: 10 } });
