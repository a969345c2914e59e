/*
 * Switches between the parcels of an order with a row of chips, which can also unfold into a panel
 * when there are many. The chosen place belongs to the caller: choose reports a new one through
 * onChoose, and it comes back as the prop chosen. Only isOpen is kept here. The chips are built
 * once per render and placed either in the row or in the panel, never in both; when the panel
 * closes, the effect scrolls the row to the chosen chip.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';
import { isWeb } from '@/kernel/platform';
import { parcelTitle } from '../lib/parcels';

type Props = { count: number; chosen: number; onChoose: (at: number) => unknown };

/** From this number on, a panel shows all parcels at once. */
const MANY = 5;
const CHIP = 80;
/**
 * From one chip to the next: 80 of width and 12 of left margin make 92. The 12 is repeated in the
 * style of the chip, and the scrolling is off if only one of them changes.
 */
const STEP = CHIP + 12;
/**
 * The height of the panel, and also how far above its place it starts to slide.
 */
const PANEL = 250;

/** Chooses one of an order's parcels. Its panel covers what is below it. */
export function ParcelChooser({ count, chosen, onChoose }: Props) {
  const [isOpen, setOpen] = useState(false);
  const row = useRef<ScrollView>(null);
  const { width } = useWindowDimensions();
  const hasPanel = count >= MANY;

  const choose = (at: number) => {
    setOpen(false);
    // A tap on the chip already chosen just closes the panel, without a call to the caller.
    if (at !== chosen) onChoose(at);
  };
  // Waits a moment, as the row may only now be drawn again in place of the panel.
  useEffect(() => {
    // While the panel is open the row is not mounted, so there is nothing to scroll. Rows too
    // short for a panel are left as they are.
    if (!hasPanel || isOpen) return;
    // Brings the chosen chip to about the middle of the window. With a width of 390 and chosen 5
    // this is 460 - 195 + 46 = 311. For chosen 0 it would be -149, which is raised to 0, the start
    // of the row.
    const x = Math.max(0, STEP * chosen - width / 2 + STEP / 2);
    const timer = setTimeout(() => row.current?.scrollTo({ x, animated: true }), 100);
    // A quick second choice, or leaving the page, drops the scroll that is still waiting.
    return () => clearTimeout(timer);
  }, [chosen, hasPanel, isOpen]);

  const chips = Array.from({ length: count }, (_, at) => {
    const isChosen = at === chosen;
    return (
      <Pressable
        // biome-ignore lint/suspicious/noArrayIndexKey: parcels are told apart by their place
        key={at}
        accessibilityRole="tab"
        aria-selected={isChosen}
        style={[styles.chip, isChosen && styles.chosen]}
        onPress={() => choose(at)}
      >
        <Text numberOfLines={1} style={[styles.text, isChosen && styles.chosenText]}>
          {parcelTitle(at)}
        </Text>
      </Pressable>
    );
  });

  return (
    <View style={styles.top}>
      <View style={styles.bar}>
        {isOpen ? (
          <Text style={styles.hint}>请选择</Text>
        ) : (
          <ScrollView
            ref={row}
            horizontal
            showsHorizontalScrollIndicator={false}
            accessibilityRole="tablist"
            contentContainerStyle={styles.chips}
          >
            {chips}
          </ScrollView>
        )}
        {hasPanel ? (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={isOpen ? '收起包裹列表' : '展开包裹列表'}
            aria-expanded={isOpen}
            style={styles.drop}
            onPress={() => setOpen(!isOpen)}
          >
            <Icon type={isOpen ? 'fiflter-up' : 'fiflter-pull'} size={14} color="#666" />
          </Pressable>
        ) : null}
      </View>
      {isOpen ? <Panel onClose={() => setOpen(false)}>{chips}</Panel> : null}
    </View>
  );
}

type PanelProps = { onClose: () => unknown; children: React.ReactNode };

function Panel({ onClose, children }: PanelProps) {
  // Made once per mount. The panel is mounted anew at each opening, so it slides in from -250
  // every time; closing removes it at once, without a movement back.
  const [y] = useState(() => new Animated.Value(-PANEL));
  useEffect(() => {
    // The web has no native driver, so the animation runs in JavaScript there.
    const move = Animated.timing(y, { toValue: 0, duration: 300, useNativeDriver: !isWeb });
    move.start();
    return () => move.stop();
  }, [y]);
  // The mask comes first, so the panel lies over it and a tap beside the panel closes it. The mask
  // is kept out of the focus order, as the button in the bar closes the panel too.
  return (
    <View style={styles.below}>
      <Pressable accessible={false} tabIndex={-1} style={styles.mask} onPress={onClose} />
      <Animated.View style={[styles.panel, { transform: [{ translateY: y }] }]}>
        <ScrollView accessibilityRole="tablist" contentContainerStyle={styles.grid}>
          {children}
        </ScrollView>
      </Animated.View>
    </View>
  );
}

/**
 * below starts at 48, the height of bar, and has to follow it. It is out of the layout and 2000
 * high, so it covers what comes after the chooser without moving it, and its hidden overflow cuts
 * off the part of the panel that is still above its place. The zIndex of top lifts all this over
 * later siblings.
 */
const styles = createStyle({
  top: { zIndex: 1 },
  bar: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    zIndex: 1,
    backgroundColor: '$white',
  },
  chips: { alignItems: 'center', paddingRight: 12 },
  chip: {
    width: CHIP,
    height: 28,
    marginLeft: 12,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$fill',
  },
  chosen: { backgroundColor: '#FFF0EF' },
  text: { fontSize: 13, color: '$gray' },
  chosenText: { fontWeight: 'bold', color: '$primaryColor' },
  hint: { flex: 1, marginLeft: 12, fontSize: 14, color: '$lightGray' },
  drop: { width: 44, height: 48, alignItems: 'center', justifyContent: 'center' },
  below: { position: 'absolute', left: 0, right: 0, top: 48, height: 2000, overflow: 'hidden' },
  mask: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: 0,
    bottom: 0,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  panel: {
    height: PANEL,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    backgroundColor: '$white',
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12, paddingVertical: 12 },
});
