/*
 * Draws a preview of the marketing workbench from constant tables: an overview card, two offers
 * side by side and a card for each tool. No figures are loaded, and the tool cards all show the
 * same `results`. The offers are the part that this screen makes pressable, and they lead to the
 * support page.
 */
import { Pressable, Text, View } from 'react-native';
import { SvgIcon } from '@/components/icons/SvgIcon';
import { createStyle } from '@/components/theme';
import { type Figure, FigureCard } from '../components/FigureCard';
import { PreviewPage } from '../components/PreviewPage';
import { Sign } from '../components/Sign';
import { openSupportPage } from '../lib/openSupportPage';

/**
 * The values are texts, so decimals and percent signs are written here and not added by a
 * formatter. Six figures in three columns give two rows.
 */
const overview: Figure[] = [
  ['有效活动数', '0'],
  ['营销支付金额', '0.00'],
  ['支付金额占比', '0%'],
  ['客单价', '0.00'],
  ['支付转化率', '0%'],
  ['支付订单数', '0'],
];
/**
 * `as const` keeps `sign` a literal such as 'play'. Without it the field would widen to string,
 * which is no SignName.
 */
const offers = [
  { name: '营销玩法', text: '最快成单，最高转化', sign: 'play' },
  { name: '微页面支持活动', text: '增加营销氛围提高转化率', sign: 'page' },
] as const;
const tools = [
  { name: '限时折扣', icon: 'time-limit-discount' },
  { name: '秒杀', icon: 'seckill-icon' },
  { name: '优惠卡券', icon: 'discount-coupon' },
  { name: '满减送', icon: 'full-reduction' },
  { name: '多人拼团', icon: 'group-booking' },
];
/**
 * Shared by the cards of all tools, so an edit here changes each of them.
 */
const results: Figure[] = [
  ['进行中活动数', '0'],
  ['支付订单数', '0'],
  ['支付金额', '0.00'],
];

/** The tools with which shops win customers. */
export default function EasyCRM() {
  // Both offers sit in one Pressable and so form a single button. The arrow function around
  // `openSupportPage` keeps the press event from reaching it as an argument.
  return (
    <PreviewPage title="营销工作台">
      <FigureCard title="数据概览" figures={overview} columns={3} />
      <Pressable accessibilityRole="button" onPress={() => openSupportPage()} style={styles.offers}>
        {offers.map(({ name, text, sign }) => (
          <View key={name} style={styles.offer}>
            <View style={styles.head}>
              <Text numberOfLines={1} style={styles.name}>
                {name}
              </Text>
              <Sign name={sign} size={24} />
            </View>
            <Text style={styles.text}>{text}</Text>
          </View>
        ))}
      </Pressable>
      {tools.map(({ name, icon }) => (
        <FigureCard
          key={name}
          columns={3}
          figures={results}
          title={
            <>
              <SvgIcon icon={icon} />
              <Text style={styles.name}>{name}</Text>
            </>
          }
        />
      ))}
    </PreviewPage>
  );
}

/**
 * `name` may shrink, so a long name is cut off before it pushes the sign out of its row.
 */
const styles = createStyle({
  offers: { flexDirection: 'row', gap: 10 },
  offer: {
    flex: 1,
    padding: 10,
    gap: 6,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  name: { flexShrink: 1, fontSize: 14, lineHeight: 24, fontWeight: '600', color: '$ink' },
  text: { fontSize: 11, lineHeight: 17, color: '$inkFaint' },
});
