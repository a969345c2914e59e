/*
 * Draws the review page of a shop as a preview whose shares, counts and texts are constants;
 * nothing is loaded. Pressing the period filter opens the seller alert by way of `useNotice`. The
 * tabs get no handler here, so the message for an empty list stays the same whichever one is
 * picked.
 */
import { Pressable, Text, View } from 'react-native';
import { SvgIcon } from '@/components/icons/SvgIcon';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { createStyle } from '@/components/theme';
import { PreviewPage } from '../components/PreviewPage';
import { useNotice } from '../lib/useNotice';

/**
 * One row of the legend each. The name is also the React key, so it must be unique, and the colour
 * is set inline because it differs from row to row.
 */
const kinds = [
  { name: '系统评价', color: '#4B99FE' },
  { name: '正面评价', color: '#6EDD84' },
  { name: '负面评价', color: '#FE5253' },
];
/**
 * The title doubles as the key: '全部' becomes { title: '全部', key: '全部' }. Two tabs with the same
 * title would therefore clash.
 */
const tabs = ['全部', '正面评价', '负面评价', '有图评价'].map((title) => ({ title, key: title }));

export default function CommentManage() {
  // Has to be called while rendering, since it reads the modal operations through a hook; the
  // function it returns can then be used as a press handler.
  const notice = useNotice();
  return (
    <PreviewPage title="评价管理">
      <View style={styles.card}>
        <View style={styles.head}>
          <Text accessibilityRole="header" style={styles.title}>
            店铺评价
          </Text>
          <Pressable accessibilityRole="button" hitSlop={12} onPress={notice} style={styles.span}>
            <Text style={styles.text}>近7天评价</Text>
            <SvgIcon icon="filter-arrow" />
          </Pressable>
        </View>
        <View style={styles.shares}>
          <View style={styles.ring}>
            <Text style={styles.text}>暂无评价</Text>
          </View>
          <View style={styles.legend}>
            {kinds.map(({ name, color }) => (
              <View key={name} style={styles.kind}>
                <View style={[styles.square, { backgroundColor: color }]} />
                <Text style={styles.text}>{name}</Text>
                <Text style={styles.share}>0%</Text>
              </View>
            ))}
          </View>
        </View>
        <Text style={styles.sum}>
          店铺累计评价 <Text style={styles.red}>0</Text> 条，近7天评价{' '}
          <Text style={styles.red}>0</Text> 条
        </Text>
        <UnderlineTabs tabs={tabs} tabStyle={styles.tab} />
        <Text style={styles.none}>暂无该评价消息哦~</Text>
      </View>
    </PreviewPage>
  );
}

/**
 * `ring` is a plain view: a radius of 60 on a side of 120 makes a circle, and the border of 14
 * leaves 120 - 2 × 14 = 92 for the text inside. Change the three together. `red` sets only a
 * colour, because the nested texts inherit their size from `sum`, and it matches the colour of the
 * negative reviews in `kinds`.
 */
const styles = createStyle({
  card: { minHeight: 500, paddingVertical: 14, borderRadius: 8, backgroundColor: '$white' },
  head: { paddingHorizontal: 14, flexDirection: 'row', justifyContent: 'space-between' },
  title: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$ink' },
  span: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { fontSize: 13, lineHeight: 18, color: '$inkSoft' },
  shares: {
    paddingVertical: 24,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
  },
  ring: {
    width: 120,
    height: 120,
    borderRadius: 60,
    borderWidth: 14,
    borderColor: '$fill',
    alignItems: 'center',
    justifyContent: 'center',
  },
  legend: { gap: 14 },
  kind: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  square: { width: 8, height: 8 },
  share: { marginLeft: 8, fontSize: 13, fontWeight: '600', color: '$ink' },
  sum: { paddingHorizontal: 14, marginBottom: 8, fontSize: 14, lineHeight: 20, color: '$ink' },
  red: { color: '#FE5253' },
  tab: { paddingHorizontal: 6 },
  none: { paddingVertical: 60, fontSize: 14, textAlign: 'center', color: '$inkFaint' },
});
