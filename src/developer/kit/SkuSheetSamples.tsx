/*
 * Renders one button per sample item, and all of them open the same SKU sheet. A press hands the
 * item id to `open`, the hook's `props` carry the result into the modal, and the modal calls back
 * with a SKU and a quantity. Adding to the cart runs the real `addToCart`, while buying stops at a
 * toast naming the SKU and the quantity.
 */
import { View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { toast } from '@/components/overlay/toast';
import { createStyle } from '@/components/theme';
import { addToCart, cartLineOf } from '@/domain/buying/addToCart';
import { SkuSelectModal } from '@/domain/buying/SkuSelectModal';
import { useSkuSheet } from '@/domain/buying/useSkuSheet';
import type { Customer } from '@/domain/session/customer';

/**
 * Each key is both the label and the React key of its button, so two samples can't share one.
 */
const ITEMS = {
  多规格: 200001,
  备注: 200002,
  直降: 200003,
  预售: 200005,
  会员价: 200008,
  组合: 200009,
  活动限购: 200014,
  每单限购: 200015,
  系列: 200016,
  售罄: 200018,
};

/** The SKU sheet of product pages and restocking lists, with goods of every kind. */
export function SkuSheetSamples({ customer }: { customer?: Customer }) {
  const { open, props } = useSkuSheet(customer);
  return (
    <View style={styles.row}>
      {Object.entries(ITEMS).map(([name, itemId]) => (
        <KitButton key={name} size="small" onPress={() => open({ itemId, operatorId: 1001 })}>
          {name}
        </KitButton>
      ))}
      <SkuSelectModal
        {...props}
        addCart={({ sku, quantity }) =>
          addToCart(cartLineOf(sku, quantity), customer, { toast: '加入购物车成功' })
        }
        buyNow={({ sku, quantity }) => toast.info(`购买 ${sku.id} × ${quantity}`)}
      />
    </View>
  );
}

const styles = createStyle({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginBottom: 12 },
});
