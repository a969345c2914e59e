import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { ActionButton } from '@/components/button/ActionButton';
import { Icon } from '@/components/icons/Icon';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { getIntegralAndToast, IntegralTaskCode } from '@/domain/promotion/integral';
import { replaceToBusinessHome } from '@/kernel/homes';
import { NavigationService } from '@/kernel/navigation';
import { writeParam } from '@/kernel/param';
import type { ScreenProps } from '@/kernel/routes';

/** The goods are there: that earns points, and the buyer may say how they are. */
export default function OrderConfirmed({ route }: ScreenProps<'OrderConfirmed'>) {
  const { olids = [] } = route.params;
  useEffect(() => {
    getIntegralAndToast(IntegralTaskCode.receipt);
  }, []);
  return (
    <SafePage>
      <Header title="确认收货" headerStyle={styles.header} />
      <View style={styles.band}>
        <Icon type="ic-succ" size={36} color="#fff" />
        <Text accessibilityRole="alert" style={styles.success}>
          交易成功
        </Text>
      </View>
      <View style={styles.card}>
        <Text style={styles.invitation}>去评价一下本次的采购体验吧～</Text>
        <View style={styles.buttons}>
          <ActionButton
            actionText="返回首页"
            styles={styles.button}
            onPress={replaceToBusinessHome}
          />
          {olids.length ? (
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
  header: { backgroundColor: '$white' },
  band: {
    height: 140,
    alignItems: 'center',
    justifyContent: 'center',
    rowGap: 10,
    backgroundColor: '$primaryColor',
  },
  success: { fontSize: 18, lineHeight: 26, fontWeight: '600', color: '$white' },
  card: { paddingVertical: 24, rowGap: 20, backgroundColor: '$white' },
  invitation: { fontSize: 15, lineHeight: 22, color: '#333', textAlign: 'center' },
  buttons: { flexDirection: 'row', justifyContent: 'center', columnGap: 20 },
  button: { width: 120, height: 38, margin: 0 },
});
