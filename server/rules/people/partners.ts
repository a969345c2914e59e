/*
 * Runs a user's way to being a partner on two lists of PlatformState, `partners` and `promotions`.
 * An application enters with status '0', a judgement changes that same record in place, and status
 * '1' is what lets a partner be credited for the users he invites. Failed checks throw a Refusal
 * before anything is written.
 */
import type { PartnerCommit, PartnerRecord, PartnerStatus } from '@/partner/api';
import { Refusal } from '../../call';
import { regionPath } from '../../data/regions';
import type { PlatformState } from '../../state';
import type { Account } from '../../state/people';

export const levels: Record<string, string> = { V1: '普通会员', V2: '银牌会员', V3: '金牌会员' };

export const partnerOf = (state: PlatformState, userId: number): PartnerRecord | undefined =>
  state.partners.find((partner) => partner.userId === userId);

/** The user who invited this one, if known. */
export function promoterOf(state: PlatformState, { mobile }: Account): Account | undefined {
  const promotion = state.promotions.find((each) => each.mobile === mobile);
  // Without a promotion the id sought is undefined, which no account has, so the answer is
  // undefined too.
  return state.accounts.find(({ id }) => id === promotion?.promoterId);
}

/** Counts a new user as invited by `promoter`, if that one is a partner. */
export function keepPromotion(
  state: PlatformState,
  { id, mobile, name }: Account,
  promoter: Account,
  now: number,
) {
  if (partnerOf(state, promoter.id)?.status !== '1') return;
  const avatar = `/pictures/avatar/${id}.svg`;
  state.promotions.push({
    id,
    promoterId: promoter.id,
    nickname: name,
    avatar,
    mobile,
    createdAt: now,
  });
}

/** Saves an application; a new one replaces the user's earlier one. */
export function applyAsPartner(state: PlatformState, user: Account, sent: PartnerCommit) {
  const { name, sex, idCard, provinceId, cityId, skilled, headPortrait, inviterMobile } = sent;
  if (!name?.trim()) throw new Refusal('请填写姓名');
  if (!headPortrait) throw new Refusal('请上传头像');
  if (inviterMobile === user.mobile) throw new Refusal('邀请人不能是本人');
  if (inviterMobile && !state.accounts.some(({ mobile }) => mobile === inviterMobile))
    throw new Refusal('邀请人手机号未注册，请核对');
  const [province, city] = regionPath(Number(cityId));
  const record: PartnerRecord = {
    userId: user.id,
    sellerId: state.relations.find(({ userId }) => userId === user.id)?.sellerId,
    mobile: user.mobile,
    name: name.trim(),
    sex,
    idCard,
    provinceId,
    cityId,
    province: province?.name,
    city: city?.name,
    skilled,
    headPortrait,
    inviterMobile,
    status: '0',
  };
  // The earlier record is dropped together with its verdict and level, so a user who applies again
  // is judged afresh and partnerOf finds just the new record.
  state.partners = [...state.partners.filter(({ userId }) => userId !== user.id), record];
}

/** The reviewer's answer to an application. */
export function judgePartner(
  partner: PartnerRecord,
  status: PartnerStatus,
  reason: string | undefined,
  now: number,
) {
  partner.status = status;
  partner.reason = status === '2' ? (reason ?? '头像不清晰，请上传本人近照') : null;
  partner.checkAt = status === '0' ? null : now;
  // A level already held survives a repeated approval: V2 stays V2. Status '0' or '2' clears it,
  // so a later approval starts at V1.
  partner.levelCode = status === '1' ? (partner.levelCode ?? 'V1') : null;
}
