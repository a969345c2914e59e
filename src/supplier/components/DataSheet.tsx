import { type ReactNode, useEffect, useState } from 'react';
import { Animated, ScrollView, useWindowDimensions, View } from 'react-native';
import { Beside } from '@/components/overlay/Beside';
import { createStyle } from '@/components/theme';
import { createSheetDrag } from '../lib/sheetDrag';

/** The height of the head, which is all that shows of the closed sheet. */
export const SHEET_HEAD = 175;

type Props = {
  isOpen: boolean;
  /** Must stay the same function: the sheet keeps the first one. */
  onChange: (isOpen: boolean) => void;
  head: ReactNode;
  children: ReactNode;
};

/** A sheet that is pulled up from the lower edge by its head, with a list that scrolls. */
export function DataSheet(props: Props) {
  const height = Math.min(500, useWindowDimensions().height - 100);
  return <Sheet key={height} height={height} {...props} />;
}

function Sheet({ height, isOpen, onChange, head, children }: Props & { height: number }) {
  const [isResting, setResting] = useState(true);
  const [sheet] = useState(() =>
    createSheetDrag(height - SHEET_HEAD, { onChange, onRest: setResting }),
  );
  useEffect(() => sheet.settle(isOpen), [sheet, isOpen]);

  return (
    <>
      {isOpen ? <Beside onClose={() => onChange(false)} /> : null}
      <Animated.View style={[styles.sheet, { height, transform: [{ translateY: sheet.offset }] }]}>
        <View collapsable={false} {...sheet.handlers} style={styles.head}>
          {head}
        </View>
        <View style={styles.body}>
          {isResting ? null : (
            <ScrollView contentContainerStyle={styles.content}>{children}</ScrollView>
          )}
        </View>
      </Animated.View>
    </>
  );
}

const styles = createStyle({
  sheet: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  // Without this, a mouse would select the texts instead of dragging the sheet.
  head: { height: SHEET_HEAD, userSelect: 'none' },
  body: { flex: 1, backgroundColor: '#16327F' },
  content: { padding: 12, rowGap: 12 },
});
