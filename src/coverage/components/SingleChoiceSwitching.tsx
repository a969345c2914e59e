/*
 * Draws a labelled row of options of which one can be chosen, as a radio group. The component
 * keeps no state: `select` says what is chosen, a press reports the value of the option through
 * `onChange`, and the display changes only when the parent passes a new `select`. Visibility is
 * also up to the parent.
 */
import { Pressable, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { FieldLabel } from '@/components/form/dataForm/FieldLabel';
import { Icon } from '@/components/icons/Icon';
import { createStyle, themes } from '@/components/theme';
import { HelpButton } from '@/domain/figures/SupplierMetricHelpSheet';

type Props = {
  /**
   * The value identifies the option and is its React key, so it must be unique in the list.
   * Without a list only the label and the help button appear.
   */
  option?: readonly { name: string; value: number; icon: string }[];
  /**
   * May be a number or its text, as it is converted before comparing. Leave it undefined for no
   * choice.
   */
  select?: number | string;
  /** The text of its help button: see `SupplierMetricHelpSheet`. */
  type: number;
  label: string;
  style?: StyleProp<ViewStyle>;
  /**
   * Also called when the chosen option is pressed again; what it returns is ignored.
   */
  onChange: (value: number) => unknown;
  isShow?: boolean;
};

/** One choice out of a few, side by side. */
export function SingleChoiceSwitching({
  option = [],
  select,
  type,
  label,
  style,
  onChange,
  isShow = true,
}: Props) {
  // A hidden field takes up no space. A hook must not be added below this return, because it would
  // run only on some renders.
  if (!isShow) return null;
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={label} style={[styles.field, style]}>
      <View style={styles.head}>
        <FieldLabel label={label} required style={styles.label} />
        <HelpButton type={type} />
      </View>
      <View style={styles.options}>
        {option.map(({ name, value, icon }) => {
          // `Number` lets "2" match the option 2. Undefined becomes NaN, which equals nothing, so
          // no option is marked.
          const isChosen = value === Number(select);
          return (
            <Pressable
              key={value}
              accessibilityRole="radio"
              accessibilityLabel={name}
              aria-checked={isChosen}
              onPress={() => onChange(value)}
              style={[styles.option, isChosen && styles.chosen]}
            >
              <Icon
                type={icon}
                size={22}
                color={isChosen ? themes.$brand_color : themes.$inkFaint}
              />
              <Text style={[styles.name, isChosen && styles.chosenName]}>{name}</Text>
              <View style={[styles.mark, isChosen && styles.chosenMark]}>
                <Icon type="item-right-select" size={10} color={themes.$white} />
              </View>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

/**
 * `flex: 1` gives the options equal widths however long their names are. The round mark stays in
 * place when an option isn't chosen and only changes from grey to the brand colour, so choosing
 * doesn't move the content.
 */
const styles = createStyle({
  field: { marginTop: 25 },
  head: { flexDirection: 'row', alignItems: 'center', columnGap: 6, marginBottom: 12 },
  label: { fontSize: 16, color: '#000' },
  options: { flexDirection: 'row', columnGap: 12 },
  option: {
    flex: 1,
    minHeight: 64,
    alignItems: 'center',
    justifyContent: 'center',
    rowGap: 4,
    paddingVertical: 8,
    paddingHorizontal: 4,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: '$line',
    backgroundColor: '$white',
  },
  chosen: { borderColor: '$brand_color' },
  name: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: '$inkSoft' },
  chosenName: { color: '$brand_color' },
  mark: {
    position: 'absolute',
    top: 4,
    right: 4,
    width: 16,
    height: 16,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$line',
  },
  chosenMark: { backgroundColor: '$brand_color' },
});
