/*
 * Shows a preview list of either orders or after-sale claims, chosen by one flag in the route. Two
 * text sets of the same shape feed a single layout, so the component needs no further branches.
 * The order text becomes the first tool, the tabs become a strip, and the rest is spread into
 * ListPreview.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { SvgIcon } from '@/components/icons/SvgIcon';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { GradientView } from '@/components/page/GradientView';
import { createStyle, themes } from '@/components/theme';
import type { ScreenProps } from '@/kernel/routes';
import { ListPreview } from '../components/ListPreview';
import { HeaderLink } from '../components/PreviewPage';
import { useNotice } from '../lib/useNotice';

/**
 * firstTab counts from zero, so 2 opens the list at the third tab, 待发货. Keep it in step when tabs
 * are added or moved.
 */
const orders = {
  title: '待处理订单',
  searchLabel: '手机号',
  search: '请输入手机号',
  tabs: ['待付款', '待接单', '待发货', '已发货'],
  firstTab: 2,
  order: '下单时间由近及远',
  none: '暂无订单',
};
/**
 * Has to keep the same keys as the orders, because the component takes either set apart in the
 * same way.
 */
const claims = {
  title: '待处售后维权',
  searchLabel: '订单编号',
  search: '请输入订单编号',
  tabs: ['待商家处理', '待商家收货', '小禾集客服介入'],
  firstTab: 0,
  order: '按最近申请',
  none: '暂无售后',
};

/** The orders or claims that the seller has to handle. */
export default function WaitForHanlderOrder({ route }: ScreenProps<'WaitForHanlderOrder'>) {
  const notice = useNotice();
  // The state keeps the set chosen at the first render, so a later change of the parameter does
  // not swap the texts and tabs under a mounted screen. It has no setter on purpose of use:
  // nothing here changes it.
  const [{ tabs, firstTab, order, ...texts }] = useState(
    route.params.isOrderShow ? orders : claims,
  );
  // Each tab title is also its key, so titles within a set must differ. The strip takes the width
  // that the 44 wide button beside it leaves.
  return (
    <ListPreview
      {...texts}
      picture="order_empty"
      rightContent={<HeaderLink text="全部订单" onPress={notice} />}
      tools={[
        { name: order, icon: 'seller-order-rank' },
        { name: '筛选', icon: 'seller-order-filter' },
      ]}
      tabs={
        <View style={styles.row}>
          <View style={styles.tabs}>
            <UnderlineTabs
              tabs={tabs.map((title) => ({ title, key: title }))}
              initialPage={firstTab}
            />
          </View>
          <Pressable accessibilityRole="button" accessibilityLabel="更多状态" onPress={notice}>
            <GradientView start={themes.$white} end={themes.$fill} style={styles.more}>
              <SvgIcon icon="seller-order-add" />
            </GradientView>
          </Pressable>
        </View>
      }
    />
  );
}

const styles = createStyle({
  row: { flexDirection: 'row' },
  tabs: { flex: 1 },
  more: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
