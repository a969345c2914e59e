/*
 * Draws the line, bar, ring and map charts with made-up data. The data is computed once when the
 * module loads, so it is the same on each render. The one piece of state is the chosen province,
 * which a press on the map replaces.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { BarChart, ChinaMap, LineChart, RingChart } from '@/components/chart/charts';
import { createStyle } from '@/components/theme';

const LEGEND = [
  { label: '可覆盖', color: '#E8F3FF' },
  { label: '部分覆盖', color: '#BEDAFF' },
  { label: '已覆盖', color: '#3173E8' },
];
/**
 * The three legend colours repeat in turn: 北京 gets the first, 四川省 the third, 广东省 the first again.
 */
const REGIONS = ['北京', '浙江省', '四川省', '广东省', '内蒙古自治区', '上海', '新疆'].map(
  (name, at) => ({ name, color: LEGEND[at % 3]?.color ?? '' }),
);
const COLORS = ['#73DDFF', '#73ACFF', '#FDD56A', '#FDB36A', '#FD866A', '#9E87FF'];

/**
 * Days past the end of January roll over, so `at` 31 gives '2026-02-01'. The two waves take off at
 * most 9000 together, so no value is negative.
 */
const YEAR = Array.from({ length: 365 }, (_, at) => ({
  label: new Date(2026, 0, at + 1).toLocaleDateString('sv'),
  value: Math.round(9000 + 6000 * Math.sin(at / 30) + 3000 * Math.sin(at * 2.4)),
}));
/**
 * Values fall steeply: 52000, 13000, 5778 and so on.
 */
const CATEGORIES = '饮料冲调 休闲零食 粮油调味 乳品 酒水 日用百货 个护清洁'
  .split(' ')
  .map((label, at) => ({ label, value: Math.round(52000 / (at + 1) ** 2) }));

export function ChartSection() {
  const [chosen, setChosen] = useState('浙江省');
  return (
    <View style={styles.section}>
      <Text style={styles.title}>一年的走势</Text>
      <LineChart rows={YEAR} name="销售额" unit="元" />
      <Text style={styles.title}>只有一天，没有销售</Text>
      <LineChart rows={[{ label: '08:00', value: 0 }]} name="订单量" unit="个" height={160} />
      <BarChart rows={CATEGORIES} name="销售额" />
      <RingChart rows={CATEGORIES} colors={COLORS} />
      <Text style={styles.title}>点击省份：{chosen}</Text>
      <ChinaMap
        regions={REGIONS}
        legend={LEGEND}
        chosen={chosen}
        onPress={setChosen}
        accessibilityLabel="全国区域分布"
      />
    </View>
  );
}

const styles = createStyle({
  section: { padding: 16, gap: 16, backgroundColor: '$white' },
  title: { fontSize: 14, color: '$ink' },
});
