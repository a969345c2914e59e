/*
 * Lists the kinds of seller messages as menu rows that share one notice as their answer to a tap.
 */
import { MenuCard } from '../components/MenuCard';
import { PreviewPage } from '../components/PreviewPage';
import { useNotice } from '../lib/useNotice';

/**
 * Icon numbers start at one, so the first name gets news_icon_transaction_1; reordering the names
 * also reassigns their icons.
 */
const kinds = ['退款退货消息', '交易消息', '留言板', '商品消息', '消息通知'].map((name, at) => ({
  name,
  icon: `news_icon_transaction_${at + 1}`,
}));

export default function SellerMessage() {
  const notice = useNotice();
  return (
    <PreviewPage title="消息记录">
      <MenuCard rows={kinds} iconSize={36} rowHeight={80} onPress={notice} />
    </PreviewPage>
  );
}
