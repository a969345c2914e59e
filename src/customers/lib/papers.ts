import type { Area } from '@/domain/area/AreaRow';
import { toLocation } from '@/domain/papers/location';
import { queryByAuthid, type ShopCertification } from '@/domain/session/api';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import type { Id } from '@/kernel/id';
import { rewordFailure } from '@/kernel/notify';
import { insist } from '@/kernel/request';
import { doOnce, save } from '@/kernel/sending';
import { store } from '@/kernel/store';
import { isValidObject } from '@/kernel/utils';
import { type PapersUpdate, salesmanConfirmUpdate } from '../papersApi';

/** What the platform allows a salesman, as it writes it: 'true' or 'false'. */
export type Rights = {
  auditStorePermission?: string | null;
  editStorePermission?: string | null;
};

/**
 * What a salesman can do with a shop's papers: judge them while they are under review, correct them
 * once they are approved, complete an address that is missing; or only read them.
 */
export type Access = 'review' | 'edit' | 'address' | 'read';

const isUnderReview = ({ authenticationStatus }: Pick<ShopCertification, 'authenticationStatus'>) =>
  (authenticationStatus || '0') === '0';
const mayReview = (rights: Rights | undefined) =>
  isValidObject(rights?.auditStorePermission) && rights?.auditStorePermission !== 'false';

/** Whether a shop's channel can be chosen or only read; undefined where it is not shown. */
export function accessToChannel(
  papers: Pick<ShopCertification, 'authenticationStatus'>,
  rights: Rights | undefined,
  access: Access,
): 'choose' | 'read' | undefined {
  if (!isUnderReview(papers)) return access === 'edit' ? 'choose' : 'read';
  return mayReview(rights) ? 'choose' : undefined;
}

export function accessTo(
  { authenticationStatus, location }: Pick<ShopCertification, 'authenticationStatus' | 'location'>,
  rights: Rights | undefined,
  wanted: { booleanEdit?: boolean; editAddressOnly?: boolean },
): Access {
  if (wanted.editAddressOnly && !location?.provinceId) return 'address';
  if (isUnderReview({ authenticationStatus }) && mayReview(rights)) return 'review';
  const isApproved = authenticationStatus === '1';
  return wanted.booleanEdit && isApproved && rights?.editStorePermission === 'true'
    ? 'edit'
    : 'read';
}

/** What is typed and chosen for a shop. */
export type PapersEntries = {
  license?: string;
  licenseName?: string;
  contact?: string;
  shopName?: string;
  area: Area;
  address?: string;
  tel?: string;
  channel?: { id: number; name?: string };
  groupIds: number[];
  zupStoreCode?: string;
  licence: string[];
  shopPhoto: string[];
};

export const entriesOf = (papers: ShopCertification): PapersEntries => {
  const { license, licenseName, contact, shopName, address, tel, zupStoreCode, location } = papers;
  const { channelId, channelName, userTagRedefineIds, images, doorHeadPicture } = papers;
  return {
    ...{ license, licenseName, contact, shopName, address, tel, zupStoreCode },
    // An unknown area comes as a record with empty fields.
    area: location?.provinceId ? (location as Area) : {},
    // The platform may write ids as texts here; the choices have numbers.
    channel: channelId ? { id: Number(channelId), name: channelName } : undefined,
    groupIds: (userTagRedefineIds ?? []).map(Number),
    licence: (images ?? []).filter(Boolean),
    shopPhoto: doorHeadPicture ? [doorHeadPicture] : [],
  };
};

export type Changes = Omit<
  PapersUpdate,
  'id' | 'sellerId' | 'salesManId' | 'salesManTel' | 'buyerId' | 'channelId' | 'authenticationDesc'
>;

/** What is sent of the papers on the page. Papers under review are approved by it. */
export function changesOf(entries: PapersEntries, access: Access): Changes {
  const { area, channel: _, groupIds, licence, shopPhoto, ...texts } = entries;
  const papers = {
    ...texts,
    location: toLocation(area),
    images: licence,
    doorHeadPicture: shopPhoto[0] ?? '',
  };
  if (access === 'review')
    return {
      ...papers,
      authenticationStatus: '1',
      ...(groupIds.length && { userTagRedefineIds: groupIds }),
    };
  const auditStorePermission = access === 'address' ? 0 : 1;
  return { ...papers, auditStorePermission, userTagRedefineIds: groupIds };
}

export const REFUSAL: Changes = { authenticationStatus: '2' };

/** Sends the salesman's approval, refusal or changes. */
export async function sendPapers(
  { id, buyerId }: ShopCertification,
  channelId: Id | undefined,
  changes: Changes,
): Promise<void> {
  const { sellerId } = await readOperatorInfo();
  const user = store.get('user');
  const salesman = { salesManId: user?.id, salesManTel: user?.mobile };
  const head = { id, sellerId, ...salesman, buyerId, channelId, authenticationDesc: null };
  const send = () =>
    insist(salesmanConfirmUpdate({ ...head, ...changes }).then((answer) => answer?.result));
  // Refused papers keep the channel that they had.
  const wanted = changes === REFUSAL ? changes : { ...changes, channelId };
  const find = async (failure: unknown) => {
    const now = await queryByAuthid(id);
    if (now && !isUnderReview(now) && changes !== REFUSAL)
      rewordFailure(failure, '该门店已审核，您提交的内容未保存');
    return now;
  };
  if (changes.authenticationStatus) await doOnce(send(), find, wanted);
  else await save(`papers ${id}`, send);
}
