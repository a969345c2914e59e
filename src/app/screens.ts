import { accountScreens } from '@/account/screens';
import { articleScreens } from '@/articles/screens';
import { cartScreens } from '@/cart/screens';
import { catalogScreens } from '@/catalog/screens';
import { certificationScreens } from '@/certification/screens';
import { checkoutScreens } from '@/checkout/screens';
import { designScreens } from '@/design/screens';
import { builtRoutes } from '@/developer/builtRoutes';
import { developerScreens } from '@/developer/screens';
import { homeScreens } from '@/home/screens';
import { itemScreens } from '@/item/screens';
import type { ScreenLoaders } from '@/kernel/routes';
import { loginScreens } from '@/login/screens';
import { ordersScreens } from '@/orders/screens';
import { paymentScreens } from '@/payment/screens';
import { startScreens } from '@/start/screens';
import { usercenterScreens } from '@/usercenter/screens';
import { walletScreens } from '@/wallet/screens';

/** The screens that exist, one line for each feature. */
export const screens: ScreenLoaders = {
  ...startScreens,
  ...loginScreens,
  ...accountScreens,
  ...paymentScreens,
  ...ordersScreens,
  ...walletScreens,
  ...usercenterScreens,
  ...homeScreens,
  ...articleScreens,
  ...cartScreens,
  ...catalogScreens,
  ...certificationScreens,
  ...checkoutScreens,
  ...itemScreens,
  ...designScreens,
  ...developerScreens,
};

for (const name of Object.keys(screens)) builtRoutes.add(name);
