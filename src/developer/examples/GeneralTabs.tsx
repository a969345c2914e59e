/*
 * Shows one of four screens below a segmented control. The selected index picks an entry of
 * `tabs`, whose module is imported when its screen is first rendered; `Suspense` shows nothing
 * until then.
 */
import { lazy, Suspense, useState } from 'react';
import { View } from 'react-native';
import { SegmentedControl } from '@/components/button/SegmentedControl';
import { Header } from '@/components/page/Header';
import { createStyle } from '@/components/theme';

/**
 * `lazy` is called once for each screen, at module level. Called during a render, it would make a
 * new component type each time and the screen would lose its state.
 */
const tabs = [
  { title: '首页', Screen: lazy(async () => (await import('@/home/screens')).default.Home()) },
  { title: '分类', Screen: lazy(async () => (await import('@/home/screens')).default.Category()) },
  {
    title: '看点',
    Screen: lazy(async () => (await import('@/articles/screens')).default.TabHotPoint()),
  },
  { title: '弹窗', Screen: lazy(() => import('./BusinessModals')) },
] as const;

/** The tabs of the general tab bar, which no home mode uses, and dialogs that no page opens yet. */
export default function GeneralTabs() {
  const [selected, setSelected] = useState(0);
  const { Screen } = tabs[selected] ?? tabs[0];
  // The screens get a made-up route and a null `navigation`.
  return (
    <View style={styles.page}>
      <Header title="通用页签" />
      <SegmentedControl
        values={tabs.map(({ title }) => title)}
        selectedIndex={selected}
        onChange={({ nativeEvent }) => setSelected(nativeEvent.selectedSegmentIndex)}
      />
      <Suspense fallback={null}>
        <Screen
          route={{ key: 'tab', name: 'Home', params: {} } as never}
          navigation={null as never}
        />
      </Suspense>
    </View>
  );
}

const styles = createStyle({ page: { flex: 1 } });
