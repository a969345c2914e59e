/*
 * Lets the user narrow goods down through three levels of categories side by side and hands the
 * result over on confirming. The hook supplies the columns and the path chosen so far; a tap in a
 * column goes back to it through `choose` with the column's place, 0 to 2. Nothing reaches the
 * caller until the button is pressed, which reports the path as it stands. Closing goes through
 * `onClose` and reports no choice.
 */
import { Pressable, ScrollView, Text, View } from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { PrimaryButton } from '@/components/button/PrimaryButton';
import { Icon } from '@/components/icons/Icon';
import { DropDownPanel } from '@/components/overlay/DropDownPanel';
import { RetryLine } from '@/components/page/RetryLine';
import { createStyle, themes } from '@/components/theme';
import type { Loaded } from '@/kernel/useRecord';
import type { BackCategory } from './goodsApi';
import { useCategoryColumns } from './useCategoryColumns';

type Props = {
  visible: boolean;
  /** The lower edge of the bar above the panel. */
  top: number;
  onClose: () => void;
  /** Gets the chosen category with all above it, the first level first; undefined for all goods. */
  onConfirm: (path?: readonly BackCategory[]) => void;
  /** In the blue of the supplier's goods, not in the red of his figures. */
  isBlue?: boolean;
};

/** Unfolds categories under a bar; the last choice is still there at the next opening. */
export function CategoryPanel({ visible, top, onClose, onConfirm, isBlue = false }: Props) {
  // Called here and not among the children of `DropDownPanel`, so what the hook holds doesn't
  // depend on whether those children are rendered.
  const { columns, path, choose } = useCategoryColumns();
  const [tops, seconds, thirds] = columns;
  // The path is as long as the choice is deep: with two levels chosen, `three` is undefined and
  // the third column marks its first row.
  const [one, two, three] = path;
  const color = isBlue ? themes.$brand_color : RED;
  // An empty path is truthy, so `one` is tested instead: with nothing chosen the caller gets
  // undefined, not `[]`.
  const confirm = () => onConfirm(one && path);
  return (
    <DropDownPanel visible={visible} closeFunc={onClose} contentStyle={{ marginTop: top }}>
      <View style={styles.columns}>
        <Column
          isFirst
          all="全部类目"
          color={color}
          below={tops}
          chosen={one}
          onChoose={(category) => choose(0, category)}
        />
        <Column
          all={`全部${one?.name ?? ''}`}
          color={color}
          below={one && seconds}
          chosen={two}
          onChoose={(category) => choose(1, category)}
        />
        {two ? (
          <Column
            all={`全部${two.name}`}
            color={color}
            below={thirds}
            chosen={three}
            onChoose={(category) => choose(2, category)}
          />
        ) : (
          <View style={styles.column} />
        )}
      </View>
      {isBlue ? (
        <PrimaryButton title="确定" onPress={confirm} style={[styles.button, styles.blue]} />
      ) : (
        <GradientButton
          text="确定"
          onPress={confirm}
          styles={{ container: styles.button, btnTitle: styles.buttonText }}
        />
      )}
    </DropDownPanel>
  );
}

type ColumnProps = {
  /** The first row, which stands for all below it. */
  all: string;
  /**
   * Undefined while the level above has no choice; the column then consists of its first row
   * alone.
   */
  below?: Loaded<BackCategory[]>;
  chosen?: BackCategory;
  isFirst?: boolean;
  /** The colour of the chosen row. */
  color: string;
  /**
   * Gets undefined from the first row, which takes back the choice of this level.
   */
  onChoose: (category?: BackCategory) => void;
};

/**
 * One level as a radio group. The undefined put before the categories becomes the row named `all`,
 * so that row is there even while the list is loading or has failed; after a failure a line to
 * retry follows it.
 */
const Column = ({ all, below, chosen, isFirst = false, color, onChoose }: ColumnProps) => (
  <ScrollView accessibilityRole="radiogroup" style={[styles.column, isFirst && styles.firstColumn]}>
    {[undefined, ...(below?.value ?? [])].map((category) => {
      // With no choice both sides are undefined, which marks the first row. With category 7
      // chosen, the first row compares undefined with 7 and loses its mark.
      const isChosen = category?.id === chosen?.id;
      return (
        <Pressable
          key={category?.id ?? 0}
          accessibilityRole="radio"
          aria-checked={isChosen}
          onPress={() => onChoose(category)}
          style={[styles.row, isFirst && isChosen && styles.open]}
        >
          <Text style={[styles.name, isFirst && styles.dark, isChosen && { color }]}>
            {category?.name ?? all}
          </Text>
          {isChosen && !isFirst ? <Icon type="item-right-select" size={14} color={color} /> : null}
        </Pressable>
      );
    })}
    {below?.failure ? <RetryLine onReload={below.reload} /> : null}
  </ScrollView>
);

/**
 * Read only while rendering, when the whole module has run, so it may stand below the component
 * that uses it.
 */
const RED = '#DB3524';

const styles = createStyle({
  columns: { height: 230, flexDirection: 'row', backgroundColor: '$white' },
  column: { flex: 1 },
  firstColumn: { backgroundColor: '$colorBackground' },
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 8,
    paddingHorizontal: 12,
  },
  open: { backgroundColor: '$white' },
  name: { flex: 1, fontSize: 14, lineHeight: 20, color: '$inkFaint' },
  dark: { color: '$ink' },
  button: { height: 44, marginVertical: 8, marginHorizontal: 16 },
  blue: { backgroundColor: '$brand_color' },
  buttonText: { fontSize: 16 },
});
