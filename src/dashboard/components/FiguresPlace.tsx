import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { useReconnect } from '@/components/page/useReconnect';
import { createStyle } from '@/components/theme';
import type { SalesGroupRow } from '@/domain/supplier/supplierApi';
import type { Figures } from '../lib/useFigures';
import { NoFigures } from './NoFigures';

type Props = { figures: Figures; children: (rows: SalesGroupRow[]) => ReactNode };

/** Shows figures, pale while those of another filter are on their way; or why there are none. */
export function FiguresPlace({ figures, children }: Props) {
  const { rows, isOutdated, hasFailed, reload } = figures;
  useReconnect(() => hasFailed && reload());
  if (rows)
    return (
      <View style={isOutdated && styles.pale}>{rows.length ? children(rows) : <NoFigures />}</View>
    );
  return (
    <View style={styles.place}>
      {hasFailed ? (
        <Pressable accessibilityRole="button" onPress={reload} style={styles.failure}>
          <Text style={styles.text}>加载失败，点击重试</Text>
        </Pressable>
      ) : (
        <LoadingOverlay loading />
      )}
    </View>
  );
}

const styles = createStyle({
  pale: { opacity: 0.5 },
  place: { height: 200 },
  failure: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 14, lineHeight: 20, color: '$inkFaint' },
});
