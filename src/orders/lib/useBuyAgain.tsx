/*
 * Repeats the purchase of an order from its id and tells the buyer how it went. The hook hands
 * back a function that works inside the caller's `run`, from the check for gift sets to the last
 * step. The request goes through `follow` and `sendToCart`; after it the cart count is reloaded,
 * and either the dialog or the cart opens. Pages and dialogs that come after the request open only
 * while the page is still in front, so a slow answer doesn't disturb a buyer who has moved on.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { useModal } from '@/components/overlay/ModalProvider';
import { useReadOut } from '@/components/overlay/modality';
import { createStyle } from '@/components/theme';
import { follow, sendToCart } from '@/domain/buying/adds';
import { queryBuyAgainAddCart } from '@/domain/buying/api';
import { GIFT_SET, type OrderLine } from '@/domain/order/orderRecord';
import { getMemberProduct } from '@/domain/promotion/membershipApi';
import type { Id } from '@/kernel/id';
import { NavigationService } from '@/kernel/navigation';
import { quietly, Refusal } from '@/kernel/request';
import { store } from '@/kernel/store';
import type { Run } from '@/kernel/useBusy';
import { useInFront } from '@/kernel/useInFront';

/** Puts an order's goods into the cart again. Gift sets and memberships open the page that sells them. */
export function useBuyAgain(run: Run) {
  const modal = useModal();
  const isInFront = useInFront();
  // Without order lines, neither a gift set nor a membership can be recognised, and the order is
  // simply sent by its id.
  return (orderId: Id, orderLines: readonly OrderLine[] = []) =>
    run(async () => {
      // One gift set is enough to send the buyer to its page. Nothing is requested then, so the
      // other goods of the order aren't added either.
      if (orderLines.some(({ masterId }) => masterId === GIFT_SET))
        return NavigationService.navigate('GiftList');
      const end = await follow('订单中的商品', undefined, (add) =>
        sendToCart(add, () => queryBuyAgainAddCart(orderId)),
      ).catch(async (failure) => {
        // A failure that isn't a `Refusal` skips the membership query, as `&&` stops before it.
        const isCard = failure instanceof Refusal && (await isMembership(orderLines));
        if (isCard && isInFront()) NavigationService.navigate('VIPIntroduce');
        // Thrown again even after the membership page was opened, so the steps for a success below
        // don't run.
        throw failure;
      });
      // Comes before the check of the page, so the count is renewed for a buyer who has left, too.
      store.reload('cartCount');
      if (!isInFront()) return;
      // With an unsure end the success dialog would claim too much, so the cart itself is opened.
      if (end === 'unsure') NavigationService.navigate('Cart');
      else modal.showMid({ content: <BuyAgainDialog /> });
    });
}

/** Orders don't tell it, so the goods are compared with the memberships on offer. */
async function isMembership(orderLines: readonly OrderLine[]): Promise<boolean> {
  // A failed query gives null, which makes the comparison false. The refusal of the cart then
  // stays the failure that is reported.
  const offer = await quietly(getMemberProduct).catch(() => null);
  return orderLines.some(({ skuInfo }) =>
    offer?.memberProductList?.some(({ itemId }) => itemId === skuInfo?.itemId),
  );
}

export function BuyAgainDialog() {
  const { hide } = useModal();
  useReadOut('加入购物车成功');
  const openCart = () => {
    // Hidden first, so that the dialog doesn't stay open over the cart.
    hide();
    NavigationService.navigate('Cart');
  };
  return (
    <View style={styles.box}>
      <View style={styles.head}>
        <Icon type="ic-succ" size={22} color="#E34D59" />
        <Text accessibilityRole="header" style={styles.title}>
          加入购物车成功
        </Text>
      </View>
      <View style={styles.buttons}>
        <Pressable accessibilityRole="button" style={styles.button} onPress={hide}>
          <Text style={styles.text}>留在当页</Text>
        </Pressable>
        <View style={styles.rule} />
        <Pressable accessibilityRole="button" style={styles.button} onPress={openCart}>
          <Text style={[styles.text, styles.cart]}>去购物车</Text>
        </Pressable>
      </View>
    </View>
  );
}

const styles = createStyle({
  box: { width: 320, maxWidth: '100%', borderRadius: 12, backgroundColor: '$white' },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 8,
    paddingVertical: 36,
  },
  title: { fontSize: 18, lineHeight: 26, fontWeight: 'bold', color: '$darkGray' },
  buttons: { flexDirection: 'row', height: 52, borderTopWidth: 0.5, borderColor: '#E5E5E5' },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  rule: { width: 0.5, backgroundColor: '#E5E5E5' },
  text: { fontSize: 16, color: '$darkGray' },
  cart: { fontWeight: '600', color: '#E34D59' },
});
