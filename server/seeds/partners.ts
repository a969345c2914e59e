import type { PartnerRecord } from '@/partner/api';
import type { PlatformState } from '../state';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const PROMOTER = 20010;

const surnames = '李王张刘陈杨黄赵吴周徐孙马朱胡'.split('');
const givenNames = '秀兰 建军 晓梅 志强 雅琴 国平 春燕 永康 丽华 文杰 海霞'.split(' ');

/** Applications for the partner programme in each state, and the users whom a member has brought. */
export function seedPartners(state: PlatformState, now: number) {
  const apply = (userId: number, more: Partial<PartnerRecord>) => {
    const account = state.accounts.find(({ id }) => id === userId);
    if (!account) throw new Error(`no user ${userId} for the partner programme`);
    state.partners.push({
      userId,
      sellerId: 1001,
      mobile: account.mobile,
      name: account.name,
      sex: '0',
      idCard: '010010001000011000',
      provinceId: 110000,
      cityId: 110100,
      province: '北京',
      city: '北京市',
      skilled: 'RETAIL',
      headPortrait: `/pictures/avatar/${userId}.svg`,
      status: '0',
      ...more,
    });
  };
  apply(PROMOTER, { status: '1', levelCode: 'V2', checkAt: now - 200 * DAY });
  apply(20009, {});
  apply(20008, {
    sex: '1',
    provinceId: 330000,
    province: '浙江省',
    cityId: 330100,
    city: '杭州市',
    skilled: 'CATERING,LOGISTICS',
    inviterMobile: '13800000010',
    status: '2',
    reason: '头像不清晰，请上传本人近照',
    checkAt: now - DAY,
  });

  const today = new Date(now).setHours(0, 0, 0, 0);
  for (let at = 0; at < 45; at++) {
    const id = 24001 + at;
    // Three users have registered today, however early it is. The others did so one by one before.
    const createdAt =
      at < 3 ? Math.max(today, now - (at + 1) * 20 * MINUTE) : today - (at - 2) * 1.7 * DAY;
    const isNameless = at === 4;
    state.promotions.push({
      id,
      promoterId: PROMOTER,
      nickname: isNameless
        ? null
        : `${surnames[at % surnames.length]}${givenNames[at % givenNames.length]}`,
      avatar: isNameless ? null : `/pictures/avatar/${id}.svg`,
      mobile: `139000${id}`,
      // 25 of them are members. The others have values that don't mean "certified", or none.
      authPartnerStatus: at % 9 < 5 ? 0 : at % 2 ? null : undefined,
      createdAt,
    });
  }
}
