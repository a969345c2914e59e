/*
 * Shows thirty rows in a panel that is dragged between an open place, 0, and a resting place, 400.
 * The gesture sets an animated offset without a redraw, and on release the panel glides to one of
 * the two ends.
 */
import { useState } from 'react';
import { Animated, PanResponder, ScrollView, Text } from 'react-native';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';

const RESTING = 400;
const LONG_DRAG = 50;
const rows = Array.from({ length: 30 }, (_, at) => `Item ${at + 1}`);

/** Tries a panel that is drawn up from the bottom. */
export default function Test0() {
  // The initialiser runs once, so a redraw keeps the same offset and handlers and the panel stays
  // where it is.
  const [{ offset, panHandlers }] = useState(createPanel);
  const [isDraggable, setDraggable] = useState(true);

  return (
    <SafePage style={styles.page}>
      <Header title="Test0" />
      <Animated.View
        accessibilityLabel="可拖动面板"
        style={[styles.panel, { transform: [{ translateY: offset }] }]}
        {...(isDraggable && panHandlers)}
      >
        <ScrollView tabIndex={0} onScrollBeginDrag={() => setDraggable(false)}>
          {rows.map((row) => (
            <Text key={row} style={styles.row}>
              {row}
            </Text>
          ))}
        </ScrollView>
      </Animated.View>
    </SafePage>
  );
}

function createPanel() {
  const offset = new Animated.Value(RESTING);
  let place = RESTING;
  const within = (value: number) => Math.min(RESTING, Math.max(0, value));
  const moveTo = (goal: number) => {
    place = goal;
    Animated.timing(offset, { toValue: goal, duration: 300, useNativeDriver: false }).start();
  };
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: () => true,
    onPanResponderMove: (_, { dy }) => offset.setValue(within(place + dy)),
    // A drag of more than 50 goes by its direction: -60 opens the panel. A shorter one goes to the
    // nearer end: from 400, a `dy` of -30 gives 370, which is above 200, so it returns to 400.
    onPanResponderRelease: (_, { dy }) => {
      if (Math.abs(dy) > LONG_DRAG) moveTo(dy < 0 ? 0 : RESTING);
      else moveTo(within(place + dy) > RESTING / 2 ? RESTING : 0);
    },
  });
  return { offset, panHandlers };
}

const styles = createStyle({
  page: { overflow: 'hidden' },
  panel: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: 500,
    paddingTop: 50,
    backgroundColor: '$primaryColor',
  },
  row: { padding: 12, fontSize: 16, color: '$white' },
});
