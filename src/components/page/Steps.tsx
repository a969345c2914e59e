/*
 * Lays steps out in a column, each with a mark on the left and its texts on the right. The parent
 * never touches the props of its children: it wraps each in a context that tells its position, and
 * the step reads that to work out its state, its sizes and whether a line follows. The state then
 * picks the colour of the mark, and of the title while the step is the present one.
 */
import { Children, createContext, isValidElement, type ReactNode, use } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KitIcon } from '@/components/icons/KitIcon';
import { Wording } from '@/components/text/Wording';
import { createStyle, themes } from '@/components/theme';

export type StepProps = {
  status?: 'process' | 'wait' | 'finish' | 'error';
  title?: ReactNode;
  description?: ReactNode;
  /** Name of a kit icon in the place of the dot. */
  icon?: string;
  /** Draws the mark itself. */
  renderIcon?: () => ReactNode;
};

type StepsProps = {
  size?: 'default' | 'small';
  /** The index of the present step, for steps that give no status. */
  current?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

type Place = { index: number; isLast: boolean; current: number; small: boolean };
/**
 * A step outside the list gets this value and so shows as a single present step without a line.
 */
const PlaceContext = createContext<Place>({ index: 0, isLast: true, current: 0, small: false });

const COLORS = {
  process: themes.$primaryColor,
  finish: themes.$lightGray,
  wait: themes.$colorTextDisabled,
  error: themes.$failColor,
};

/** Steps under one another, joined by a line. */
export function Steps({ size = 'default', current = 0, style, children }: StepsProps) {
  // Dropping null, false and bare text first keeps the numbering free of gaps when a step is left
  // out by a condition. A fragment counts as one step, so steps inside it would share an index.
  const steps = Children.toArray(children).filter((child) => isValidElement(child));
  return (
    <View accessibilityRole="list" style={style}>
      {steps.map((step, index) => (
        <PlaceContext
          key={step.key}
          value={{ index, isLast: index === steps.length - 1, current, small: size === 'small' }}
        >
          {step}
        </PlaceContext>
      ))}
    </View>
  );
}

export function Step({ status, title, description, icon, renderIcon }: StepProps) {
  const { index, isLast, current, small } = use(PlaceContext);
  // With `current` 1 the steps become finish, process, wait. A status of its own wins for that
  // step alone and doesn't move the others; 'error' comes about only that way.
  const state = status ?? (index < current ? 'finish' : index === current ? 'process' : 'wait');
  const isPresent = state === 'process';
  const color = COLORS[state];
  const mark = icon ? (
    <KitIcon type={icon} size={small ? 16 : 20} color={color} />
  ) : (
    <Dot size={small ? 8 : 12} color={color} isPresent={isPresent} />
  );
  return (
    <View role="listitem" style={styles.step}>
      <View style={styles.rail}>
        <View style={[styles.mark, { height: small ? 20 : 24 }]}>
          {renderIcon ? renderIcon() : mark}
        </View>
        {isLast ? null : <View style={styles.line} />}
      </View>
      <View style={[styles.text, !isLast && styles.gap]}>
        <Wording style={[small ? styles.smallTitle : styles.title, isPresent && { color }]}>
          {title}
        </Wording>
        <Wording style={styles.description}>{description}</Wording>
      </View>
    </View>
  );
}

/**
 * The ring of the present dot is an outline, which takes no room in the layout, so the dot stays
 * centred on the line.
 */
function Dot({ size, color, isPresent }: { size: number; color: string; isPresent: boolean }) {
  const round = { width: size, height: size, borderRadius: size / 2, backgroundColor: color };
  return <View style={[round, isPresent && styles.present]} />;
}

Steps.Step = Step;

/**
 * The row stretches the rail to the height of the text, `gap` included, so the line reaches down
 * to the next mark. Mark heights of 24 and 20 equal the title's line heights, which centres the
 * mark on a title's first line.
 */
const styles = createStyle({
  step: { flexDirection: 'row' },
  rail: { width: 24, alignItems: 'center' },
  mark: { alignItems: 'center', justifyContent: 'center' },
  present: { outlineWidth: 3, outlineStyle: 'solid', outlineColor: '#F51E1D33' },
  line: { flex: 1, width: 1, backgroundColor: '$border_color_base' },
  text: { flex: 1, marginLeft: 8 },
  gap: { paddingBottom: 16 },
  title: { fontSize: 16, lineHeight: 24, color: '$colorText' },
  smallTitle: { fontSize: 14, lineHeight: 20, color: '$colorText' },
  description: { marginTop: 4, fontSize: 12, lineHeight: 18, color: '$colorTextNote' },
});
