import { type ReactNode, useEffect } from 'react';
import { Text, View } from 'react-native';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { RetryLine } from '@/components/page/RetryLine';
import { createStyle } from '@/components/theme';
import type { Loaded } from '@/kernel/useRecord';

/** A white card of a supplier's figures. */
export const Panel = ({ children }: { children: ReactNode }) => (
  <View style={styles.panel}>{children}</View>
);

/** The title of a panel, with the `children` to its right. */
export const PanelTitle = ({ title, children }: { title: string; children?: ReactNode }) => (
  <View style={styles.head}>
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

type PlaceProps<Value> = {
  record: Pick<Loaded<Value>, 'value' | 'loading' | 'reload'>;
  /** The usual height of the content, so that the page doesn't jump when it is loaded. */
  height: number;
  children: (value: Value) => ReactNode;
};

/** Shows a record as a part of a panel; until it is there, that it loads or has failed. */
export function PanelPlace<Value>({ record, height, children }: PlaceProps<Value>) {
  const { value, loading, reload } = record;
  if (value !== undefined) return children(value);
  return (
    <View style={{ height }}>
      {loading ? <LoadingOverlay loading /> : <Failed reload={reload} />}
    </View>
  );
}

/** The `reload` of each record that has failed. */
const failed = new Set<() => unknown>();

/** A tap loads all records again that have failed, not only this one. */
function Failed({ reload }: { reload: () => unknown }) {
  useEffect(() => {
    failed.add(reload);
    return () => void failed.delete(reload);
  }, [reload]);
  const reloadAll = () => {
    const all = [...failed];
    failed.clear();
    for (const each of all) each();
  };
  return <RetryLine onReload={reloadAll} style={styles.fill} />;
}

const styles = createStyle({
  panel: {
    marginTop: 12,
    marginHorizontal: 12,
    padding: 12,
    borderRadius: 12,
    backgroundColor: '$white',
  },
  fill: { flex: 1 },
  head: { minHeight: 28, flexDirection: 'row', alignItems: 'center', columnGap: 6 },
  title: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$ink' },
});
