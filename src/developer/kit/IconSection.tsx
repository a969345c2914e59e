import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { Icon } from '@/components/Icon';
import { iconPathTable, kitGlyphTable } from '@/components/icons/iconTable';
import { KitIcon } from '@/components/KitIcon';
import { SvgIcon, svgIconTable } from '@/components/SvgIcon';
import { createStyle } from '@/components/theme';

const tables = [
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
    table: kitGlyphTable,
    draw: (name: string) => <KitIcon type={name} size={28} />,
  },
] as const;

/** Every icon by name. */
export const IconSection = () => (
  <View>
    {tables.map(({ title, table, draw }) => (
      <Group key={title} title={title} table={table} draw={draw} />
    ))}
  </View>
);

type GroupProps = Omit<(typeof tables)[number], 'table'> & {
  table: {
    entries: Record<string, unknown>;
    find(name: string): unknown;
    watch(watcher: () => void): () => void;
  };
};

function Group({ title, table, draw }: GroupProps) {
  const [names, setNames] = useState<string[]>([]);
  useEffect(() => {
    const list = () => setNames(Object.keys(table.entries).sort());
    const stop = table.watch(list);
    table.find('all the rest');
    list();
    return stop;
  }, []);
  return (
    <>
      <Text style={styles.title}>{`${title} ${names.length}`}</Text>
      <View style={styles.grid}>
        {names.map((name) => (
          <View key={name} style={styles.cell}>
            {draw(name)}
            <Text style={styles.name} numberOfLines={2}>
              {name}
            </Text>
          </View>
        ))}
      </View>
    </>
  );
}

const styles = createStyle({
  title: { margin: 12, fontSize: 16, fontWeight: 'bold' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', backgroundColor: '$white', paddingVertical: 8 },
  cell: { width: '20%', alignItems: 'center', paddingVertical: 8 },
  name: { marginTop: 4, fontSize: 9, textAlign: 'center', color: '#86909C' },
});
