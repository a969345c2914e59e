import { PLATFORM_OPERATOR } from '../data/operators';
import type { PlatformState } from '../state';
import { addPerson } from '../state/people';

const INVITER = 20001;
const FIRST = 21701;
const COUNT = 25;
const DAY = 86_400_000;

const names = '晓东 淑芬 大勇 美华 小军 凤英 振国 秋菊 志明 海霞'.split(' ');
const surnames = '钱沈韩杨朱秦许何吕施';

/** Shops that a shop has invited. Every third one hasn't sent in its papers yet. */
export function seedInvitations(state: PlatformState, now: number) {
  for (let at = 0; at < COUNT; at++) {
    const id = FIRST + at;
    const isCertified = at % 3 > 0;
    const name = `${surnames[at % surnames.length]}${names[(at * 3) % names.length]}`;
    const mobile = `139000${id}`;
    addPerson(state, {
      id,
      mobile,
      name,
      kind: 'buyer',
      shops: [
        {
          id: id * 10 + 1,
          sellerId: PLATFORM_OPERATOR,
          shopName: `${name}的店`,
          status: isCertified ? '1' : '3',
          hasNoSalesman: true,
        },
      ],
    });
    // The inviter has used the coupons for them long ago.
    state.invitations.push({
      userId: id,
      mobile,
      inviterId: INVITER,
      at: now - (at * 2.4 + 1) * DAY,
      isRewarded: isCertified,
    });
  }
}
