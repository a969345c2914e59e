import { useEffect, useRef, useState } from 'react';
import { Pressable } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { Aside } from '@/components/page/Aside';
import { GradientView } from '@/components/page/GradientView';
import { Shadow } from '@/components/page/Shadow';
import { createStyle } from '@/components/theme';

/** How long after the last scroll event a list counts as resting. */
const REST = 300;

/** Whether a list is being scrolled, as its `onScroll` tells. */
export function useMoving() {
  const [isMoving, setMoving] = useState(false);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(rest.current), []);
  const onScroll = () => {
    clearTimeout(rest.current);
    rest.current = setTimeout(() => setMoving(false), REST);
    setMoving(true);
  };
  return { isMoving, onScroll };
}

type Props = { label: string; isAside: boolean; onPress: () => unknown };

/** The round button over a list that adds something. It moves aside while the list scrolls. */
export const AddButton = ({ label, isAside, onPress }: Props) => (
  <Aside isAside={isAside} x={SIZE} style={styles.place}>
    <Shadow startColor="#1282E966" distance={12} style={styles.round}>
      <Pressable accessibilityRole="button" accessibilityLabel={label} onPress={onPress}>
        <GradientView isVertical start="#00CAFF" end="#1282E9" style={styles.circle}>
          <Icon type="create_product" size={24} color="#fff" />
        </GradientView>
      </Pressable>
    </Shadow>
  </Aside>
);

const SIZE = 48;

const styles = createStyle({
  place: { position: 'absolute', right: 12, bottom: 24 },
  round: { borderRadius: SIZE / 2 },
  circle: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
