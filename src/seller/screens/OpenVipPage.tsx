/*
 * Offers the membership packages as a radio group above a fixed footer button. The choice lives in
 * the local state and moves only the highlight and the checked state. The button opens the seller
 * alert whichever package is chosen, so neither title nor price leaves this screen.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { SvgIcon } from '@/components/icons/SvgIcon';
import { createStyle } from '@/components/theme';
import { MemberBadge } from '../components/MemberBadge';
import { PreviewPage } from '../components/PreviewPage';
import { useNotice } from '../lib/useNotice';

/**
 * The prices are written out, not calculated, and each is a multiple of the monthly one: 3 × 599 =
 * 1797, 6 × 599 = 3594 and 12 × 599 = 7188. A new monthly price means editing all four to keep
 * that ratio. Titles must be unique, because they serve as React keys and identify the chosen
 * package.
 */
const packages = [
  { title: '月度VIP会员', detail: '1个月会员', price: '￥599.00' },
  { title: '季度VIP会员', detail: '3个月会员', price: '￥1797.00' },
  { title: '半年VIP会员', detail: '6个月会员', price: '￥3594.00' },
  { title: '年度VIP会员', detail: '12个月会员', price: '￥7188.00' },
];

export default function OpenVipPage() {
  const notice = useNotice();
  // Holds the title of the chosen package, at first that of the first one. With an empty list it
  // would be undefined and nothing would be marked.
  const [chosen, setChosen] = useState(packages[0]?.title);
  return (
    <PreviewPage
      title="开通VIP会员"
      style={styles.page}
      contentStyle={styles.content}
      footer={
        <GradientButton text="我要开店" styles={{ container: styles.open }} onPress={notice} />
      }
    >
      <View style={styles.shop}>
        <SvgIcon icon="extension-shop-logo" size={45} />
        <View style={styles.texts}>
          <View style={styles.names}>
            <Text style={styles.title}>我要开店</Text>
            <MemberBadge />
          </View>
          <Text style={styles.detail}>您的VIP会员暂未开通</Text>
        </View>
      </View>
      <View style={styles.band} />
      <Text accessibilityRole="header" style={styles.caption}>
        小禾集VIP会员套餐
      </Text>
      <View accessibilityRole="radiogroup" style={styles.packages}>
        {packages.map(({ title, detail, price }) => (
          <Pressable
            key={title}
            accessibilityRole="radio"
            aria-checked={title === chosen}
            onPress={() => setChosen(title)}
            style={[styles.package, title === chosen && styles.chosen]}
          >
            <View style={styles.texts}>
              <Text style={styles.title}>{title}</Text>
              <Text style={styles.detail}>{detail}</Text>
            </View>
            <Text style={styles.price}>{price}</Text>
          </Pressable>
        ))}
      </View>
    </PreviewPage>
  );
}

/**
 * `content` drops padding and gap so that `band` reaches both edges, and the sections bring their
 * own padding of 14. `package` has its border in both states, so choosing one changes colours
 * without moving the layout. `chosen` comes later in the style array and so overrides the border
 * colour. The last two digits of its background are the opacity: hex 14 is 20, and 20 / 255 is
 * about 8%.
 */
const styles = createStyle({
  page: { backgroundColor: '$white' },
  content: { padding: 0, gap: 0 },
  shop: {
    padding: 14,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderTopWidth: 1,
    borderColor: '$colorBorder',
  },
  texts: { flex: 1, gap: 4 },
  names: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$ink' },
  detail: { fontSize: 13, lineHeight: 18, color: '$inkFaint' },
  band: { height: 10, backgroundColor: '$colorBackground' },
  caption: { padding: 14, fontSize: 16, fontWeight: '600', color: '$ink' },
  packages: { paddingHorizontal: 14, paddingBottom: 14, gap: 12 },
  package: {
    padding: 14,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: '$colorBorder',
  },
  chosen: { borderColor: '$primaryColor', backgroundColor: '#F51E1D14' },
  price: { fontSize: 18, fontWeight: '600', color: '$primaryColor' },
  open: { height: 45, marginTop: 10, marginBottom: 10 },
});
