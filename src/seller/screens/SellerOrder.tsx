/*
 * Shows the seller's order tab: a gradient card with the day's figures above a card of shortcuts.
 * The figures are fixed texts, and the shortcuts lead to one shared screen whose content depends
 * on a flag.
 */
import { Text, View } from 'react-native';
import { SvgIcon } from '@/components/icons/SvgIcon';
import { GradientView } from '@/components/page/GradientView';
import { createStyle } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import { type Figure, FigureGrid } from '../components/FigureCard';
import { PreviewPage } from '../components/PreviewPage';
import { Shortcuts } from '../components/Shortcuts';

/**
 * Each pair is a label and the text to show, already formatted, so "--" can stand where there is
 * no number. Six pairs in three columns make two full rows.
 */
const today: Figure[] = [
  ['支付订单数', '0'],
  ['支付金额(元)', '0.00'],
  ['客单价(元)', '--'],
  ['完成进度', '--'],
  ['访客数', '1'],
  ['可用店铺金额(元)', '0.00'],
];

/**
 * Called while the shortcuts are built, this returns the real press handler; the screen is pushed
 * at the tap, with the flag fixed beforehand.
 */
const waiting = (isOrderShow: boolean) => () =>
  NavigationService.push('WaitForHanlderOrder', { isOrderShow });
/**
 * The first two open the same list of orders, since both pass true. The last passes false and gets
 * the claims.
 */
const shortcuts = [
  { name: '订单管理', icon: <SvgIcon icon="after-sale" />, onPress: waiting(true) },
  { name: '订单发货', icon: <SvgIcon icon="goods-deliver" />, onPress: waiting(true) },
  { name: '售后维权', icon: <SvgIcon icon="order-manage" />, onPress: waiting(false) },
];

export default function SellerOrder() {
  return (
    <PreviewPage title="订单" leftContent={null}>
      <GradientView start="#FF2C03" end="#E9393F" style={styles.today}>
        <Text accessibilityRole="header" style={styles.light}>
          今日业绩
        </Text>
        <FigureGrid isLight figures={today} columns={3} />
      </GradientView>
      <View style={styles.card}>
        <Text accessibilityRole="header" style={styles.title}>
          常用应用
        </Text>
        <Shortcuts shortcuts={shortcuts} columns={3} />
      </View>
    </PreviewPage>
  );
}

const styles = createStyle({
  today: { minHeight: 170, padding: 14, borderRadius: 6 },
  light: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$white' },
  card: { padding: 14, borderRadius: 8, backgroundColor: '$white' },
  title: { marginBottom: 6, fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$ink' },
});
