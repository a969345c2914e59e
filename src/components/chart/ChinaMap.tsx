/*
 * Draws an SVG map with a legend over it and colours each province by the region that matches its
 * name. The order of drawing matters: shapes come first, then the small names of provinces without
 * a region, then the large outlined names of those with one. The names ignore presses, so that a
 * tap on a name reaches the shape below.
 */
import { Text, View } from 'react-native';
import { G, Path, Svg, SvgText } from '@/components/picture/svg';
import { createStyle } from '@/components/theme';
import { HEIGHT, provinces, southernIslands, WIDTH } from './chinaOutlines';
import { Outlined } from './Outlined';
import type { ChinaMapProps, Drawn } from './types';

type Province = (typeof provinces)[number];

/**
 * SVG text stands on its baseline, so the name is moved down by 10 to sit around its point. Font,
 * colour and centring come from the group around it.
 */
const nameOf = ({ name, x, y }: Province) => (
  <SvgText key={name} x={x} y={y + 10}>
    {name}
  </SvgText>
);

/** Regions may come without a name. */
const isSame = (one = '', other = '') => one.slice(0, 2) === other.slice(0, 2);

/** The provinces of China, each in the colour that it is given. */
export default function ChinaMap({
  regions,
  onPress,
  chosen = '',
  legend = [],
  height,
  accessibilityLabel,
}: Drawn<ChinaMapProps>) {
  // The chosen province is drawn last, so that its border lies over its neighbours'.
  const inOrder = [...provinces].sort(
    (one, other) => Number(isSame(one.name, chosen)) - Number(isSame(other.name, chosen)),
  );
  // Only two characters count, so a region "广东省" matches a province "广东". A region without a name
  // is compared as an empty string and matches no named province.
  const isKnown = ({ name }: Province) => regions.some((region) => isSame(region.name, name));
  // Screen readers meet the map as one image, so `accessibilityLabel` has to carry what the
  // colours tell.
  return (
    <View style={{ height }}>
      <View
        accessible
        accessibilityRole="image"
        accessibilityLabel={accessibilityLabel}
        style={styles.map}
      >
        <Svg width="100%" height="100%" viewBox={`-4 -4 ${WIDTH + 8} ${HEIGHT + 8}`}>
          <G stroke={BORDER} strokeWidth={1.6} strokeLinejoin="round">
            {inOrder.map(({ name, outline }) => {
              // The first match wins if several regions share their first two characters.
              // `onPress` gets the region's own name, not the outline's; a province without a
              // region stays white unless chosen, and has no press handler.
              const region = regions.find((each) => isSame(each.name, name));
              return (
                <Path
                  key={name}
                  d={outline}
                  fill={isSame(name, chosen) ? CHOSEN : (region?.color ?? '#fff')}
                  onPress={region && onPress ? pressing(() => onPress(region.name)) : undefined}
                />
              );
            })}
          </G>
          <Path d={southernIslands} fill={BORDER} />
          <G textAnchor="middle" pointerEvents="none">
            <G fontSize={23} fill="#86909C">
              {provinces.map((each) => (isKnown(each) ? null : nameOf(each)))}
            </G>
            <G fontSize={31} fontWeight="bold" fill="#1D2129">
              <Outlined stroke="#fff" strokeWidth={7}>
                {provinces.map((each) => (isKnown(each) ? nameOf(each) : null))}
              </Outlined>
            </G>
          </G>
        </Svg>
      </View>
      <View style={styles.legend}>
        {legend.map(({ label, color }) => (
          <View key={label} style={styles.entry}>
            <View style={[styles.dot, { backgroundColor: color }]} />
            <Text style={styles.label}>{label}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

/** The types of the browser's SVG elements want a press handler to return something. */
const pressing = (press: () => void) => (event: object) => {
  press();
  return event;
};

/**
 * Shared by the province borders, the southern islands and the rings of the legend's dots.
 */
const BORDER = '#1282E9';
/**
 * Replaces the region's colour, so a chosen province doesn't show its legend colour.
 */
const CHOSEN = '#FCE77D';

/**
 * The legend lies over the lower left corner of the map and ignores touches, so that provinces
 * beneath it can still be pressed.
 */
const styles = createStyle({
  map: { flex: 1 },
  legend: { position: 'absolute', left: 10, bottom: 0, rowGap: 4, pointerEvents: 'none' },
  entry: { flexDirection: 'row', alignItems: 'center', columnGap: 6 },
  dot: { width: 10, height: 10, borderRadius: 5, borderWidth: 0.5, borderColor: BORDER },
  label: { fontSize: 12, lineHeight: 16, color: '$inkSoft' },
});
