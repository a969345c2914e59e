import type { Customer } from '@/domain/session/customer';
import { notify } from '@/kernel/notify';
import { createQueue } from '@/kernel/queue';
import { isAnswer } from '@/kernel/request';
import { doOnce } from '@/kernel/sending';
import { getCartPartialRender, getCommonParams } from './api';
import { linesOf } from './readLines';

type Sku = { skuId?: number };

/** Each add waits for the one before it: of quick ones the newest tells what is in the cart. */
const inTurn = createQueue();
export const addsDone = () => inTurn(async () => {});

/**
 * Puts goods into a cart: as often as the user taps, and others fill it, too. So where no answer came
 * nobody says that it was done, and a later tap simply adds. It resolves with "unsure" then, and the
 * user is told to look: of goods that are named here, how many are there. It rejects where nothing
 * was added, which he has been told.
 */
export function sendToCart<Answer>(
  post: () => Promise<Answer>,
  { goods, customer }: { goods?: readonly Sku[]; customer?: Customer } = {},
): Promise<Answer | 'unsure'> {
  const look = async (failure: unknown) => {
    if (isAnswer(failure)) return undefined;
    const held = goods && (await heldOf(goods, customer));
    if (held === '') return undefined;
    notify.info(`网络不稳定，请核对购物车${held ? `：现有${held}` : ''}`);
    return 'unsure';
  };
  return inTurn(() => doOnce(post(), look));
}

/** What a cart holds of these goods, by name: many are tapped one after the other. */
async function heldOf(goods: readonly Sku[], customer?: Customer): Promise<string> {
  const owner = { userId: customer?.buyerId, customerAuthId: customer?.authId };
  const { cartGroup } = await getCartPartialRender({ ...(await getCommonParams()), ...owner });
  return linesOf(cartGroup)
    .filter((line) => goods.some(({ skuId }) => skuId === line.skuId))
    .map(({ title, quantity, buyLimit }) => `${quantity}${buyLimit?.unit ?? '件'}${title}`)
    .join('、');
}
