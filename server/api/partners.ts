/*
 * Takes a user through the partner programme, from his application to his referral code, level and
 * invited users. The partner's status steers it: '0' is under review, '1' is certified and '2' may
 * be handed in again. Code and level go through memberOf, which demands '1'. The count and the
 * list of invited users share promotedBy and need no certification.
 */
import type { Page } from '@/components/list/requestPage';
import type {
  InResult,
  PartnerCounts,
  PartnerLevelInfo,
  PartnerRecord,
  PromotedUser,
  RecommendCode,
} from '@/partner/api';
import { type Call, Refusal, type Routes, urlOf, userOf } from '../call';
import { pageOf } from '../rules/pages';
import { referralLink } from '../rules/people/invitations';
import { applyAsPartner, levels, partnerOf, promoterOf } from '../rules/people/partners';
import type { Promotion } from '../state/partners';
import { timeText } from '../time';

/** The partner programme, whose members recommend the platform to others. */
export const partnerRoutes: Routes = {
  'GET /api/user/web/userPartner/queryUserPartner': (call): PartnerRecord | null => {
    const partner = partnerOf(call.state, userOf(call).id);
    return partner ? { ...partner, headPortrait: urlOf(call, partner.headPortrait) } : null;
  },

  'GET /api/user/web/userPartner/getMobile': (call): InResult<{ data?: string }> => ({
    result: { data: promoterOf(call.state, userOf(call))?.mobile },
  }),

  'GET /api/user/web/userPartner/getSkilled': (call) => {
    userOf(call);
    return { skilled: [{ key: 'RETAIL' }, { key: 'CATERING' }, { key: 'LOGISTICS' }] };
  },

  'POST /api/user/web/userPartner/createPartner': (call) => {
    const user = userOf(call);
    // A partner record in any status blocks a new application, and changes go through the update
    // route.
    if (partnerOf(call.state, user.id)) throw new Refusal('您已提交过申请，请勿重复提交');
    applyAsPartner(call.state, user, call.body);
    return true;
  },

  'POST /api/user/web/userPartner/updateUserPartner': (call) => {
    const user = userOf(call);
    const partner = partnerOf(call.state, user.id);
    if (partner?.status === '0') throw new Refusal('您的申请正在审核中，请勿重复提交');
    // This refuses users without a record and certified partners alike, since only status '2' can
    // be handed in again.
    if (partner?.status !== '2') throw new Refusal('没有需要修改的申请');
    applyAsPartner(call.state, user, call.body);
    return true;
  },

  'GET /api/user/web/userPartner/qrcode-url': (call): InResult<RecommendCode> => {
    const { userId } = memberOf(call);
    // The field data holds the address of the code's picture, and qrcode the link that goes with
    // it.
    const code: RecommendCode = {
      data: `${call.origin}/pictures/referral/${userId}.svg`,
      qrcode: referralLink(call, userId),
    };
    // The result is itself JSON text, so the client has to parse it once more.
    return { result: JSON.stringify(code) };
  },

  /** The answer is JSON as a text, as this call has always sent it. */
  'GET /api/settle/web/settleSalesmanLevel/queryLevelInfo': (call): string => {
    const { levelCode } = memberOf(call);
    const today = new Date();
    // The first day of next month. Date carries a month of 12 over, so December leads to 1 January
    // of the next year, and the fixed day 1 keeps 31 January from skipping February.
    const next = new Date(today.getFullYear(), today.getMonth() + 1, 1);
    const level: PartnerLevelInfo = {
      levelName: levels[levelCode ?? ''] ?? '',
      nextDate: timeText(next).slice(0, 10),
    };
    return JSON.stringify(level);
  },

  'GET /api/user/web/userPartner/countPartner': (call): PartnerCounts => {
    const promoted = promotedBy(call);
    // setHours returns the timestamp of today's midnight in the server's time zone, so users
    // invited exactly then count as new.
    const today = new Date().setHours(0, 0, 0, 0);
    return {
      allNum: promoted.length,
      newNum: promoted.filter(({ createdAt }) => createdAt >= today).length,
    };
  },

  'GET /api/user/web/userPartner/listPartner': (call): Page<PromotedUser> => {
    // Type 2 keeps those who aren't certified partners and type 3 those who are. Other types have
    // no test here and keep everybody.
    const isWanted: Record<string, (isMember: boolean) => boolean> = {
      2: (isMember) => !isMember,
      3: (isMember) => isMember,
    };
    const found = promotedBy(call).filter(
      ({ authPartnerStatus }) =>
        isWanted[call.query.type ?? '']?.(String(authPartnerStatus) === '0') ?? true,
    );
    // Both ids are taken out of the answer. An empty avatar is passed on as it is and not made
    // into an address.
    const data = pageOf(found, call.query).map(({ id: _, promoterId: __, avatar, ...user }) => ({
      ...user,
      avatar: avatar && urlOf(call, avatar),
    }));
    return { data, total: found.length };
  },
};

function memberOf(call: Call): PartnerRecord {
  const partner = partnerOf(call.state, userOf(call).id);
  // A missing partner fails this check as well, so callers get a certified record or an exception.
  if (partner?.status !== '1') throw new Refusal('通过会员认证后才有推荐码');
  return partner;
}

/** The users that the visitor has invited, the newest first. */
function promotedBy(call: Call): Promotion[] {
  // An invited user who has since been certified himself is shown with status 0. That goes into a
  // copy, so the stored promotion keeps its own value.
  const { id } = userOf(call);
  return call.state.promotions
    .filter(({ promoterId }) => promoterId === id)
    .map((won) =>
      partnerOf(call.state, won.id)?.status === '1' ? { ...won, authPartnerStatus: 0 } : won,
    )
    .sort((one, other) => other.createdAt - one.createdAt);
}
