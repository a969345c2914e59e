import { notify } from '../notify';
import { readParam } from '../param';
import { isAnswer, refusal } from '../request';
import { appStorage } from '../storage';
import { store } from '../store';
import { doOnce } from './doOnce';
import { holdsAll } from './holdsAll';
import { idsOf, newIn } from './useCreate';

type Records = readonly { id: unknown; amount?: number }[];

type Withdrawal = {
  /** Each purse is remembered on its own. */
  from: string;
  /** Fen. */
  amount: number;
  /** The user's newest withdrawals. */
  list: () => Promise<Records>;
  send: () => Promise<unknown>;
};

/** A withdrawal whose end is unknown, and those that were there before it. */
type Unknown = { amount: number; before: unknown[] };

/**
 * Withdraws money. Until the platform has answered, a withdrawal is remembered for its user, also
 * over a restart: no other one leaves before it shows, or before he wants it all the same. Resolves
 * with false where it has shown now: then he is told, and nothing was sent.
 */
export async function withdraw({ from, amount, list, send }: Withdrawal): Promise<boolean> {
  const key = `withdrawal ${from} ${(await store.know('user'))?.id}`;
  const kept = await appStorage.get(key);
  const earlier = readParam<Unknown>(kept);
  const rows = await list();
  if (earlier.before) {
    if (hasCome(rows, earlier)) {
      await appStorage.remove(key);
      notify.info('上一笔提现已提交成功，请核对');
      return false;
    }
    if (!(await notify.ask('上一笔提现结果未知，仍要提现？', '仍要提现'))) throw refusal();
  }
  const sent = { amount, before: idsOf(rows) };
  await appStorage.set(key, JSON.stringify(sent));
  await doOnce(send, async () => hasCome(await list(), sent)).catch(async (failure) => {
    // Nothing has left by this one; of the earlier one still nobody knows.
    if (isAnswer(failure)) await appStorage.set(key, kept);
    throw failure;
  });
  await appStorage.remove(key);
  return true;
}

const hasCome = (rows: Records, { amount, before = [] }: Partial<Unknown>) =>
  newIn(rows, before).some((row) => holdsAll(row, { amount }));
