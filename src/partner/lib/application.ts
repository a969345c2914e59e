import { FORMAT, formatDate } from '@/kernel/format';
import { readParam } from '@/kernel/param';
import { getMobile, getQueryUserPartner } from '../api';
import type { PartnerParam } from '../params';

type Page = 'PartnerArticle' | 'PartnerRegist' | 'PartnerShare';

/** The user's application as the platform has it, or an empty one to be filled in. */
export async function loadApplication(): Promise<PartnerParam> {
  const [partner, inviter] = await Promise.all([getQueryUserPartner(), getMobile()]);
  const { data: invitedBy } = readParam<{ data: string }>(inviter?.result);
  const invitation = {
    inviterMobile: invitedBy || partner?.inviterMobile || undefined,
    yqrMobleEdit: !invitedBy,
  };
  const status = partner?.status;
  if (!partner || !['0', '1', '2'].includes(`${status}`))
    return { model: 'create', isEdit: true, status, ...invitation };
  const { provinceId, cityId, province, city, reason, checkAt } = partner;
  return {
    model: 'edit',
    isEdit: status === '2',
    status,
    ...invitation,
    name: partner.name,
    sex: partner.sex,
    locations: { provinceId, cityId, province, city },
    skilled: partner.skilled,
    headPortrait: partner.headPortrait,
    levelCode: partner.levelCode ?? undefined,
    sellerId: partner.sellerId,
    userId: partner.userId,
    checkAt: formatDate(checkAt ?? '', '', FORMAT.dDate),
    reason: reason ? `驳回原因: ${reason}` : undefined,
  };
}

/** Where somebody goes on whose application is so far. */
export function pageOf({ status }: PartnerParam, asked: Page): Page {
  if (status === '1') return 'PartnerShare';
  if (status === '0' || status === '2' || status === '4') return 'PartnerRegist';
  // Who has never applied has no code: he reads first what it is for.
  return asked === 'PartnerShare' ? 'PartnerArticle' : asked;
}
