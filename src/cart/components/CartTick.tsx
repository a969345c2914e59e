import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { KitCheckbox } from '@/components/form/KitCheckbox';
import { toast } from '@/components/overlay/toast';
import { createStyle } from '@/components/theme';
import { isTicked } from '../lib/cartState';
import type { PlacedLine } from '../lib/cartTree';
import { useCart, useCartActions } from '../lib/useCart';

type Props = {
  /** The lines that it ticks together. */
  lines: readonly PlacedLine[];
  name: string;
  /** Why the lines can't be ticked now: shown on a tap. */
  refusal?: string;
  disabled?: boolean;
  /** Called before the box is ticked. */
  onTick?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** The box of a line, or of all lines of a group. */
export function CartTick({ lines, name, refusal, disabled, onTick, style }: Props) {
  const { tick } = useCartActions();
  const isAll = useCart((state) => lines.every((line) => isTicked(state, line)));
  if (refusal)
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${name}，${refusal}`}
        hitSlop={12}
        onPress={() => toast.info(refusal)}
        style={[styles.place, style]}
      >
        <View style={styles.refused} />
      </Pressable>
    );
  return (
    <KitCheckbox
      accessibilityLabel={name}
      checked={isAll}
      disabled={disabled}
      onChange={({ target }) => {
        if (target.checked) onTick?.();
        tick(lines, target.checked);
      }}
      style={[styles.place, style]}
    />
  );
}

const styles = createStyle({
  place: { width: 28, minHeight: 28, flexDirection: 'row', alignItems: 'center' },
  refused: {
    width: 18,
    height: 18,
    borderRadius: 9,
    borderWidth: 1,
    borderColor: '#DEDEDE',
    backgroundColor: '#EFEFEF',
  },
});
