/*
 * Provides the two halves of a filter bar: heads that stand in the bar, and a list of options that
 * unfolds in a `DropDownPanel`. Neither half keeps state. The owner decides which menu is open,
 * passes the chosen value down and reacts to `onPress`, `onChoose` and `onClose`.
 */
import { type ColorValue, Pressable, Text } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle, themes } from '@/components/theme';
import { DropDownPanel } from './DropDownPanel';

type HeadProps = {
  label?: string;
  isOpen: boolean;
  /** The one that was opened last. */
  isLast: boolean;
  /**
   * Used while `isLast` holds, whether or not the menu is open, so a head stays coloured after its
   * menu has closed.
   */
  color: ColorValue;
  onPress: () => void;
};

/** One of the buttons in a bar under which menus unfold. */
export const MenuHead = ({ label, isOpen, isLast, color, onPress }: HeadProps) => (
  <Pressable
    accessibilityRole="button"
    aria-expanded={isOpen}
    onPress={onPress}
    style={styles.head}
  >
    <Text numberOfLines={1} style={[styles.label, isLast && { color }]}>
      {label}
    </Text>
    <Icon
      type={isOpen ? 'fiflter-up' : 'fiflter-pull'}
      size={10}
      color={isLast ? color : themes.$inkFaint}
    />
  </Pressable>
);

type MenuProps<Value> = {
  visible: boolean;
  /** Where the bar ends. */
  top: number;
  /**
   * The values double as React keys and must be unique.
   */
  options: readonly { label: string; value: Value }[];
  value: Value;
  color: ColorValue;
  /**
   * Choosing doesn't call `onClose`; an owner that wants the menu to fold up after a choice clears
   * `visible` here. Pressing the option already chosen reports it again.
   */
  onChoose: (value: Value) => void;
  onClose: () => void;
};

/** One choice out of a few, under its button. */
export const DropDownMenu = <Value extends string | number>({
  visible,
  top,
  options,
  value: chosen,
  color,
  onChoose,
  onClose,
}: MenuProps<Value>) => (
  <DropDownPanel
    visible={visible}
    closeFunc={onClose}
    contentStyle={[styles.menu, { marginTop: top }]}
  >
    {options.map(({ label, value }) => (
      <Pressable
        key={value}
        accessibilityRole="radio"
        aria-checked={value === chosen}
        onPress={() => onChoose(value)}
        style={({ pressed }) => [styles.option, pressed && styles.pressed]}
      >
        <Text style={[styles.label, value === chosen && { color }]}>{label}</Text>
      </Pressable>
    ))}
  </DropDownPanel>
);

/**
 * The height of a head, exported for layouts around the bar: a bar at the very top of its
 * container ends at 44, which is then the `top` of its menu. It must be initialised before the
 * styles below read it.
 */
export const MENU_HEAD = 44;

const styles = createStyle({
  // A long choice takes room from the short ones.
  head: {
    flexGrow: 1,
    flexShrink: 1,
    height: MENU_HEAD,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 4,
    paddingHorizontal: 4,
  },
  label: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: '$inkSoft' },
  menu: { backgroundColor: '$white' },
  option: { height: 44, justifyContent: 'center', paddingHorizontal: 16 },
  pressed: { backgroundColor: '$colorBackground' },
});
