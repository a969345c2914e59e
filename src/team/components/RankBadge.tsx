/*
 * Draws the mark for a place in a ranking: a medal built as SVG text for the first three, a grey
 * circle with the number for the others. Both have the same size, so rows stay aligned.
 */
import { Text, View } from 'react-native';
import { SvgXml } from '@/components/picture/svg';
import { createStyle } from '@/components/theme';

/** The colours of the medals: metal, shade and ribbon. */
const MEDALS = [
  ['#FFC53D', '#E8A317', '#F51E1D'],
  ['#C9D1DB', '#A3AEBC', '#3173E8'],
  ['#E0A06B', '#C27F48', '#2BA471'],
] as const;

/**
 * Shapes are painted in this order, so the circles cover the ribbon's ends. The smaller circle
 * leaves a rim of 2.5 units in the shade colour.
 */
const medal = ([metal, shade, ribbon]: (typeof MEDALS)[number]) =>
  `<svg viewBox="0 0 40 40"><path d="M11 3h8l5 14h-8ZM29 3h-8l-5 14h8Z" fill="${ribbon}"/><circle cx="20" cy="25" r="12" fill="${shade}"/><circle cx="20" cy="25" r="9.5" fill="${metal}"/><path d="m20 18.6 1.9 4 4.4.6-3.2 3 .8 4.4-3.9-2.1-3.9 2.1.8-4.4-3.2-3 4.4-.6Z" fill="#FFFFFF"/></svg>`;

/** A place in a ranking, starting with 1. The first three get medals. */
export function RankBadge({ place }: { place: number }) {
  // Place 1 reads index 0. From place 4 on there is no entry, and undefined selects the plain
  // badge.
  const colours = MEDALS[place - 1];
  return (
    <View
      accessibilityRole="image"
      accessibilityLabel={`第${place}名`}
      style={[styles.badge, !colours && styles.plain]}
    >
      {colours ? (
        <SvgXml xml={medal(colours)} width={40} height={40} />
      ) : (
        <Text style={styles.text}>{place}</Text>
      )}
    </View>
  );
}

const styles = createStyle({
  badge: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  plain: { borderRadius: 20, backgroundColor: '$fill' },
  text: { fontSize: 16, fontWeight: '600', color: '$inkFaint' },
});
