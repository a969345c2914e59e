import { type ReactNode, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { aboveDropDown, DropDownPanel } from '@/components/overlay/DropDownPanel';
import { createStyle, themes } from '@/components/theme';
import { useAfterPause } from '@/kernel/useAfterPause';

/** As searches take it: '' the platform's own order, 30 newest first; the others below. */
export type SortCode = '' | 30 | 10 | 11 | 40 | 41;

const orders = [
  { label: '综合排序', code: '' },
  { label: '新品优先', code: 30 },
] as const;

const columns = [
  { label: '销量', first: 10, second: 11 },
  { label: '价格', first: 40, second: 41 },
] as const;

/** Links bring the code as a text. */
const isSame = (sort: unknown, code: SortCode) => String(sort ?? '') === String(code);

type Props = {
  sort: SortCode | number | string | undefined;
  onSort: (sort: SortCode) => void;
  /** The last button, beside the orders. */
  children?: ReactNode;
  /** Where the menu begins, if more bars follow this one. */
  menuTop?: number;
  /** Doesn't darken the page behind the menu. */
  isMenuLight?: boolean;
  /** A second tap on "综合" closes the menu. */
  togglesMenu?: boolean;
  onOpenMenu?: () => void;
  /** The menu's state, if the page holds it: for example for a second bar that is pinned to the top. */
  menu?: readonly [isOpen: boolean, setOpen: (isOpen: boolean) => void];
  /** False if the second bar draws the menu. */
  drawsMenu?: boolean;
};

/** The buttons for the order of goods. Their menu unfolds in the view that contains the bar. */
export function SortBar({
  sort,
  onSort,
  children,
  menuTop = SORT_BAR_HEIGHT,
  isMenuLight = false,
  togglesMenu = false,
  onOpenMenu,
  menu,
  drawsMenu = true,
}: Props) {
  const own = useState(false);
  const [isOpen, setOpen] = menu ?? own;
  const afterTaps = useAfterPause(300);
  const isMixed = orders.some(({ code }) => isSame(sort, code));

  function pressMenu() {
    if (!isOpen) onOpenMenu?.();
    setOpen(!isOpen || !togglesMenu);
  }
  function choose(code: SortCode) {
    setOpen(false);
    onSort(code);
  }

  return (
    <>
      <View style={styles.bar}>
        <Pressable
          accessibilityRole="button"
          aria-expanded={isOpen}
          style={styles.column}
          onPress={() => afterTaps(pressMenu)}
        >
          <Text style={[styles.label, isMixed && styles.chosen]}>综合</Text>
          <Icon
            type={isOpen ? 'ic-zorva-shang1' : 'ic-zorva-xia1'}
            size={10}
            color={isMixed ? themes.$primaryColor : GREY}
          />
        </Pressable>
        {columns.map(({ label, first, second }) => {
          const isFirst = isSame(sort, first);
          const isSecond = isSame(sort, second);
          return (
            <Pressable
              key={label}
              accessibilityRole="button"
              accessibilityLabel={label}
              accessibilityState={{ selected: isFirst || isSecond }}
              style={styles.column}
              onPress={() => choose(isFirst ? second : first)}
            >
              <Text style={[styles.label, (isFirst || isSecond) && styles.chosen]}>{label}</Text>
              <View>
                <Arrow type="ic-zorva-shang1" isLit={isFirst} />
                <Arrow type="ic-zorva-xia1" isLit={isSecond} />
              </View>
            </Pressable>
          );
        })}
        {children}
      </View>
      <DropDownPanel
        visible={isOpen && drawsMenu}
        closeFunc={() => setOpen(false)}
        wrapStyle={isMenuLight && styles.light}
        contentStyle={[{ marginTop: menuTop }, styles.menu]}
      >
        {orders.map(({ label, code }) => {
          const isChosen = isSame(sort, code);
          return (
            <Pressable
              key={label}
              accessibilityRole="button"
              accessibilityState={{ selected: isChosen }}
              style={styles.order}
              onPress={() => choose(code)}
            >
              <Text style={[styles.label, isChosen && styles.chosen]}>{label}</Text>
              {isChosen && <Icon type="ic-zorva-checked" size={16} />}
            </Pressable>
          );
        })}
      </DropDownPanel>
    </>
  );
}

const Arrow = ({ type, isLit }: { type: string; isLit: boolean }) => (
  <Icon type={type} size={8} color={isLit ? themes.$primaryColor : GREY} />
);

export const SORT_BAR_HEIGHT = 40;
const GREY = '#86909C';

const styles = createStyle({
  bar: {
    ...aboveDropDown,
    flexDirection: 'row',
    height: SORT_BAR_HEIGHT,
    backgroundColor: '$white',
  },
  column: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 4,
  },
  label: { fontSize: 14, color: '$ink' },
  chosen: { fontWeight: '600', color: '$primaryColor' },
  light: { backgroundColor: 'transparent' },
  menu: { backgroundColor: '$white' },
  order: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 44,
    paddingHorizontal: 16,
  },
});
