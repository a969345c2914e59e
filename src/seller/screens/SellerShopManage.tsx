/*
 * Stacks three menu cards for managing a shop: the shop itself, its proofs and its settings. The
 * states shown as hints are constants, and each card is given the common notice as its handler.
 */
import { NavigationService } from '@/kernel/navigation';
import { MenuCard } from '../components/MenuCard';
import { PreviewPage } from '../components/PreviewPage';
import { openSupportPage } from '../lib/openSupportPage';
import { useNotice } from '../lib/useNotice';

/**
 * Unlike the settings below, these rows bring handlers of their own: one opens the support page
 * without a title, the other the integrity page.
 */
const proofs = [
  { name: '主体认证', icon: 'shop-auth', hint: '未认证', onPress: () => openSupportPage() },
  {
    name: '诚信保障',
    icon: 'integrity-guard',
    hint: '未开通',
    onPress: () => NavigationService.navigate('IntegrityPage'),
  },
];
/**
 * No row here has a handler, so the card's notice is what answers their taps.
 */
const matters = [
  { name: '支付方式', icon: 'pay-mode' },
  { name: '交易和物流通知', icon: 'trade-msg' },
  { name: '员工管理', icon: 'personnel-manage' },
  { name: '商家地址库', icon: 'shop-address' },
  { name: '打印方案', icon: 'print-mode' },
  { name: '打印提醒设置', icon: 'print-msg-setting' },
  { name: '推广设置', icon: 'ad-setting' },
];

export default function SellerShopManage() {
  const notice = useNotice();
  return (
    <PreviewPage title="店铺管理">
      <MenuCard
        rows={[{ name: '我要开店', icon: 'default-ava-gray' }]}
        iconSize={55}
        rowHeight={80}
        onPress={notice}
      />
      <MenuCard rows={proofs} onPress={notice} />
      <MenuCard rows={matters} onPress={notice} />
    </PreviewPage>
  );
}
