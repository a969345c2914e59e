/*
 * Fits the shared sign-up form to a salesman's invitation, by giving it the check for a shop name
 * and the login by SMS code that registers the shop.
 */
import type { ScreenProps } from '@/kernel/routes';
import { loginBySms } from '../api';
import { checkNeedShopName } from '../invited/api';
import { InvitedSignUp } from '../invited/InvitedSignUp';

/** The page behind a salesman's link: a new shop registers and becomes his customer. */
export default function InviteShopVerify({ route }: ScreenProps<'InviteShopVerify'>) {
  // Without a seller id no request is made, and the check answers false.
  const { sellerId } = route.params;
  return (
    <InvitedSignUp
      invitation={route.params}
      checkShopName={async () => (sellerId ? checkNeedShopName(sellerId) : false)}
      register={({ mobile, smsCode, salesManPhone, shopName }) =>
        loginBySms(mobile, smsCode, { sellerId, salesManTel: salesManPhone, shopName })
      }
      toParam={({ salesManPhone }) => ({ salesManTel: salesManPhone })}
    />
  );
}
