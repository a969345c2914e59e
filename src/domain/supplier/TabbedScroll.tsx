/*
 * Scrolls a head, a row of tabs and the chosen part as one page. All parts stay mounted and the
 * others are merely hidden, which preserves their state. Two refs follow the scroll position and
 * the head's height, so that a change of tab can place the next part right below the tabs.
 */
import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { PullToRefresh } from '@/components/page/PullToRefresh';
import { createStyle } from '@/components/theme';
import { SupplierTabs } from './SupplierTabs';

type Props = {
  head: ReactNode;
  /**
   * Titles also serve as React keys, so they must differ.
   */
  parts: readonly { title: string; content: ReactNode }[];
  onRefresh: () => Promise<unknown>;
};

/** A page in parts: their tabs stay in sight, and each part stays as it was left. */
export function TabbedScroll({ head, parts, onRefresh }: Props) {
  const [chosen, setChosen] = useState(0);
  const scroll = useRef<ScrollView>(null);
  // Refs, since scrolling should not render the page again.
  const offset = useRef(0);
  const headHeight = useRef(0);
  return (
    <ScrollView
      ref={scroll}
      stickyHeaderIndices={[1]}
      refreshControl={<PullToRefresh onRefresh={onRefresh} />}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => {
        offset.current = nativeEvent.contentOffset.y;
      }}
      contentContainerStyle={styles.content}
    >
      <View
        onLayout={({ nativeEvent }) => {
          headHeight.current = nativeEvent.layout.height;
        }}
      >
        {head}
      </View>
      <SupplierTabs
        titles={parts.map(({ title }) => title)}
        chosen={chosen}
        onChoose={(next) => {
          setChosen(next);
          // The other part starts at its top.
          const y = Math.min(offset.current, headHeight.current);
          // With a head 200 high, a page scrolled to 500 goes back to 200, where the tabs just
          // stick; one at 120 stays there with its head partly in view. Tapping the current tab
          // doesn't scroll.
          if (next !== chosen) scroll.current?.scrollTo({ y, animated: false });
        }}
      />
      {parts.map(({ title, content }, at) => (
        <View key={title} style={[styles.part, at !== chosen && styles.hidden]}>
          {content}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = createStyle({
  content: { paddingBottom: 12 },
  part: { minHeight: 320 },
  hidden: { display: 'none' },
});
