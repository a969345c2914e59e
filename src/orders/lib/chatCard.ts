import type { OrderRecord } from '@/domain/order/orderRecord';
import { formatDate } from '@/kernel/format';
import { yuan } from './texts';

/** An order as the customer-service chat shows it. */
export const chatCard = ({ order, orderLines }: OrderRecord) => ({
  visible: true,
  actionText: '发送',
  actionTextColor: '#fff',
  title:
    orderLines.length > 1
      ? `共${orderLines.length}个商品`
      : (orderLines[0]?.skuInfo?.skuName ?? ''),
  sub_title: `实际支付 ${yuan(order.paidFee)}`,
  other_title_one: `订单号：${order.orderId}`,
  other_title_two: `创建时间：${formatDate(order.createdAt)}`,
  img: orderLines[0]?.skuInfo?.skuImage,
  target: '',
  showCardInfoMsg: 1,
});
