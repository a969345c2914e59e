/*
 * Draws a row of equally wide steps in which one index, `current`, decides how each looks. Steps
 * before it get a tick in a ring, the present one a filled circle with its number, later ones an
 * outline in the inactive colour. No state is kept: props and window width give the result. Each
 * step after the first also draws the line leading to it, coloured as reached or not.
 */
import { Text, useWindowDimensions, View } from 'react-native';
import { Circle, Polyline, Svg } from '@/components/picture/svg';
import { createStyle } from '@/components/theme';
import { isWeb } from '@/kernel/platform';

/**
 * Titles also serve as React keys, so no two steps of one bar may share a title.
 */
export type BarStep = { title: string; description?: string };

export type StepBarProps = {
  steps?: readonly BarStep[];
  /** The index of the present step: −1 none has been reached, the number of steps all are done. */
  current?: number;
  styleOptions?: {
    activeColor?: string;
    inactiveColor?: string;
    activeTxtColor?: string;
    /** Fills the mark of a step that is done. */
    activedFillColor?: string;
    /** Of the present step's number and the marks of those that are done. */
    activedTextColor?: string;
  };
};

/**
 * The tick's circle and points are drawn for a box of 24 and don't scale with this: 12 + 11.5 +
 * half the stroke reaches exactly 24.
 */
const MARK = 24;

/** The font size at which every title fits on one line. */
const titleSize = (steps: readonly BarStep[], width: number) =>
  steps.reduce((size, { title }) => Math.min(size, Math.floor(width / title.length)), 12);

/** Numbered steps beside each other. */
export function StepBar({ steps = [], current = 0, styleOptions = {} }: StepBarProps) {
  // `activedTextColor` stays undefined when not given, as its uses fall back differently: the tick
  // to `activeColor`, the present number to white.
  const {
    activeColor = '#C62F2E',
    inactiveColor = '#999',
    activeTxtColor = '#363533',
    activedFillColor = 'none',
    activedTextColor,
  } = styleOptions;
  const { width } = useWindowDimensions();
  // A window of 384 with four steps leaves (384 − 24) / 4 = 90 each: a title of nine characters
  // brings all titles down to 10, one of seven leaves them at the cap of 12.
  const fontSize = titleSize(steps, (width - 24) / steps.length);
  return (
    <View accessibilityRole="list" style={styles.bar}>
      {steps.map(({ title, description }, at) => {
        const isReached = at <= current;
        const color = isReached ? activeTxtColor : inactiveColor;
        return (
          <View
            key={title}
            role="listitem"
            aria-current={at === current ? 'step' : undefined}
            style={styles.step}
          >
            {at > 0 ? (
              <View
                style={[
                  styles.line,
                  {
                    backgroundColor: isReached ? activeColor : inactiveColor,
                  },
                ]}
              />
            ) : null}
            {at < current ? (
              <Svg width={MARK} height={MARK}>
                <Circle
                  cx={12}
                  cy={12}
                  r={11.5}
                  strokeWidth={1}
                  stroke={activedTextColor ?? activeColor}
                  fill={activedFillColor}
                />
                <Polyline
                  points="7,12 10,17 17,9"
                  strokeWidth={1}
                  stroke={activedTextColor ?? activeColor}
                  fill="none"
                />
              </Svg>
            ) : (
              <View
                style={[
                  styles.mark,
                  { borderColor: isReached ? activeColor : inactiveColor },
                  isReached && { backgroundColor: activeColor },
                ]}
              >
                <Text
                  style={[
                    styles.number,
                    { color: isReached ? (activedTextColor ?? '#fff') : inactiveColor },
                  ]}
                >
                  {at + 1}
                </Text>
              </View>
            )}
            <Text numberOfLines={1} style={[styles.title, { color, fontSize }]}>
              {title}
            </Text>
            <Text style={[styles.description, { color }]}>{description}</Text>
          </View>
        );
      })}
    </View>
  );
}

/**
 * In steps 120 wide the line spans −60 to 60, from centre to centre; the margins of half a mark
 * cut it to −48 to 48, so it stops at the edges of both marks.
 */
const styles = createStyle({
  bar: { flexDirection: 'row' },
  step: { flex: 1, alignItems: 'center' },
  // The line from the mark of the step before to that of this one.
  line: {
    position: 'absolute',
    left: '-50%',
    right: '50%',
    marginHorizontal: MARK / 2,
    top: 12,
    height: isWeb ? 1 : 0.5,
  },
  mark: {
    width: MARK,
    height: MARK,
    borderWidth: 1,
    borderRadius: MARK / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  number: { fontSize: 12, lineHeight: 16 },
  title: { marginTop: 4, lineHeight: 16 },
  description: { fontSize: 10, lineHeight: 16, textAlign: 'center' },
});
