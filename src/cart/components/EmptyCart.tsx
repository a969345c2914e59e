/*
 * Fills the page when the cart is empty: a list of recommended goods whose header carries the
 * exchange offers, a picture with a message, and a button that leads to the home page. With a
 * customer set, it comes down to a blank view.
 */
import { View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { Empty } from '@/components/page/Empty';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { RecommendList } from '@/domain/cards/RecommendList';
import { replaceToBusinessHome } from '@/kernel/homes';
import { useCartActions } from '../lib/useCart';
import { ExchangePurchaseBlocks } from './ExchangePurchaseBlocks';

/** Recommends goods, but not for a customer's cart: `ValetGoodsButton` leads to his. */
export function EmptyCart() {
  const { customer } = useCartActions();
  // Returns before the list is created, so neither the recommendations nor the exchange blocks are
  // mounted for a customer's cart. The blank view has the same `flex: 1` as the list and so claims
  // the same space.
  if (customer) return <View style={styles.fill} />;
  return (
    <RecommendList
      pageType="cart"
      title="猜你喜欢"
      wrapStyle={styles.fill}
      listHeader={() => (
        <View style={styles.head}>
          <ExchangePurchaseBlocks />
          <Empty
            imgOpt={{ imgEle: <Picture name="cart/empty-cart" style={styles.picture} /> }}
            emptyLabel="购物车没有商品喔"
            render={() => (
              <KitButton type="ghost" onPress={replaceToBusinessHome} style={styles.button}>
                随便逛逛
              </KitButton>
            )}
          />
        </View>
      )}
    />
  );
}

const styles = createStyle({
  fill: { flex: 1 },
  head: { paddingTop: 32, paddingBottom: 12 },
  picture: { width: 94, height: 94 },
  button: { marginTop: 16, height: 36, paddingHorizontal: 24, borderRadius: 18 },
});
