/*
 * Chooses what the bottom bar offers from the purchase state, which the caller works out.
 * Shortcuts to chat, favourites and the cart stand at the left, the buying buttons at the right.
 * The buttons only report which kind of purchase was tapped through onBuy; the sheet, the login
 * and the certification are handled by the caller. The shortcuts check the login themselves, after
 * whenKnown. Item, stock and customer come from the item context.
 */
import { useEffect } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { createStyle } from '@/components/theme';
import { leadToLogin } from '@/domain/buying/addToCart';
import { RenderBtn, RenderSellOut } from '@/domain/buying/BuyButtons';
import { openCustomerCart } from '@/domain/buying/openCustomerCart';
import type { SkuSheetSource } from '@/domain/buying/SkuSheetButtons';
import { useCartCount } from '@/domain/buying/useCartCount';
import { customerServiceChatUrl, useServiceData } from '@/domain/service/customerService';
import { whenKnown } from '@/domain/session/whoIsThere';
import { NavigationService } from '@/kernel/navigation';
import { store } from '@/kernel/store';
import { chatCard } from '../lib/chatCard';
import { useItemDetail } from '../lib/itemContext';
import { type Purchase, REFUSALS } from '../lib/purchase';
import { BarIcon } from './BarIcon';
import { FavoriteButton } from './FavoriteButton';

type Props = {
  /**
   * Decides both whether the bar exists and which buttons it has. "closed" removes it, "unknown"
   * leaves it empty, and the other values are told apart in Buttons.
   */
  purchase: Purchase;
  /** Opens the SKU sheet, or leads to the login or certification that is missing. */
  onBuy: (source: SkuSheetSource) => void;
};

/** The bar at the bottom, with the buttons to buy the goods. */
export function ItemActionBar({ purchase, onBuy }: Props) {
  // The user's certification may have changed since it was loaded.
  useEffect(() => {
    // Runs once when the bar mounts, and only for a user with an id, so a guest causes no reload.
    if (store.get('user')?.id) store.reload('authUser');
  }, []);

  // A closed purchase takes no space at all. An unknown one keeps the empty bar at its minimum
  // height of 50, so the page doesn't shift when the buttons arrive.
  if (purchase === 'closed') return null;
  return (
    <View style={styles.bar}>
      {purchase === 'unknown' ? null : (
        <>
          <Entries />
          <Buttons purchase={purchase} onBuy={onBuy} />
        </>
      )}
    </View>
  );
}

/**
 * With a customer in the context, chat and favourites are left out and only the cart remains,
 * counted and opened for that customer.
 */
function Entries() {
  const { staticData, dynamicData, customer } = useItemDetail();
  const service = useServiceData();
  const count = useCartCount(customer);

  function openChat() {
    // True means that the user was sent to the login, so the chat must not open on top of it.
    if (leadToLogin()) return;
    // The card is built at the moment of the tap, so it describes the item and SKU as last
    // rendered. The user's mobile is likewise read from the store only now.
    const card = { cardInfo: chatCard(staticData, dynamicData) };
    const url = customerServiceChatUrl(store.get('user')?.mobile, service, card);
    NavigationService.navigate('CustomerService', { url });
  }
  function openCart() {
    if (leadToLogin()) return;
    // The customer's cart has its own way in; the Cart route is used only when no customer is set.
    if (customer) openCustomerCart(customer);
    else NavigationService.navigate('Cart');
  }
  return (
    <View style={styles.entries}>
      {customer ? null : (
        <>
          <BarIcon icon="action-service-icon" label="客服" onPress={() => whenKnown(openChat)} />
          <FavoriteButton />
        </>
      )}
      <BarIcon
        icon="action-add-cart-icon"
        label="购物车"
        badge={count}
        onPress={() => whenKnown(openCart)}
      />
    </View>
  );
}

/**
 * Maps the purchase state to buttons. States that rule out buying show a single sold-out button, a
 * presale shows one booking button, and the rest get the pair for cart and immediate purchase.
 */
function Buttons({ purchase, onBuy }: Props) {
  const { singlePromotion, selectedSkuStock } = useItemDetail().dynamicData;
  switch (purchase) {
    case 'notForSale':
    case 'barred':
      // Both states look alike and differ only in their text, so REFUSALS needs an entry for each
      // of them.
      return <RenderSellOut text={REFUSALS[purchase]} />;
    case 'soldOut':
      return <RenderSellOut />;
    // Booking skips the cart: it reports "buy-now", and the button stays disabled until the
    // promotion has started.
    case 'presale':
      return (
        <RenderBtn
          text="立即预订"
          disabled={!singlePromotion.isStart}
          style={styles.button}
          onPress={() => onBuy('buy-now')}
        />
      );
    // Any state not named above lands here, "certify" among them. A new Purchase value would
    // therefore get working buttons unless it has a case of its own.
    default: {
      // A simple promotion changes only the colours: the cart half turns pale with red text and
      // the buying half turns red.
      const isCut = singlePromotion.promotionType === 'simple';
      // Stock is checked here only for "certify": with a stock of 0 both halves are disabled, with
      // 1 they can be tapped. In the other states of this branch the stock doesn't disable them.
      const isOff = purchase === 'certify' && selectedSkuStock < 1;
      return (
        <View style={styles.pair}>
          <Half
            text="加入购物车"
            disabled={isOff}
            style={[styles.add, isCut && styles.paleAdd]}
            textStyle={isCut && styles.paleText}
            onPress={() => onBuy('add-cart')}
          />
          <Half
            text="立即购买"
            disabled={isOff}
            style={[styles.buy, isCut && styles.cutBuy]}
            onPress={() => onBuy('buy-now')}
          />
        </View>
      );
    }
  }
}

type HalfProps = {
  text: string;
  disabled: boolean;
  style: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  onPress: () => void;
};

/**
 * The shared style comes first, so the style of each side can override it. What remains of the
 * props, disabled and onPress, is passed on to the button.
 */
const Half = ({ text, textStyle, style, ...button }: HalfProps) => (
  <KitButton
    type="primary"
    style={[styles.half, style]}
    textStyle={[styles.text, textStyle]}
    {...button}
  >
    {text}
  </KitButton>
);

/**
 * The radius of 21 is half the height of 42. Each half is rounded only on its outer side, so the
 * two together look like one pill. The promotion colours come later in the style arrays than the
 * basic ones and so replace them.
 */
const styles = createStyle({
  bar: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: 12,
    backgroundColor: '$white',
    borderTopWidth: 0.5,
    borderTopColor: '$line',
  },
  entries: { flexDirection: 'row', paddingHorizontal: 4 },
  button: { height: 42, borderRadius: 21 },
  pair: { flex: 1, flexDirection: 'row' },
  half: { flex: 1, height: 42, paddingHorizontal: 4, borderWidth: 0 },
  text: { fontSize: 15, fontWeight: '500' },
  add: {
    borderTopLeftRadius: 21,
    borderBottomLeftRadius: 21,
    borderTopRightRadius: 0,
    borderBottomRightRadius: 0,
  },
  buy: {
    borderTopRightRadius: 21,
    borderBottomRightRadius: 21,
    borderTopLeftRadius: 0,
    borderBottomLeftRadius: 0,
    backgroundColor: '#333333',
  },
  paleAdd: { backgroundColor: '#FFE8E5' },
  paleText: { color: '#EE483D' },
  cutBuy: { backgroundColor: '#EE483D' },
});
