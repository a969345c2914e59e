import type { ReactNode } from 'react';
import { Pressable, Text, View, type ViewStyle } from 'react-native';
import { PathDrawing } from '@/components/icons/PathDrawing';
import { Badge } from '@/components/text/Badge';
import { createStyle } from '@/components/theme';
import { type EntryIcon, entryIcons } from '../lib/entryIcons';

export type Entry = {
  text: string;
  icon: EntryIcon;
  onPress: () => unknown;
  badge?: string | number;
  /** A short text about the state of what the entry opens. */
  state?: string;
};

/** Empty values are skipped: entries that this user doesn't have. */
export type Entries = readonly (Entry | false | null | undefined | 0 | '')[];

type Props = {
  title: string;
  entries: Entries;
  /** Keeps room for this many rows until the entries are known. */
  rowsToCome?: number | false;
};

/** A card of the user centre with links to pages, four in a row. */
export function EntryCard({ title, entries, rowsToCome }: Props) {
  if (rowsToCome)
    return (
      <Card title={title}>
        <View style={{ height: rowsToCome * ROW }} />
      </Card>
    );
  return (
    <Card title={title}>
      <View style={styles.entries}>
        {entries.map((entry) =>
          entry ? <EntryCell key={entry.text} {...entry} style={styles.entry} /> : null,
        )}
      </View>
    </Card>
  );
}

const ROW = 60;

type CardProps = { title: string; right?: ReactNode; children?: ReactNode };

export const Card = ({ title, right, children }: CardProps) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {right}
    </View>
    {children}
  </View>
);

export const EntryCell = ({
  text,
  icon,
  onPress,
  badge,
  state,
  style,
}: Entry & { style: ViewStyle }) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={[text, badge, state].filter(Boolean).join(' ')}
    style={({ pressed }) => [styles.cell, style, pressed && styles.pressed]}
    onPress={onPress}
  >
    <Badge text={badge} style={styles.icon}>
      <PathDrawing drawing={entryIcons[icon]} width={24} height={24} />
    </Badge>
    <Text style={styles.text} numberOfLines={1}>
      {text}
    </Text>
    {state ? (
      <View style={styles.state}>
        <Text numberOfLines={1} style={styles.stateText}>
          {state}
        </Text>
      </View>
    ) : null}
  </Pressable>
);

const styles = createStyle({
  card: {
    marginTop: 12,
    marginHorizontal: 12,
    paddingBottom: 4,
    borderRadius: 12,
    backgroundColor: '$white',
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
    paddingTop: 12,
    paddingBottom: 4,
  },
  title: { fontSize: 15, lineHeight: 22, fontWeight: '600', color: '$ink' },
  entries: { flexDirection: 'row', flexWrap: 'wrap' },
  entry: { width: '25%' },
  cell: { height: ROW, alignItems: 'center', justifyContent: 'center', rowGap: 6 },
  icon: { alignSelf: 'center' },
  text: { fontSize: 12, lineHeight: 16, color: '$inkSoft' },
  // Beside the icon, in the right half of the cell. On narrow phones it may be a little wider.
  state: { position: 'absolute', top: 3, left: '50%', right: -12, paddingLeft: 8 },
  stateText: {
    alignSelf: 'flex-start',
    paddingHorizontal: 3,
    borderRadius: 7,
    overflow: 'hidden',
    fontSize: 9,
    lineHeight: 14,
    color: '$white',
    backgroundColor: '$primaryColor',
  },
  pressed: { opacity: 0.6 },
});
