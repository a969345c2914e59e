/*
 * Shows the old and new prices of an order with its totals before and after the change; nothing
 * can be edited here. OrderPrices gets the params together with setParams, so that an orderId
 * alone is enough to open the screen.
 */
import type { ScreenProps } from '@/kernel/routes';
import { OrderPrices } from '../components/OrderPrices';
import { PriceLine } from '../components/PriceLine';
import { PricePage } from '../components/PricePage';

/** How a salesman has changed the prices of an order. */
export default function SalesmanModifyPriceRecord({
  navigation,
  route,
}: ScreenProps<'SalesmanModifyPriceRecord'>) {
  // No lines are listed until the params bring them; what remains in sums are the order's totals.
  const { modifyPriceRecord: lines = [], ...sums } = route.params;
  const { payMoney = 0, changeBeforePaidAmount = 0 } = sums;
  return (
    <OrderPrices title="修改记录" params={route.params} setParams={navigation.setParams}>
      <PricePage
        title="修改记录"
        lines={lines}
        drawLine={(line) => (
          <PriceLine key={line.orderLineId} line={line} newPrice={line.changedUnitPrice} />
        )}
        payMoney={payMoney}
        before={changeBeforePaidAmount}
        sums={[
          { label: '订单金额', fen: sums.orderMoney },
          { label: '运费', fen: sums.displayShippingFee },
          { label: '店铺优惠', fen: sums.shopDiscount, isDeduction: true },
          { label: '平台优惠', fen: sums.platformDiscount, isDeduction: true },
        ]}
      />
    </OrderPrices>
  );
}
