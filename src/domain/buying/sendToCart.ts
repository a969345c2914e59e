import type { Customer } from '@/domain/session/customer';
import { notify, rewordFailure } from '@/kernel/notify';
import { isAnswer } from '@/kernel/request';
import { doOnce } from '@/kernel/sending';
import { type Add, cartKey, leave, namesOf, noteArrival } from './adds';
import { getCartPartialRender, getCommonParams } from './api';
import { linesOf } from './readLines';

/** Of those sent at the same time, what got no answer: of several notes only the last would be read. */
const lost = new Set<Add>();

/**
 * Puts goods into a cart: as often as the user taps, and others fill it, too. So where no answer came
 * nobody says that it was done, and a later tap simply adds. It resolves with "unsure" then, and the
 * user is told to look: of goods whose SKUs are named here, how many are there. It rejects where nothing
 * was added, which he has been told.
 */
export async function sendToCart<Answer>(
  add: Add,
  post: () => Promise<Answer>,
  skuIds: readonly unknown[] = [],
): Promise<Answer | 'unsure'> {
  const look = async (failure: unknown) => {
    if (isAnswer(failure)) return undefined;
    lost.add(add);
    const { held, missing } = skuIds.length ? await lookFor(add.customer) : {};
    if (held === '') {
      rewordFailure(failure, `网络不稳定，未加入购物车：${missing}`);
      return undefined;
    }
    const found = [held && `现有${held}`, missing && `没有${missing}`].filter(Boolean).join('，');
    notify.info(`网络不稳定，请核对购物车${found && `：${found}`}`);
    return 'unsure';
  };
  await leave(add, skuIds);
  if (!add.hadCompany) lost.clear();
  const answer = await doOnce(post(), look);
  noteArrival(add);
  return answer;
}

/** What a cart holds of the goods whose adds got lost, by name: many are tapped one after the other. */
async function lookFor(customer?: Customer): Promise<{ held: string; missing: string }> {
  const owner = { userId: customer?.buyerId, customerAuthId: customer?.authId };
  const { cartGroup } = await getCartPartialRender({ ...(await getCommonParams()), ...owner });
  const lines = linesOf(cartGroup);
  const mine = [...lost].filter((add) => cartKey(add.customer) === cartKey(customer));
  const held = lines
    .filter(({ skuId }) => mine.some(({ skuIds }) => skuIds.includes(skuId)))
    .map(({ title, quantity, buyLimit }) => `${quantity}${buyLimit?.unit ?? '件'}${title}`);
  const missing = namesOf(
    mine.filter(({ skuIds }) => !lines.some(({ skuId }) => skuIds.includes(skuId))),
  );
  return { held: held.join('、'), missing };
}
