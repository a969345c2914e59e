import { toast } from '@/components/overlay/toast';
import { NavigationService } from '@/kernel/navigation';
import { writeParam } from '@/kernel/param';
import { queryByAuthid, type ShopCertification } from './api';

type Id = number | string;

/** What the certification screen opens with. Its fields are those of shared links. */
export type UserAuthParam = Partial<
  Pick<
    ShopCertification,
    | 'id'
    | 'shopName'
    | 'license'
    | 'contact'
    | 'tel'
    | 'address'
    | 'salesManTel'
    | 'salesManName'
    | 'doorHeadPicture'
    | 'registerMobile'
    | 'sellerId'
    | 'sellerName'
  >
> & {
  /** A new certification, one to correct and send again, or one to read. */
  model?: 'create' | 'edit' | 'query';
  licenseNameShow?: string;
  locations?: ShopCertification['location'];
  shopTypeCode?: string;
  imagess?: string[];
  /** "cell": after it is sent the screen returns to where it was opened. */
  from?: 'cell';
  buyerId?: Id;
  /** Leaving the screen only goes back. */
  isFromItemDetail?: boolean;
  shareUserId?: Id;
  /** Opened by an invitation: operator and salesman can't be changed. */
  isFromInvateShop?: boolean;
  shopPhoneNum?: string;
  salesManPhone?: string;
  currentUserId?: Id;
  oldUserId?: Id;
};

/** Opens the certification of a shop; without `param` a new one. */
export const openUserAuth = (
  param: UserAuthParam = {},
  open: 'navigate' | 'replace' = 'navigate',
): void =>
  NavigationService[open]('UserAuth', { param: writeParam({ model: 'create', ...param }) });

/** A certification as its screen opens it, to be read or to be corrected. */
export const userAuthParamOf = (
  record: ShopCertification,
  model: 'edit' | 'query',
): UserAuthParam => ({
  model,
  id: record.id,
  shopName: record.shopName,
  license: record.license,
  licenseNameShow: record.licenseName,
  contact: record.contact,
  tel: record.tel,
  locations: record.location,
  address: record.address,
  shopTypeCode: record.shopType,
  salesManTel: record.salesManTel ?? '',
  salesManName: record.salesManName ?? '',
  imagess: record.images,
  from: 'cell',
  doorHeadPicture: record.doorHeadPicture ?? '',
  registerMobile: record.registerMobile ?? '',
  sellerName: record.sellerName,
  sellerId: record.sellerId,
});

/** Only refused papers can be corrected: sent in or approved since, they would fall back under review. */
export const correctionOf = (papers: ShopCertification): UserAuthParam =>
  userAuthParamOf(papers, String(papers.authenticationStatus) === '2' ? 'edit' : 'query');

/** Opens a shop's refused papers to be corrected, or to be read if they are no longer refused. */
export async function correctPapers(authId: Id): Promise<void> {
  const papers = await queryByAuthid(authId);
  const param = correctionOf(papers);
  if (param.model === 'query')
    toast.info(String(papers.authenticationStatus) === '1' ? '认证成功' : '认证审核中');
  openUserAuth(param);
}
