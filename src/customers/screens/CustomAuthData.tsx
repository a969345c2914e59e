/*
 * Shows a shop's papers from the route's `param` alone, with no request of its own. Without
 * `param` it returns to the customer list; otherwise it turns the texts into labelled rows, offers
 * a call where there is a phone number, and leaves the drawing to `StorePapersView`.
 */
import { Icon } from '@/components/icons/Icon';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { themes } from '@/components/theme';
import { call } from '@/domain/service/call';
import { NavigationService } from '@/kernel/navigation';
import { useOnShow } from '@/kernel/page';
import type { ScreenProps } from '@/kernel/routes';
import { StorePapersView } from '../components/StorePapersView';

/** The papers of a customer's shop, as the list that opened it had them. */
export default function CustomAuthData({ route }: ScreenProps<'CustomAuthData'>) {
  const { param } = route.params;
  // Browser addresses don't hold the papers: after a reload the list opens.
  useOnShow(() => {
    if (!param) NavigationService.returnTo('CustomList');
  });
  // Must stay below `useOnShow`, which has to run on each render. The page draws nothing until the
  // return to the list takes effect.
  if (!param) return null;
  const { license, shopName, address, contact, tel, imagess, ...salesman } = param;
  const { salesManName, salesManTel = '' } = salesman;
  return (
    <SafePage>
      <Header title="认证资料" />
      <StorePapersView
        rows={[
          { label: '营业执照号：', value: license },
          { label: '店铺名称：', value: shopName },
          { label: '店铺地址：', value: address },
          { label: '法人代表：', value: contact },
          {
            label: '联系电话：',
            value: tel,
            action: tel ? { icon: PHONE, name: '拨打', onPress: () => call(tel) } : undefined,
          },
          {
            label: '业务员：',
            value: salesManName ? `${salesManName}(${salesManTel})` : salesManTel,
          },
        ]}
        images={imagess}
      />
    </SafePage>
  );
}

/**
 * Made once as the module loads, hence before the component above first renders and reads it.
 */
const PHONE = <Icon type="phone-icon" size={18} color={themes.$primaryColor} />;
