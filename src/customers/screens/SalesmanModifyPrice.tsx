/*
 * Lets a salesman set new unit prices for an order's lines and sends the changed ones in one
 * request. The dialog saves a price into prices; totals, the list to send and the checks are
 * worked out from that object and the route's lines at each render. OrderPrices stands around the
 * page and gets the route's params with a way to set them, since the screen can be opened with
 * nothing but an orderId. A successful change leaves the page.
 */
import { useState } from 'react';
import { Pressable, Text } from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { useEntries } from '@/components/form/interrupted';
import { Icon } from '@/components/icons/Icon';
import { toast } from '@/components/overlay/toast';
import { leave } from '@/components/page/leave';
import { createStyle, themes } from '@/components/theme';
import { yuan } from '@/domain/order/texts';
import { isAnswer } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { doOnce } from '@/kernel/sending';
import { useBusy } from '@/kernel/useBusy';
import { getOrderDetail, modifyPrice, type SalesmanOrderDetail } from '../api';
import { OrderPrices } from '../components/OrderPrices';
import { PriceEditDialog } from '../components/PriceEditDialog';
import { PriceLine, PriceRow } from '../components/PriceLine';
import { PricePage } from '../components/PricePage';
import {
  addUpPrices,
  canChange,
  discountOf,
  type NewPrices,
  pieceOf,
  whyNotAll,
} from '../lib/newPrices';
import type { PricedLine } from '../params';

/** A salesman lowers the prices of an unpaid order line by line, and sends them all at once. */
export default function SalesmanModifyPrice({
  navigation,
  route,
}: ScreenProps<'SalesmanModifyPrice'>) {
  const { modifyPriceRecord: lines = [], orderId, buyerId, purchaseOrderId } = route.params;
  const { payMoney = 0, orderMoney, displayShippingFee, shopDiscount } = route.params;
  const { platformDiscount = 0 } = route.params;
  const { isBusy, run } = useBusy();
  // New unit prices in fen by orderLineId; a line that was never edited has no entry. They are
  // kept through a login that interrupts the page.
  const [prices, setPrices] = useEntries<NewPrices>({}, isBusy);
  const [edited, setEdited] = useState<PricedLine>();
  // lowered is what the new prices take off, discount is that plus what was taken off before. Five
  // pieces that go from 4320 to 4220, with 1000 off already, give 500 and 1500.
  const { lowered, discount } = addUpPrices(lines, prices);
  const isChanged = lowered > 0;
  // Serves both the check and the saving, so that whyNotAll judges exactly the prices that onSave
  // would store. It copies the entries and leaves the state as it is.
  const withPrice = (newPrice: number) =>
    edited ? { ...prices, [edited.orderLineId]: newPrice } : prices;

  // A price that was set back to the old one is no change, and its line isn't sent. A line at 4320
  // with the entry 4000 is sent with changedUnitPrice 4000.
  const changed = lines.flatMap(({ orderLineId, goodsid, price }) => {
    const changedUnitPrice = prices[orderLineId] ?? price;
    return changedUnitPrice === price ? [] : { orderLineId, skuId: goodsid, changedUnitPrice };
  });
  /** Whether all lines of the order have the prices chosen here, unchanged ones included. */
  const isLowered = ({ goods }: SalesmanOrderDetail) =>
    goods.every(
      ({ orderLineId, price, changedUnitPrice }) =>
        (changedUnitPrice || price) === (prices[orderLineId] ?? price),
    );

  // Refuses when nothing was changed, or when the new discount isn't above the coupon's, whose
  // place it takes. With 1000 from the coupon, a discount of 1000 is refused and 1001 goes
  // through.
  const submit = () => {
    if (!changed.length) return toast.info('您未修改价格，请修改');
    if (platformDiscount >= discount) return toast.info('改后优惠要比原优惠高');
    return run(async () => {
      let isClosed = false;
      // Asks the order itself whether the change has arrived, for the case that the answer got
      // lost. On the way it notes whether the order still offers the change; an order that isn't
      // found counts as closed too.
      const hasCome = async () => {
        const order = await getOrderDetail(orderId ?? 0);
        isClosed = !order?.operationInfos?.some(({ text }) => text === 'salemanChangeOrder');
        return order && isLowered(order);
      };
      const sent = doOnce(modifyPrice({ orderId, buyerId, purchaseOrderId }, changed), hasCome);
      // A refusal and a lost connection differ here: only an answer of the server may close the
      // page, so that the prices stay for another try.
      await sent.catch((failure) => {
        // Closes the page if the prices can't be changed any more, as the order is paid or was changed
        // elsewhere.
        if (isAnswer(failure) && isClosed) leave(navigation);
        // Thrown on, as the lines below would otherwise announce a success.
        throw failure;
      });
      toast.success('价格修改成功', 1);
      leave(navigation);
    });
  };

  return (
    <OrderPrices title="修改价格" params={route.params} setParams={navigation.setParams}>
      <PricePage
        title="修改价格"
        lines={lines.filter(canChange)}
        drawLine={(line) => (
          <Line
            key={line.orderLineId}
            line={line}
            newPrice={prices[line.orderLineId]}
            onEdit={() => setEdited(line)}
          />
        )}
        payMoney={payMoney - lowered}
        before={isChanged ? payMoney : undefined}
        sums={[
          { label: '订单金额', fen: orderMoney },
          { label: '运费', fen: displayShippingFee },
          { label: '店铺优惠', fen: shopDiscount, isDeduction: true, isVoid: isChanged },
          { label: '平台优惠', fen: isChanged ? discount : 0, isDeduction: true },
          { label: '原优惠券优惠', fen: platformDiscount, isDeduction: true, isVoid: isChanged },
        ]}
        busy={isBusy}
        action={
          <GradientButton
            text="确定"
            onPress={submit}
            styles={{ container: styles.submit, btnTitle: styles.submitText }}
          />
        }
      >
        <Text style={styles.hint}>
          温馨提示：每个订单只能修改一次价格，叠加优惠单价以实际计算为准，如改价后取消订单/售后，概不退回优惠券
        </Text>
        {edited ? (
          <PriceEditDialog
            line={edited}
            newPrice={prices[edited.orderLineId]}
            whyNot={(newPrice) => whyNotAll(payMoney, lines, withPrice(newPrice))}
            onSave={(newPrice) => setPrices(withPrice(newPrice))}
            onClose={() => setEdited(undefined)}
          />
        ) : null}
      </PricePage>
    </OrderPrices>
  );
}

type LineProps = { line: PricedLine; newPrice?: number; onEdit: () => unknown };

/**
 * A new price equal to the old one is treated as none. Once the price really differs, the old
 * discount is marked as void and the rows with the added discount appear.
 */
function Line({ line, newPrice, onEdit }: LineProps) {
  const { originalDiscount = 0, goodsname } = line;
  const isChanged = newPrice !== undefined && newPrice !== line.price;
  return (
    <PriceLine
      line={line}
      newPrice={isChanged ? newPrice : undefined}
      action={
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`修改${goodsname}的单价`}
          hitSlop={10}
          onPress={onEdit}
        >
          <Icon type="auth-edit" size={16} color={themes.$primaryColor} />
        </Pressable>
      }
    >
      {originalDiscount > 0 ? (
        <PriceRow label="原优惠" text={yuan(originalDiscount)} isVoid={isChanged} />
      ) : null}
      {isChanged ? (
        <>
          <PriceRow label="叠加优惠单价" text={yuan(pieceOf(line, newPrice))} />
          <PriceRow label="叠加优惠" text={yuan(discountOf(line, newPrice))} />
        </>
      ) : null}
    </PriceLine>
  );
}

const styles = createStyle({
  submit: { width: 110, height: 42, margin: 0 },
  submitText: { fontSize: 16 },
  hint: { margin: 16, fontSize: 12, lineHeight: 18, color: '$lightGray' },
});
