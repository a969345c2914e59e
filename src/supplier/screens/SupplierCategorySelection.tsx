/*
 * Shows three levels of categories side by side and passes the chosen ids on to the goods form.
 * useCategoryColumns holds the state: its path grows from the top level down, and its columns
 * carry the loaded lists. A tap in a Column goes up through choose, and the next render draws the
 * new path, the marks and the list below. Once all three levels are chosen, the button opens
 * SupplierGoodsCreatePage with them.
 */
import { Pressable, ScrollView, Text, View } from 'react-native';
import { PrimaryButton } from '@/components/button/PrimaryButton';
import { Icon } from '@/components/icons/Icon';
import { toast } from '@/components/overlay/toast';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { RetryLine } from '@/components/page/RetryLine';
import { SafePage } from '@/components/page/SafePage';
import { createStyle, themes } from '@/components/theme';
import type { BackCategory } from '@/domain/supplier/goodsApi';
import { useCategoryColumns } from '@/domain/supplier/useCategoryColumns';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import type { Loaded } from '@/kernel/useRecord';

/**
 * The order matters: an index here is also the index into columns and path, so a title that moved
 * would stand over another level's list.
 */
const titles = ['一级类目', '二级类目', '三级类目'] as const;

/** Lets the supplier choose the category of new goods. */
export default function SupplierCategorySelection({
  route,
}: ScreenProps<'SupplierCategorySelection'>) {
  const { columns, path, choose } = useCategoryColumns();

  function goOn() {
    const [levelOne, levelTwo, levelThree] = path;
    // The path is filled from the top, so its length is the index of the first level still
    // missing. With one category chosen, the hint names titles[1], 二级类目.
    if (!levelOne || !levelTwo || !levelThree) {
      toast.info(`请选择${titles[path.length]}`);
      return;
    }
    // sourcePage is handed through unchanged, since the form uses it to decide where to go after
    // saving.
    NavigationService.navigate('SupplierGoodsCreatePage', {
      categoryIds: { levelOne, levelTwo, levelThree },
      sourcePage: route.params.sourcePage,
    });
  }

  return (
    <SafePage bottomColor={themes.$white}>
      <Header title="选择类目" headerLeftIconColor="#333" />
      <View style={styles.titles}>
        {titles.map((title) => (
          <Text key={title} style={styles.title}>
            {title}
          </Text>
        ))}
      </View>
      <View style={styles.columns}>
        {titles.map((title, place) => (
          <Column
            key={title}
            title={title}
            // A level shows its categories once the level above is chosen.
            categories={place <= path.length ? columns[place] : undefined}
            chosen={path[place]}
            isFirst={!place}
            onChoose={(category) => choose(place, category)}
          />
        ))}
      </View>
      <Text numberOfLines={1} style={styles.path}>
        {`已选择  ${path.map(({ name }) => name).join(' > ')}`}
      </Text>
      <View style={[styles.white, styles.bar]}>
        <PrimaryButton title="下一步" onPress={goOn} style={styles.next} />
      </View>
    </SafePage>
  );
}

type ColumnProps = {
  title: string;
  /**
   * Undefined while the level above has no choice; the column is then blank, with neither a
   * loading sign nor a retry line.
   */
  categories?: Loaded<BackCategory[]>;
  chosen?: BackCategory;
  isFirst: boolean;
  onChoose: (category: BackCategory) => void;
};

/**
 * List, retry line and loading sign are drawn independently of each other, so a list that is
 * present stays in view beside a failure or a running load.
 */
const Column = ({ title, categories, chosen, isFirst, onChoose }: ColumnProps) => (
  <ScrollView
    accessibilityRole="radiogroup"
    accessibilityLabel={title}
    style={isFirst ? styles.firstColumn : styles.column}
  >
    {categories?.value?.map((category) => {
      // Compared by id, so the mark survives a list that was loaded again into new objects. With
      // nothing chosen the right side is undefined and no row is marked.
      const isChosen = category.id === chosen?.id;
      return (
        <Pressable
          key={category.id}
          accessibilityRole="radio"
          aria-checked={isChosen}
          onPress={() => onChoose(category)}
          style={[styles.category, isFirst && isChosen && styles.white]}
        >
          <Text style={[styles.name, isChosen && styles.chosen]}>{category.name}</Text>
          {isChosen ? (
            <Icon type="item-right-select" size={14} color={themes.$brand_color} />
          ) : null}
        </Pressable>
      );
    })}
    {categories?.failure ? <RetryLine onReload={categories.reload} /> : null}
    <View style={styles.waiting}>
      <LoadingOverlay loading={categories?.loading ?? false} />
    </View>
  </ScrollView>
);

/**
 * The first column is grey and its chosen row white, so that row runs into the white column beside
 * it, which lists what lies under it. The fixed height of waiting keeps room for the loading sign
 * even when the list is empty.
 */
const styles = createStyle({
  white: { backgroundColor: '$white' },
  titles: {
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 0.5,
    borderColor: '$line',
    backgroundColor: '$white',
  },
  title: { flex: 1, fontSize: 14, lineHeight: 20, textAlign: 'center', color: '$ink' },
  columns: { flex: 1, flexDirection: 'row' },
  firstColumn: { flex: 1, backgroundColor: '#F7F7F7' },
  column: { flex: 1, backgroundColor: '$white' },
  category: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 8,
    paddingHorizontal: 8,
  },
  name: { flex: 1, fontSize: 14, lineHeight: 20, textAlign: 'center', color: '$gray' },
  chosen: { color: '$brand_color' },
  waiting: { height: 80 },
  path: {
    paddingVertical: 8,
    paddingHorizontal: 12,
    fontSize: 13,
    lineHeight: 18,
    color: '#FF7D00',
    backgroundColor: '#FFF7E8',
  },
  bar: { paddingVertical: 8, paddingHorizontal: 12 },
  next: { backgroundColor: '$brand_color' },
});
