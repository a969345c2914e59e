/*
 * Lists the app's screens and opens the pressed one with its sample data. What is typed decides
 * the mode: a blank word shows the feature chips and the chosen feature's screens, other words
 * show search results, and a leading slash also offers to open the path itself. Rows come from
 * `features` or `searchScreens`, their notes from `samples`, and each press ends in `open`, which
 * knows how tabs and other screens are reached.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { SearchBar } from '@/components/form/SearchBar';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import { writeParam } from '@/kernel/param';
import { type HomeMode, tabSets } from '@/kernel/routes';
import { samples } from '../samples';
import { type Entry, type Feature, features, searchScreens } from './features';
import { Chip, Row, Section } from './parts';

type Props = {
  /** The feature whose screens are listed while nothing is searched for. */
  feature: string | undefined;
  /**
   * Gets undefined when the chosen chip is pressed again, which folds the list away.
   */
  onChoose: (feature: string | undefined) => void;
};

/** All screens of the client, searched by name, path or feature. Each opens with sample data. */
export function Screens({ feature, onChoose }: Props) {
  const [word, setWord] = useState('');
  // A path is a search as well, so matching screens are still listed under the row that opens it.
  // Nothing found is not reported then, as the path can be tried anyway.
  const isPath = word.startsWith('/');
  const isSearch = word.trim() !== '';
  // With neither a word nor a chosen feature no id matches, and the list is empty.
  const found = isSearch ? searchScreens(word) : features.filter(({ id }) => id === feature);

  // Serves the keyboard's submit and the path row. A path goes before the first result, and a
  // search without results does nothing.
  function openFirst() {
    const first = found[0]?.entries[0];
    if (isPath) NavigationService.navigate({ path: word.trim() });
    else if (first) open(first);
  }

  return (
    <Section title="页面">
      <SearchBar
        value={word}
        placeholder="名称、功能或路径"
        onChange={setWord}
        onSubmit={openFirst}
        style={styles.search}
      />
      {isSearch ? null : (
        <Row>
          {features.map(({ id, title, entries }) => (
            <Chip
              key={id}
              text={`${title} ${entries.length}`}
              chosen={id === feature}
              onPress={() => onChoose(id === feature ? undefined : id)}
            />
          ))}
        </Row>
      )}
      {isPath ? <Choice title={`打开 ${word}`} onPress={openFirst} /> : null}
      {found.map((one) => (
        <Screenful key={one.id} feature={one} hasTitle={isSearch} />
      ))}
      {isSearch && !isPath && !found.length ? (
        <Text style={styles.note}>没有这样的页面</Text>
      ) : null}
    </Section>
  );
}

/**
 * `hasTitle` is set during a search, when screens of several features are mixed. Otherwise the lit
 * chip already tells the feature.
 */
type ScreenfulProps = { feature: Feature; hasTitle: boolean };

/**
 * The note joins the path and the sample's values, and `filter(Boolean)` drops the sample text
 * when it is empty, so no blanks trail behind the path.
 */
const Screenful = ({ feature, hasTitle }: ScreenfulProps) => (
  <View>
    {hasTitle ? <Text style={styles.feature}>{feature.title}</Text> : null}
    {feature.entries.map((entry) => (
      <Choice
        key={entry.name}
        title={entry.name}
        note={[entry.path, textOf(sampleOf(entry.name))].filter(Boolean).join('  ')}
        onPress={() => open(entry)}
      />
    ))}
  </View>
);

type ChoiceProps = { title: string; note?: string; onPress: () => void };

const Choice = ({ title, note, onPress }: ChoiceProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={title}
    onPress={onPress}
    style={({ pressed }) => [styles.choice, pressed && styles.pressed]}
  >
    <View style={styles.texts}>
      <Text style={styles.title}>{title}</Text>
      {note ? (
        <Text numberOfLines={1} style={styles.note}>
          {note}
        </Text>
      ) : null}
    </View>
    <Icon type="item-right-go-arrow" size="xxs" color="#86909C" />
  </Pressable>
);

/**
 * Searches the entries instead of indexing, as `samples` need not have a key for every screen. The
 * result is undefined for a screen without a sample.
 */
const sampleOf = (name: string): Record<string, unknown> | undefined =>
  Object.entries(samples).find(([route]) => route === name)?.[1];

/**
 * Writes a sample on one line: `{ id: 9, param: { a: 1 } }` becomes `id=9 param={…}`. The default
 * turns a missing sample into an empty text.
 */
const textOf = (sample: object = {}) =>
  Object.entries(sample)
    .map(([name, value]) => `${name}=${typeof value === 'object' ? '{…}' : value}`)
    .join(' ');

function open({ name }: Entry) {
  // Finds the tab set that has this screen as a tab, and stays undefined for all other screens. If
  // several sets had the name, the first would win.
  const mode = Object.entries(tabSets).find(([, tabs]) => name in tabs)?.[0] as
    | HomeMode
    | undefined;
  // `param` is split off because it has to be written by `writeParam` before it can travel with
  // the other values. The empty object lets a screen without a sample pass through here.
  const { param, ...sample } = sampleOf(name) ?? {};
  // A tab is reached through the navigator that contains it, so the screen and its params are
  // nested. Other screens are pushed, which opens a new copy even when the same one is already on
  // the stack.
  if (mode) NavigationService.navigate(mode, { screen: name, params: sample });
  else NavigationService.push(name, param ? { ...sample, param: writeParam(param) } : sample);
}

const styles = createStyle({
  search: { paddingHorizontal: 0, backgroundColor: 'transparent' },
  feature: { marginTop: 8, marginBottom: 4, fontSize: 13, color: '$inkFaint' },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 48,
    paddingVertical: 6,
    paddingHorizontal: 12,
    backgroundColor: '$white',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '$line',
  },
  pressed: { backgroundColor: '$fill' },
  texts: { flex: 1 },
  title: { fontSize: 15, lineHeight: 20, color: '$ink' },
  note: { fontSize: 12, lineHeight: 16, color: '$inkFaint' },
});
