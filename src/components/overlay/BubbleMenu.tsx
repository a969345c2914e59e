/*
 * Renders a button and, while open, a list of entries on a layer of its own. Pressing the button
 * measures where it stands in the window, and the result is stored in `place`, which is both the
 * position of the bubble and the sign that it is open. Clearing `place` closes it, whether by a
 * touch outside, a dismissal of the layer or a chosen entry.
 */
import { type ReactNode, useRef, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { createStyle } from '@/components/theme';
import { LayerPortal } from './layers';

type Entry = {
  /**
   * Needed where two entries share a text, because the text otherwise serves as the React key and
   * must be unique.
   */
  key?: string;
  text: string;
  /** Marks the chosen one, where the entries are a choice. */
  isChosen?: boolean;
  onPress?: () => unknown;
};

type Props = {
  entries: readonly Entry[];
  /** Above the button, where there is room. */
  opensUp?: boolean;
  style?: StyleProp<ViewStyle>;
  /** The face of the button. */
  children: ReactNode;
};

/**
 * Used for the rows and for the estimate of the bubble's height, which is made before the bubble
 * exists; both must stay equal or a bubble opening upwards lands off its button.
 */
const ROW_HEIGHT = 40;
const GAP = 8;

/** A small button that opens a few more in a bubble beside itself; a touch anywhere else closes it. */
export function BubbleMenu({ entries, opensUp = false, style, children }: Props) {
  const button = useRef<View>(null);
  // Undefined means closed. The position is taken once on opening and isn't updated if the button
  // moves meanwhile.
  const [place, setPlace] = useState<{ left: number; top: number }>();
  const close = () => setPlace(undefined);
  const open = () =>
    button.current?.measureInWindow((left, top, _, height) => {
      // With three entries and a button at top 500 this gives 500 - 120 - 8 = 372, so the bubble
      // opens upwards. At top 100 it gives -28, and the bubble goes below the button instead.
      const above = top - entries.length * ROW_HEIGHT - GAP;
      setPlace({ left, top: opensUp && above > 0 ? above : top + height + GAP });
    });
  return (
    <View ref={button} collapsable={false} style={style}>
      <Pressable
        accessibilityRole="button"
        aria-expanded={Boolean(place)}
        hitSlop={10}
        onPress={open}
      >
        {children}
      </Pressable>
      {place ? (
        <LayerPortal kind="modal" onDismiss={close}>
          <Pressable
            accessible={false}
            tabIndex={-1}
            style={StyleSheet.absoluteFill}
            onPressIn={close}
            // A short tap may end before it counts as pressed in.
            onPress={close}
          />
          <View role="menu" style={[styles.bubble, place]}>
            {entries.map(({ key, text, isChosen, onPress }, at) => (
              <Pressable
                key={key ?? text}
                role="menuitem"
                style={({ pressed }) => [styles.row, at > 0 && styles.line, pressed && styles.held]}
                onPress={() => {
                  // An entry without `onPress` still closes the bubble.
                  close();
                  onPress?.();
                }}
              >
                <Text style={[styles.text, isChosen && styles.chosen]}>{text}</Text>
              </Pressable>
            ))}
          </View>
        </LayerPortal>
      ) : null}
    </View>
  );
}

const styles = createStyle({
  bubble: {
    position: 'absolute',
    minWidth: 104,
    borderRadius: 8,
    backgroundColor: '$white',
    boxShadow: '0 2px 12px rgba(0, 0, 0, 0.18)',
  },
  row: { height: ROW_HEIGHT, paddingHorizontal: 16, justifyContent: 'center' },
  line: { borderTopWidth: 0.5, borderColor: '$colorBorder' },
  held: { backgroundColor: '$colorBackground' },
  text: { fontSize: 14, color: '$darkGray' },
  chosen: { color: '$primaryColor' },
});
