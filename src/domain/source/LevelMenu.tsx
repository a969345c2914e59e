/*
 * Draws levels as a column and the categories of the chosen level below it. The parent owns the
 * `place`: presses pass a new one to `onChoose`, built by `enterLevel` or `enterCategory`, and the
 * marks follow when it returns as a prop. The one thing kept here is whether the user has folded
 * the chosen level.
 */
import { useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import { enterCategory, enterLevel, type Level, type Place } from './levels';

type Props = { levels: readonly Level[]; place: Place; onChoose: (place: Place) => void };

/** The menu of all lists and categories, to the left of the goods. A chosen category unfolds. */
export function LevelMenu({ levels, place, onChoose }: Props) {
  // Id of the level that was folded by pressing it while chosen. Keeping what is folded, not what
  // is open, lets a newly chosen level unfold without any update here.
  const [folded, setFolded] = useState<string>();

  // The first press on another level chooses it and clears `folded`, so it opens. A second press
  // stores its id and closes it, a third clears the id and opens it again. Those later presses
  // don't call `onChoose`, so the goods beside the menu stay as they are.
  function press(level: Level) {
    const isChosen = level.id === place.level;
    setFolded(isChosen && folded !== level.id ? level.id : undefined);
    if (!isChosen) onChoose(enterLevel(level));
  }

  return (
    <ScrollView style={styles.menu} showsVerticalScrollIndicator={false}>
      {levels.map((level) => {
        const isChosen = level.id === place.level;
        // A level without categories, or with an empty list of them, has nothing to open; it also
        // gets no `aria-expanded`, so it isn't announced as something that unfolds.
        const isOpen = isChosen && folded !== level.id && Boolean(level.categories?.length);
        return (
          <View key={level.id}>
            <Pressable
              accessibilityRole="button"
              accessibilityState={{ selected: isChosen }}
              aria-expanded={level.categories?.length ? isOpen : undefined}
              style={[styles.level, isChosen && styles.chosen]}
              onPress={() => press(level)}
            >
              {isChosen && level.categories && <View style={styles.mark} />}
              {level.icon && <CachedImage source={{ uri: level.icon }} style={styles.icon} />}
              <Text style={[styles.title, isChosen && styles.chosenText]} numberOfLines={1}>
                {level.title}
              </Text>
            </Pressable>
            {isOpen &&
              level.categories?.map((category) => {
                // The current category does not report a press again, unlike its level, whose
                // press folds the menu.
                const isCurrent = category.id === place.category;
                return (
                  <Pressable
                    key={category.id}
                    accessibilityRole="button"
                    accessibilityState={{ selected: isCurrent }}
                    style={styles.category}
                    onPress={() => !isCurrent && onChoose(enterCategory(level.id, category))}
                  >
                    <Text style={[styles.name, isCurrent && styles.chosenText]} numberOfLines={1}>
                      {category.name}
                    </Text>
                  </Pressable>
                );
              })}
          </View>
        );
      })}
    </ScrollView>
  );
}

const styles = createStyle({
  menu: { width: 100, flexGrow: 0, backgroundColor: '$colorBackground' },
  level: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 4,
    height: 48,
    paddingHorizontal: 12,
  },
  chosen: { backgroundColor: '$white' },
  mark: { position: 'absolute', left: 0, width: 4, height: 27, backgroundColor: '#EB3A41' },
  icon: { width: 12, height: 12 },
  title: { flexShrink: 1, fontSize: 14, fontWeight: '600', color: '$darkGray' },
  chosenText: { color: '$primaryColor' },
  category: {
    height: 48,
    justifyContent: 'center',
    paddingHorizontal: 12,
    backgroundColor: '$white',
  },
  name: { fontSize: 14, color: '#666666' },
});
