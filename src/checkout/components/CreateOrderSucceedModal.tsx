import { Pressable, Text, View } from 'react-native';
import { useModal } from '@/components/overlay/ModalProvider';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';

/**
 * Content for `showMid`, after a salesman has ordered for his customer, who pays later. Both buttons close
 * the confirmation for good, so that nobody orders again from there.
 */
export function CreateOrderSucceedModal() {
  const { hide } = useModal();
  const backToShops = () => {
    hide();
    // This closes the customer's pages: the next order is for another shop.
    NavigationService.returnTo('ShopSearchPage', {
      isValetOrder: true,
      isQueryHistoryOrder: false,
    });
  };
  const trackOrder = () => {
    hide();
    const below = NavigationService.getRootState()?.routes.at(-2)?.name;
    NavigationService.pop();
    // The cart below is empty now.
    if (below === 'Cart') NavigationService.pop();
    NavigationService.navigate('OrderTrace', { tab: 'WAIT_FOR_PAY' });
  };
  return (
    <View style={styles.card}>
      <Picture name="checkout/create-order-succeed" style={styles.picture} />
      <Text accessibilityRole="header" style={styles.title}>
        订单生成成功
      </Text>
      <View style={styles.buttons}>
        <Pressable accessibilityRole="button" onPress={backToShops} style={styles.button}>
          <Text style={styles.text}>返回列表</Text>
        </Pressable>
        <Pressable
          accessibilityRole="button"
          onPress={trackOrder}
          style={[styles.button, styles.main]}
        >
          <Text style={[styles.text, styles.mainText]}>追踪订单</Text>
        </Pressable>
      </View>
    </View>
  );
}

const styles = createStyle({
  card: {
    width: 320,
    maxWidth: '100%',
    height: 200,
    alignItems: 'center',
    paddingTop: 28,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  picture: { width: 32, height: 32 },
  title: { marginTop: 12, fontSize: 18, fontWeight: 'bold', color: '#000' },
  buttons: { flexDirection: 'row', columnGap: 12, marginTop: 'auto', marginBottom: 24 },
  button: {
    width: 120,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: '#F5F5F5',
  },
  main: { backgroundColor: '#E8343D' },
  text: { fontSize: 16, color: '#333333' },
  mainText: { color: '$white' },
});
