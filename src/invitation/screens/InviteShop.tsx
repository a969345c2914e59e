import { InvitationPage } from '../components/InvitationPage';
import { salesmanLink } from '../lib/links';
import { invite_shop_shar, inviteShopBg } from '../pictures';

/** The page on which a salesman invites shops, which become his customers. */
export default function InviteShop() {
  return (
    <InvitationPage
      background={inviteShopBg}
      sharePicture={invite_shop_shar}
      toLink={salesmanLink}
    />
  );
}
