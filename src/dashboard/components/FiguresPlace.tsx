import type { ReactNode } from 'react';
import { View } from 'react-native';
import { createStyle } from '@/components/theme';
import type { SalesGroupRow } from '@/domain/supplier/supplierApi';
import type { Figures } from '../lib/useFigures';
import { NoFigures } from './NoFigures';
import { PanelPlace } from './Panel';

type Props = { figures: Figures; height: number; children: (rows: SalesGroupRow[]) => ReactNode };

/** Shows figures, pale while those of another filter are on their way; or why there are none. */
export const FiguresPlace = ({ figures, height, children }: Props) => (
  <PanelPlace record={figures} height={height}>
    {({ rows }) => (
      <View style={figures.isOutdated && styles.pale}>
        {rows.length ? children(rows) : <NoFigures />}
      </View>
    )}
  </PanelPlace>
);

const styles = createStyle({ pale: { opacity: 0.5 } });
