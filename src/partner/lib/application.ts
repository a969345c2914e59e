import { formatDate } from '@/kernel/format';
import { readParam } from '@/kernel/param';
import { getMobile, getQueryUserPartner, type PartnerRecord } from '../api';
import { type PartnerParam, readApplication } from '../params';

type Page = 'PartnerArticle' | 'PartnerRegist' | 'PartnerShare';

/** The user's application as the platform has it, or an empty one to be filled in. */
export async function loadApplication(): Promise<PartnerParam | undefined> {
  const [partner, inviter] = await Promise.all([getQueryUserPartner(), getMobile()]);
  const { data: invitedBy } = readParam<{ data: string }>(inviter?.result);
  const known: Partial<PartnerRecord> = partner ?? {};
  const { status, reason, checkAt, provinceId, cityId } = known;
  const isKnown = ['0', '1', '2'].includes(String(status));
  return readApplication({
    ...(isKnown && known),
    model: isKnown ? 'edit' : 'create',
    isEdit: !isKnown || String(status) === '2',
    status,
    reason: reason ? `驳回原因: ${reason}` : undefined,
    locations: { provinceId, cityId },
    inviterMobile: invitedBy || known.inviterMobile,
    yqrMobleEdit: !invitedBy,
    checkAt: formatDate(checkAt ?? '', 'day'),
  });
}

/** The page for this state of the application. */
export function pageOf({ status }: PartnerParam, asked: Page): Page {
  if (status === '1') return 'PartnerShare';
  if (status === '0' || status === '2' || status === '4') return 'PartnerRegist';
  // Users who never applied have no code, so they see the introduction first.
  return asked === 'PartnerShare' ? 'PartnerArticle' : asked;
}
