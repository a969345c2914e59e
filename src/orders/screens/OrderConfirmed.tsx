/*
 * Closes a receipt: it asks for the points, shows the success band and offers the way home. If
 * order lines came with the route, it also offers the form for comments. The ids in `olids` tie
 * the parts together, since they go to that form and are compared with those of each COMMENTED
 * event. Such an event may come while the form covers this page, so the page is already up to date
 * when the buyer returns.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { ActionButton } from '@/components/button/ActionButton';
import { Icon } from '@/components/icons/Icon';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { getIntegralAndToast, IntegralTaskCode } from '@/domain/promotion/integral';
import { deviceEvents } from '@/kernel/events';
import { replaceToBusinessHome } from '@/kernel/homes';
import { NavigationService } from '@/kernel/navigation';
import { writeParam } from '@/kernel/param';
import type { ScreenProps } from '@/kernel/routes';
import { COMMENTED } from '../constants';

/** Shown after a receipt was confirmed, which earns points. The buyer can comment on the goods. */
export default function OrderConfirmed({ route }: ScreenProps<'OrderConfirmed'>) {
  const { olids = [] } = route.params;
  // The empty dependency list asks for the points once per mount. A later render, such as the one
  // after a comment, does not ask again.
  useEffect(() => {
    getIntegralAndToast(IntegralTaskCode.receipt);
  }, []);
  // Hides the button for comments once the buyer has used it.
  const [isCommented, setCommented] = useState(false);
  // One shared id is enough. With olids [7, 8], an event for [8] hides the button, and one for [9]
  // changes nothing.
  useEffect(() => {
    const listener = deviceEvents.addListener(COMMENTED, (ids: number[]) => {
      if (olids.some((id) => ids.includes(id))) setCommented(true);
    });
    return listener.remove;
  }, [olids]);
  // Without lines the form would have nothing to ask about, so an empty list leaves out the button
  // too.
  const mayComment = olids.length > 0 && !isCommented;
  return (
    <SafePage>
      <Header title="确认收货" />
      <View style={styles.band}>
        <Icon type="ic-succ" size={36} color="#fff" />
        <Text accessibilityRole="alert" style={styles.success}>
          交易成功
        </Text>
      </View>
      <View style={styles.card}>
        {isCommented ? null : <Text style={styles.invitation}>去评价一下本次的采购体验吧～</Text>}
        <View style={styles.buttons}>
          <ActionButton
            actionText="返回首页"
            styles={styles.button}
            onPress={replaceToBusinessHome}
          />
          {mayComment ? (
            <ActionButton
              isHighlight
              actionText="立即评价"
              styles={styles.button}
              onPress={() =>
                NavigationService.navigate('CreateComment', { orderLineIds: writeParam(olids) })
              }
            />
          ) : null}
        </View>
      </View>
    </SafePage>
  );
}

const styles = createStyle({
  band: {
    height: 140,
    alignItems: 'center',
    justifyContent: 'center',
    rowGap: 10,
    backgroundColor: '$primaryColor',
  },
  success: { fontSize: 18, lineHeight: 26, fontWeight: '600', color: '$white' },
  card: { paddingVertical: 24, rowGap: 20, backgroundColor: '$white' },
  invitation: { fontSize: 15, lineHeight: 22, color: '$darkGray', textAlign: 'center' },
  buttons: { flexDirection: 'row', justifyContent: 'center', columnGap: 20 },
  button: { width: 120, height: 38, margin: 0 },
});
