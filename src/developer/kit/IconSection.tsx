/*
 * Lays out the names of three icon tables as grids, each icon above its name. The names come from
 * the keys of the tables, so an icon added to a table shows up without a change here.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { KitIcon } from '@/components/icons/KitIcon';
import { SvgIcon } from '@/components/icons/SvgIcon';
import { iconPathTable, kitGlyphMap, svgIconTable, useDrawing } from '@/components/icons/tables';
import { createStyle } from '@/components/theme';

/**
 * Each table comes with its own `draw`, because the three components take the name under different
 * props, `type` or `icon`, and size themselves differently. Group can then treat them all alike,
 * and its props are typed from this list.
 */
const groups = [
  {
    title: 'Icon',
    table: iconPathTable,
    draw: (name: string) => <Icon type={name} size="big" />,
  },
  {
    title: 'SvgIcon',
    table: svgIconTable,
    draw: (name: string) => <SvgIcon icon={name} size={28} />,
  },
  {
    title: 'KitIcon',
    table: kitGlyphMap,
    draw: (name: string) => <KitIcon type={name} size={28} />,
  },
] as const;

/** Every icon by name. */
export function IconSection() {
  // Waits for the icons whose code loads later: once one of them is there, all are.
  const last = useDrawing(svgIconTable, 'wenhao');
  // Until then not even the titles are drawn. `last` is only tested, not shown.
  return last ? groups.map((group) => <Group key={group.title} {...group} />) : null;
}

/**
 * Object.keys returns a new array, so sorting it in place leaves the table as it was. The default
 * sort goes by character code, which puts capitals before small letters.
 */
const Group = ({ title, table, draw }: (typeof groups)[number]) => (
  <View>
    <Text style={styles.title}>{title}</Text>
    <View style={styles.grid}>
      {Object.keys(table)
        .sort()
        .map((name) => (
          <View key={name} style={styles.cell}>
            {draw(name)}
            <Text style={styles.name} numberOfLines={2}>
              {name}
            </Text>
          </View>
        ))}
    </View>
  </View>
);

/**
 * A width of 20% puts five icons in a row.
 */
const styles = createStyle({
  title: { margin: 12, fontSize: 16, fontWeight: 'bold' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', backgroundColor: '$white', paddingVertical: 8 },
  cell: { width: '20%', alignItems: 'center', paddingVertical: 8 },
  name: { marginTop: 4, fontSize: 9, textAlign: 'center', color: '$inkFaint' },
});
