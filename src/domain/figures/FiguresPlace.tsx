/*
 * Decides what stands in the place of a chart or table. `PanelPlace` covers the time until there
 * is a value, an empty list gives a line of text, and otherwise `children` draws the rows, so it
 * needn't handle an empty list.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { createStyle } from '@/components/theme';
import type { SalesGroupRow } from '@/domain/supplier/supplierApi';
import { PanelPlace } from './Panel';
import type { Figures } from './useFigures';

type Props = { figures: Figures; height: number; children: (rows: SalesGroupRow[]) => ReactNode };

/** Shows figures, pale while those for a new filter are loading; or why there are none. */
export const FiguresPlace = ({ figures, height, children }: Props) => (
  <PanelPlace record={figures} height={height}>
    {({ rows }) => (
      <View style={figures.isOutdated && styles.pale}>
        {rows.length ? children(rows) : <NothingSold />}
      </View>
    )}
  </PanelPlace>
);

/**
 * Exported so that a card can show it once instead of under several empty rankings.
 */
export const NothingSold = () => <Text style={styles.none}>暂无数据</Text>;

const styles = createStyle({
  pale: { opacity: 0.5 },
  none: {
    paddingVertical: 24,
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'center',
    color: '$inkFaint',
  },
});
