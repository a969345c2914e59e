import type { Area } from '@/domain/area/AreaRow';
import { isComplete } from '@/domain/area/AreaRow';
import { toLocation } from '@/domain/papers/location';
import { queryByAuthid, type ShopCertification } from '@/domain/session/api';
import { PHONE_REG } from '@/domain/session/typedText';
import type { User } from '@/domain/session/user';
import { whoOf } from '@/domain/session/who';
import { getEnvAsync } from '@/kernel/environment';
import type { ParamsRead } from '@/kernel/param';
import { quietly } from '@/kernel/request';
import { within } from '@/kernel/utils';
import type { certificationParams } from '../params';

export type Opened = NonNullable<ParamsRead<typeof certificationParams.UserAuth>['param']>;

/** What is typed and chosen on the certification screen. */
export type Entries = {
  licence: string[];
  shopPhoto?: string[];
  license: string;
  licenseName: string;
  contact: string;
  shopName: string;
  area: Area;
  address: string;
  tel: string;
  salesManTel?: string;
  /** The operator that was chosen where several serve the area. */
  mallId?: number;
};

/** The first thing that is missing, in the order in which a shop's papers are checked. */
export function problemOf(entries: Partial<Entries>, userId: number | undefined, mallId?: number) {
  const isBlank = (text: string | undefined) => !text?.trim();
  const { licence, license, licenseName, shopName, area, address, contact, tel } = entries;
  const checks: [isMissing: boolean, message: string][] = [
    [!userId, '未获取到用户信息,请联系管理员'],
    [!licence?.length, '请上传营业执照图片'],
    [isBlank(license), '营业执照号不能为空'],
    [isBlank(licenseName), '请输入营业执照名称'],
    [isBlank(shopName), '店铺名不能为空'],
    [!area || !isComplete(area), '请选择省市区'],
    [isBlank(address), '请输入详细地址'],
    [isBlank(contact), '法人代表不能为空'],
    [isBlank(tel), '联系电话不能为空'],
    [!PHONE_REG.test(tel?.trim() ?? ''), '联系电话格式不正确'],
    [!mallId, '请选择区域商城'],
  ];
  return checks.find(([isMissing]) => isMissing)?.[1];
}

/** How long sending the papers waits for `isApproved`, which is hardly ever true. */
const PATIENCE = 2_000;

/** Whether the papers were approved while their form was open. Sending them would undo that. */
export const isApproved = (id: Opened['id'] = 0) =>
  within(
    PATIENCE,
    quietly(() => queryByAuthid(id)),
  ).then(
    ({ authenticationStatus }) => String(authenticationStatus) === '1',
    () => false,
  );

/** The certification as the server takes it, from a shop's owner or from his salesman. */
export async function toRecord(
  entries: Entries,
  mallId: number,
  { id, shareUserId, isFromInvateShop }: Opened,
  user: User,
): Promise<Partial<ShopCertification>> {
  const { licence, shopPhoto, area, license, licenseName, contact, shopName, address, tel } =
    entries;
  const { host } = await getEnvAsync();
  const shared = {
    id: id ?? '',
    shopName: shopName.trim(),
    license: license.trim(),
    licenseName: licenseName.trim(),
    contact: contact.trim(),
    tel: tel.trim(),
    address: address.trim(),
    location: toLocation(area),
    shopType: 'KX',
    authenticationStatus: '0' as const,
    images: [licence[0] ?? ''],
    doorHeadPicture: shopPhoto?.[0] ?? '',
    sellerId: mallId,
    channelName2: host,
  };
  if (whoOf(user, undefined).role === 'salesman')
    return {
      ...shared,
      salesManTel: user.mobile ?? '',
      salesManId: user.id,
      createdBy: user.id,
      tenantId: user.tenantId,
    };
  return {
    ...shared,
    salesManTel: entries.salesManTel?.trim() ?? '',
    shareUserId,
    authMethod: isFromInvateShop ? 2 : '',
  };
}
