/*
 * Lays out the loaded cart: its rows or the empty notice, the strips and the checkout bar below,
 * and the discount panel and prompts over them. One checkout is created here and shared, so that
 * the bar starts the same one whose prompts are shown. An open prompt also holds back the stock
 * notice, which otherwise appears when a loaded cart has lines with too little stock.
 */
import { useEffect, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { KeyboardRoom } from '@/components/page/KeyboardRoom';
import { createStyle } from '@/components/theme';
import { CART_INVALID_TYPE } from '@/domain/buying/cartCodes';
import { useWho } from '@/domain/session/who';
import { appStorage } from '@/kernel/storage';
import { sellableOf, shrunkLines } from '../lib/lineRules';
import { useCart, useCartActions } from '../lib/useCart';
import { useCheckout } from '../lib/useCheckout';
import { BAR_HEIGHT, CartCheckoutBar } from './CartCheckoutBar';
import { CartRows } from './CartRows';
import { CheckoutPrompts } from './CheckoutPrompts';
import { DiscountPanel } from './DiscountPanel';
import { EasyOrderStrip } from './EasyOrder';
import { EmptyCart } from './EmptyCart';
import { MemberBanner } from './MemberBanner';
import { StockChangedPopup } from './Prompts';
import { ROOM_FOR_BUTTON, ValetGoodsButton } from './ValetGoodsButton';

/** The cart once it has loaded, with the bars below it. */
export function CartContent() {
  const { customer } = useCartActions();
  // Only salesmen choose more goods for a customer: that page has no shop for partners.
  const served = useWho().role === 'salesman' ? customer : undefined;
  const checkout = useCheckout();
  // Edit mode hides the panel without resetting this, so a panel that was open comes back when
  // editing ends.
  const [isPanelOpen, setPanelOpen] = useState(false);
  // This goes by the platform's total of lines, `canSettle` by the valid ones: a cart can show
  // rows and still have no checkout bar.
  const isEmpty = useCart(({ data }) => !data?.cartGroup?.totalLines);
  const canSettle = useCart(({ tree }) => tree.validLines.length > 0);
  const isEdit = useCart((state) => state.isEdit);
  return (
    <>
      <KeyboardRoom>
        {isEmpty ? <EmptyCart /> : <CartRows roomBelow={served ? ROOM_FOR_BUTTON : 12} />}
        <SoldOutHint />
        {served ? <ValetGoodsButton customer={served} /> : null}
      </KeyboardRoom>
      <MemberBanner />
      <EasyOrderStrip />
      {canSettle ? (
        <CartCheckoutBar
          onSubmit={checkout.start}
          isPanelOpen={isPanelOpen}
          togglePanel={() => setPanelOpen(!isPanelOpen)}
        />
      ) : null}
      {canSettle && isPanelOpen && !isEdit ? (
        <View style={styles.panel}>
          <DiscountPanel onClose={() => setPanelOpen(false)} />
        </View>
      ) : null}
      <CheckoutPrompts checkout={checkout} />
      <StockNotice isHeld={Boolean(checkout.prompt)} />
    </>
  );
}

/**
 * Lists goods with less stock than the cart wants, once for each cart that is loaded. A checkout loads the
 * cart, too: its own prompts come first.
 */
function StockNotice({ isHeld }: { isHeld: boolean }) {
  const cart = useCartActions();
  const invalidLines = useCart(({ tree }) => tree.invalidLines);
  const newest = useCart(({ data }) => data);
  // Holds the cart data for which the notice was closed. It is compared by identity, so newly
  // loaded data brings the notice back even if its contents are the same.
  const [closedFor, setClosedFor] = useState<unknown>();
  const lines = shrunkLines(invalidLines);
  if (isHeld || !lines.length || closedFor === newest) return null;
  const close = () => setClosedFor(newest);
  return (
    <StockChangedPopup
      lines={lines}
      onClose={close}
      onConfirm={() => {
        // Closes the notice for the data it was drawn from; a cart loaded later can open it again.
        close();
        // The lines are worked out again from the state passed in, not taken from `lines`, which
        // dates from the last render.
        cart.setPieces(({ tree }) => shrunkLines(tree.invalidLines).map(sellableOf));
      }}
    />
  );
}

/**
 * The choice is stored under this key on the device: with another key, users who closed the hint
 * would see it again.
 */
const HINT_CLOSED = 'show_hint_key';

/** Says that goods which can't be bought are at the bottom, until the user closes the hint for good. */
function SoldOutHint() {
  const hasSoldOut = useCart(({ tree }) =>
    tree.invalidLines.some(({ extra }) => extra?.invalidType === CART_INVALID_TYPE.soldOut),
  );
  // Starts closed so that the hint doesn't flash up before the storage has answered. If reading
  // fails, it stays closed.
  const [isClosed, setClosed] = useState(true);
  useEffect(() => {
    appStorage.get(HINT_CLOSED).then(
      (closed) => setClosed(closed === 'true'),
      () => {},
    );
  }, []);
  if (isClosed || !hasSoldOut) return null;
  return (
    <View style={styles.hint}>
      <Text style={styles.hintText}>有商品无库存/下架，请在底部查看</Text>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="关闭"
        hitSlop={12}
        onPress={() => {
          // The state hides the hint at once, and the stored value keeps it hidden the next time
          // the cart is opened.
          setClosed(true);
          appStorage.set(HINT_CLOSED, 'true');
        }}
      >
        <Icon type="bottom-modal-close" size={14} color="#F51E1D" />
      </Pressable>
    </View>
  );
}

const styles = createStyle({
  panel: { position: 'absolute', left: 0, right: 0, top: 0, bottom: BAR_HEIGHT },
  hint: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
    backgroundColor: '#FFECE8',
  },
  hintText: { fontSize: 13, lineHeight: 18, color: '$primaryColor' },
});
