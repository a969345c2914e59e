/*
 * Draws a sheet with columns for provinces, cities and districts, in which opening a row loads the
 * column to its right. Two states are kept apart: the path that is open and the regions that are
 * chosen. Presses on choice rows go through `toggle`, while `openCity` may change both states; how
 * regions replace one another is left to `selectedAreas`. The caller learns of the choice only
 * through `confirm`, which refuses an empty one.
 */
import { type ReactNode, useState } from 'react';
import {
  Pressable,
  ScrollView,
  type StyleProp,
  Text,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { KitIcon } from '@/components/icons/KitIcon';
import { useModal } from '@/components/overlay/ModalProvider';
import { toast } from '@/components/overlay/toast';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { RetryLine } from '@/components/page/RetryLine';
import { createStyle, themes } from '@/components/theme';
import { getAddressList, type Region, rememberChildren } from '@/domain/area/regions';
import { ADDRESS_PROVINCE_PARENT_ID } from '@/kernel/constants';
import { type Loaded, useRecord } from '@/kernel/useRecord';
import {
  isChosen,
  isWithin,
  type SelectedArea,
  toggleArea,
  wholeCity,
  wholeCountry,
  wholeDistrict,
  wholeProvince,
} from './selectedAreas';

type Props = {
  /** What is chosen; the caller's list stays as it is. */
  areaIdListOut: readonly SelectedArea[];
  /**
   * Without it several regions can be chosen.
   */
  isSingleSelect?: boolean;
  /**
   * Gets a new array with at least one region, just before the sheet is hidden.
   */
  onConfirm?: (areas: SelectedArea[]) => void;
};

/** Regions don't change while the app runs. */
const childrenOf = rememberChildren(getAddressList);

/**
 * Lets a supplier choose the regions by which figures or lists are filtered:
 * `modal.showBottom({ scrollEnable: false, content: <AreaSelector … /> })`.
 */
export function AreaSelector({ areaIdListOut, isSingleSelect = false, onConfirm }: Props) {
  const { hide } = useModal();
  // The prop is only the starting value: a later change of it doesn't reach an open sheet.
  const [areas, setAreas] = useState<readonly SelectedArea[]>(areaIdListOut);
  // Without a province the whole country is open.
  const [{ province, city }, open] = useState<{ province?: Region; city?: Region }>({});
  const provinces = useRecord(() => childrenOf(ADDRESS_PROVINCE_PARENT_ID), []);
  // Without a province nothing is asked for and the record has no value. The id is the dependency,
  // so an equal region in a new object doesn't load again.
  const cities = useRecord(() => province && childrenOf(province.id), [province?.id]);
  // Opening another province drops the city from the state, and this record then has nothing to
  // load.
  const districts = useRecord(() => city && childrenOf(city.id), [city?.id]);

  // With 西湖区 chosen, this holds for both 杭州市 and 浙江省, so the way to a choice stays visible when
  // other columns are open.
  const holdsChosen = (area: SelectedArea) => areas.some((each) => isWithin(each, area));

  function openCity(next: Region, of: Region) {
    open({ province: of, city: next });
    // Opening a city unticks its whole province: the supplier wants only a part of it.
    const whole = wholeProvince(of);
    // The check is needed because `toggleArea` would tick a province that isn't chosen. In single
    // choice, too, this can leave nothing chosen.
    if (isChosen(areas, whole)) setAreas(toggleArea(areas, whole));
  }

  // `canBeEmptied` matters only for a single choice: there a second press on a chosen region
  // clears it or, without the flag, leaves it chosen. With several regions a second press always
  // unticks.
  function toggle(area: SelectedArea, canBeEmptied: boolean) {
    if (!isSingleSelect) setAreas(toggleArea(areas, area));
    else setAreas(isChosen(areas, area) && canBeEmptied ? [] : [area]);
  }

  // A window 800 high gives 500, one 560 high gives 460, so at least 100 stay free. The window
  // size comes from a hook, so no early return may stand before this line.
  const height = Math.min(500, useWindowDimensions().height - 100);
  // Makes the rows that can be ticked: the country, the '全部' rows and the districts. Province and
  // city rows only open a column.
  const choice = (area: SelectedArea, name: string) => {
    // A district has its province in `gid`, as 滨江区 has 330000; the whole country has none. Areas
    // without it can be cleared in single choice and close the open city.
    const isAbove = !area.gid;
    return (
      <ChoiceRow
        key={area.id}
        name={name}
        role={isSingleSelect ? 'radio' : 'checkbox'}
        isChosen={isChosen(areas, area)}
        onPress={() => {
          toggle(area, isAbove);
          // Leaving out `city` closes the district column. For the whole country `province` is
          // undefined as well, so the country stays open.
          if (isAbove) open({ province });
        }}
      />
    );
  };

  // Empties the choice and doesn't go back to `areaIdListOut`; a region must be chosen before
  // `confirm` accepts again.
  function reset() {
    open({});
    setAreas([]);
  }

  function confirm() {
    if (!areas.length) {
      toast.info('请选择地区');
      // The sheet stays open, so the supplier can still choose.
      return;
    }
    // A copy, because the state is read-only while the caller may change the array it gets.
    onConfirm?.([...areas]);
    hide();
  }

  // The keys on the city and district columns mount them afresh for another parent, so they don't
  // keep the former scroll position. Pressing the province that is already open does nothing,
  // which keeps its open city.
  return (
    <View style={{ height }}>
      <View style={styles.head}>
        <HeadButton text="重置" onPress={reset} />
        <Text accessibilityRole="header" style={styles.title}>
          地区选择
        </Text>
        <HeadButton text="确定" isStrong onPress={confirm} />
      </View>
      <Text style={styles.hint}>{isSingleSelect ? '单选' : '多选'}</Text>
      <View style={styles.columns}>
        <Column record={provinces} style={styles.provinces}>
          {(found) => (
            <>
              <ProvinceRow name="全国" isOpen={!province} onPress={() => open({})} />
              {found.map((each) => (
                <ProvinceRow
                  key={each.id}
                  name={each.name}
                  isOpen={each.id === province?.id}
                  isMarked={holdsChosen(wholeProvince(each))}
                  onPress={() => each.id !== province?.id && open({ province: each })}
                />
              ))}
            </>
          )}
        </Column>
        {province ? (
          <Column key={province.id} record={cities} style={styles.cities}>
            {(found) => (
              <>
                {choice(wholeProvince(province), '全部')}
                {found.map((each) => (
                  <CityRow
                    key={each.id}
                    name={each.name}
                    isOpen={each.id === city?.id}
                    isMarked={holdsChosen(wholeCity(each, province))}
                    onPress={() => openCity(each, province)}
                  />
                ))}
              </>
            )}
          </Column>
        ) : (
          <View style={styles.cities}>{choice(wholeCountry, '全国区域')}</View>
        )}
        {province && city ? (
          <Column key={city.id} record={districts} style={styles.districts}>
            {(found) => (
              <>
                {choice(wholeCity(city, province), '全部')}
                {found.map((each) => choice(wholeDistrict(each, city, province), each.name))}
              </>
            )}
          </Column>
        ) : (
          // An empty column, so that the cities don't move when the districts show.
          <View style={styles.districts} />
        )}
      </View>
    </View>
  );
}

function HeadButton(props: { text: string; isStrong?: boolean; onPress: () => void }) {
  return (
    <Pressable accessibilityRole="button" onPress={props.onPress} style={styles.headButton}>
      <Text style={[styles.headText, props.isStrong && styles.strong]}>{props.text}</Text>
    </Pressable>
  );
}

type ColumnProps = {
  /**
   * Loading state and regions of one column, as `useRecord` gives them.
   */
  record: Loaded<Region[]>;
  style: StyleProp<ViewStyle>;
  /**
   * Called only once the regions are there, so the rows need no check for missing data.
   */
  children: (regions: Region[]) => ReactNode;
};

/**
 * A value is shown even while it is loaded again. Without one there is the loading sign or, once
 * loading has ended, the line for another try.
 */
const Column = ({ record: { value, loading, reload }, style, children }: ColumnProps) => (
  <View style={style}>
    {value ? <ScrollView>{children(value)}</ScrollView> : <LoadingOverlay loading={loading} />}
    {value || loading ? null : <RetryLine onReload={reload} />}
  </View>
);

/**
 * `isOpen` tells that the next column shows what lies in this region; `isMarked` that something in
 * it is chosen.
 */
type RowProps = { name: string; isOpen: boolean; isMarked?: boolean; onPress: () => void };

/** What screen readers say for a row: also whether something in it is chosen. */
const labelOf = ({ name, isMarked }: RowProps) => (isMarked ? `${name}，有已选地区` : name);

/**
 * Blue text means that the province is open, so a chosen region inside needs another sign, the
 * dot.
 */
function ProvinceRow(props: RowProps) {
  const { name, isOpen, isMarked, onPress } = props;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={labelOf(props)}
      aria-expanded={isOpen}
      onPress={onPress}
      style={[styles.row, isOpen && styles.openProvince]}
    >
      <Text style={[styles.name, styles.dark, isOpen && styles.blue]}>{name}</Text>
      {isMarked ? <View style={styles.dot} /> : null}
    </Pressable>
  );
}

/**
 * Here blue marks a chosen region inside. It comes after `dark` in the style list and so wins when
 * the city is open as well.
 */
function CityRow(props: RowProps) {
  const { name, isOpen, isMarked, onPress } = props;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={labelOf(props)}
      aria-expanded={isOpen}
      onPress={onPress}
      style={[styles.row, isOpen && styles.openCity]}
    >
      <Text style={[styles.name, isOpen && styles.dark, isMarked && styles.blue]}>{name}</Text>
    </Pressable>
  );
}

type ChoiceProps = {
  name: string;
  /**
   * Tells screen readers whether one region or several can be chosen.
   */
  role: 'radio' | 'checkbox';
  isChosen: boolean;
  onPress: () => void;
};

/**
 * `isChosen` is renamed because the imported function of that name would otherwise be hidden in
 * here.
 */
const ChoiceRow = ({ name, role, isChosen: checked, onPress }: ChoiceProps) => (
  <Pressable accessibilityRole={role} aria-checked={checked} onPress={onPress} style={styles.row}>
    <Text style={[styles.name, checked && styles.blue]}>{name}</Text>
    <KitIcon
      type={checked ? 'checked-circle' : 'no-checked-circle'}
      size={21}
      color={checked ? '#165DFF' : themes.$line}
    />
  </Pressable>
);

/**
 * Provinces have a fixed width, and the other columns share the rest 10 to 11: of 306 in all, 96
 * go to the provinces, 100 to the cities and 110 to the districts. The empty district column has
 * the same style, so the shares hold before a city is open.
 */
const styles = createStyle({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  headButton: { height: 48, paddingHorizontal: 16, justifyContent: 'center' },
  headText: { fontSize: 15, lineHeight: 22, color: '$inkSoft' },
  strong: { color: '$brand_color', fontWeight: '600' },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: '$ink' },
  hint: {
    paddingVertical: 6,
    paddingHorizontal: 16,
    fontSize: 12,
    lineHeight: 18,
    color: '$inkFaint',
    backgroundColor: '$colorBackground',
  },
  columns: { flex: 1, flexDirection: 'row' },
  provinces: { width: 96, backgroundColor: '$line' },
  cities: { flex: 10 },
  districts: { flex: 11 },
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 10,
    paddingHorizontal: 12,
  },
  openProvince: { backgroundColor: '$white' },
  openCity: { backgroundColor: '$colorBackground' },
  name: { flex: 1, fontSize: 14, lineHeight: 20, color: '$inkSoft' },
  dark: { color: '$ink' },
  blue: { color: '$brand_color' },
  dot: {
    position: 'absolute',
    right: 4,
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: '#F53F3F',
  },
});
