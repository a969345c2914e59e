import { NavigationService } from './navigation';
import { notify, retellFailure, untellFailure } from './notify';
import { readParam } from './param';
import { isAnswer, quietly, type RequestError, refusal } from './request';
import { appStorage } from './storage';
import { store } from './store';
import { useLoadAhead } from './useLoadAhead';
import { within } from './utils';

// A call may get lost on its way, or its answer on the way back, and the app doesn't know which. What a
// second call would do decides which function to take:
// - it sets the same value once more: `save`. The next tap sends what the form holds then.
// - it is refused: `doOnce`, or `gainOnce` where only a count tells. After a failure, the platform is asked
//   whether the first call has worked.
// - it makes a second record: `useCreate`. Asks like `doOnce`, and again before the next call.
// - it pays a second time: `withdraw`. Asks before each call, and remembers a lost one over a restart.
// Only `withdraw` makes users wait for that before the first call: `useCreate` loads what it needs ahead.

/** By record: the values that were sent without an answer, and may still arrive. */
const unanswered = new Map<string, unknown[]>();
/** By record: the newest try. */
const newestTries = new Map<string, unknown>();
/** By then, in milliseconds, a lost call has mostly arrived, if it ever does. */
const LATE = 5_000;

/**
 * Sends a value, such as an address or a stock. Sending it again does no harm, so nobody has to find out what
 * became of a lost try: the next tap sends what the form holds then. If an older try for the same `record`
 * got no answer, it may arrive after this one and undo it: so this one is sent twice. With `kept`, which
 * reads the record, that is also checked a little later, and put right.
 */
export async function save<Answer, Kept>(
  record: string,
  send: () => Promise<Answer>,
  kept?: { sent: PartOf<Kept>; read: () => Promise<Kept | undefined> },
): Promise<Answer> {
  const earlier = unanswered.get(record);
  const tries = [...(earlier ?? []), kept?.sent];
  newestTries.set(record, send);
  try {
    const answer = await send();
    // A refusal of the second call is fine: the platform has the value, and may not take the same one twice.
    const isSettled = !earlier || (await quietly(send).then(() => true, isAnswer));
    if (isSettled) unanswered.delete(record);
    else unanswered.set(record, tries);
    if (earlier && kept) setTimeout(setRight, LATE);
    return answer;
  } catch (failure) {
    if (!isAnswer(failure)) unanswered.set(record, tries);
    throw failure;
  }

  async function setRight() {
    const now = await quietly(async () => kept?.read()).catch(() => undefined);
    // Only the value of an older try is overwritten, not what somebody else has saved since.
    const isOvertaken =
      !holdsAll(now, kept?.sent) && earlier?.some((tried) => holdsAll(now, tried));
    if (!now || !isOvertaken || newestTries.get(record) !== send) return;
    await quietly(send).catch(() => notify.info('网络不稳定，刚保存的内容可能有变，请核对'));
  }
}

/**
 * For what can happen only once, such as cancelling, deleting or confirming. A second try may be refused
 * because the first has worked: so after any failure it counts as done if `find` finds something that holds
 * all that is `wanted`. Only if not, the user is told of the failure: before, he would try again.
 */
export async function doOnce<Answer, Found>(
  sent: Promise<Answer>,
  find: (failure: unknown) => Promise<Found>,
  wanted?: PartOf<Found>,
): Promise<Answer | Exclude<Found, false | null | undefined>> {
  try {
    return await sent;
  } catch (failure) {
    // Without a login nothing can be read, either.
    if ((failure as RequestError).status === 401) throw failure;
    untellFailure(failure);
    const found = await quietly(() => find(failure)).catch(() => undefined);
    if (found && holdsAll(found, wanted)) return found as Exclude<Found, false | null | undefined>;
    retellFailure(failure);
    throw failure;
  }
}

/** How long to wait for the first count, which only a lost answer needs, in milliseconds. */
const PATIENCE = 2_000;
/** Stands for an unknown first count: no later one exceeds it. */
const UNKNOWN = Number.POSITIVE_INFINITY;

/** By user and what he wants to gain: the count at his first try, until the platform has answered. */
const gains = new Map<string, { countBefore: number | Promise<number> }>();

/**
 * Like `doOnce`, where only a count tells: the code of a coupon has worked if its user has more coupons than
 * before. If he tries again after a lost answer, the count at his first try still holds: if that one has
 * worked after all, the platform refuses the second.
 */
export async function gainOnce<Answer>(
  what: string,
  send: () => Promise<Answer>,
  count: () => Promise<number>,
) {
  const name = `${store.get('user')?.id} ${what}`;
  const gain = gains.get(name) ?? {
    countBefore: within(PATIENCE, quietly(count)).catch(() => UNKNOWN),
  };
  gains.set(name, gain);
  // While two coupons are on their way, a count doesn't tell which one has come.
  if (gains.size > 1) for (const each of gains.values()) each.countBefore = UNKNOWN;

  const hasGrown = async () => {
    const countBefore = await gain.countBefore;
    return countBefore !== UNKNOWN && (await count()) > countBefore;
  };
  const sent = doOnce(send(), hasGrown);
  const forget = () => gains.delete(name);
  sent.then(forget, (failure) => isAnswer(failure) && forget());
  return sent;
}

/** A record of the platform; the fields that are compared have the names under which they are sent. */
type Row = { id?: unknown };

const newIn = <Own extends Row>(rows: readonly Own[], before: readonly Row[]) =>
  rows.filter(({ id }) => before.every((row) => row.id !== id));

/** The tries of a form that got no answer. */
type LostTries = {
  /** What they have sent. */
  contents: readonly unknown[];
  /** The page from which the last one was sent. */
  page?: string;
  /** The platform's records before the last try; absent if they could not be loaded. */
  rowsBefore?: readonly Row[];
};
/** By user and form. */
const lostTries = new Map<string, LostTries>();

const CAME = '上次提交的内容平台已收到，仍要提交？';
const MAY_HAVE_COME = '上次提交结果未知，仍要提交？';

/**
 * Creates what a second call would create again, such as a claim, a comment or a new address.
 * 1. While the form is filled in, `list` loads the newest records. A form that only changes a record gives none:
 *    then nothing is looked for.
 * 2. After a lost answer, the call has arrived if a new record holds all that was sent; of several sent at
 *    once, each has to be there. `read` loads what the list leaves out of a record.
 * 3. Otherwise the call may still arrive: the next tap first finds out what became of it.
 */
export function useCreate<Listed extends Row, Own = Listed>(
  list: (() => Promise<readonly Listed[]>) | undefined,
  show: (come: readonly Listed[]) => unknown,
  read?: (listed: Listed) => Promise<Own>,
) {
  const load = list ?? (async () => []);
  const ahead = useLoadAhead(load);

  return async (sent: PartOf<Own> | PartOf<Own>[], send: () => Promise<unknown>): Promise<void> => {
    const contents = [sent].flat();
    const page = NavigationService.getPageKey();
    const form = JSON.stringify([store.get('user')?.id, NavigationService.getCurrentNav()]);
    const lost = lostTries.get(form);
    // A record that is missing here and listed later was created since.
    const rowsNow = lost ? await quietly(load).catch(() => undefined) : await ahead.take();

    if (!lost || !(await hasArrived(lost))) await sendOnce();
    lostTries.delete(form);
    ahead.renew();

    /**
     * What became of the last try?
     * - It has created what the form holds: nothing is left to send.
     * - It has created nothing: the form is sent. Records from elsewhere don't count.
     * - It has created something else, its page was left since, or nobody can tell: the user decides. If he
     *   wants to look first, `show` opens the new records.
     */
    async function hasArrived(last: LostTries): Promise<boolean> {
      const { rowsBefore } = last;
      const created =
        rowsNow && (await quietly(() => readNew(rowsNow, rowsBefore ?? [])).catch(() => undefined));
      if (created && rowsBefore && last.page === page && holdContents(created)) return true;

      const come = created?.filter(({ record }) =>
        last.contents.some((content) => holdsAll(record, content)),
      );
      if (come?.length === 0) return false;
      const question = come && rowsBefore ? CAME : MAY_HAVE_COME;
      const wantsToSend = await notify.ask(question, '仍要提交', come && '去查看', page);
      if (wantsToSend === false && come) show(come.map(({ row }) => row));
      if (!wantsToSend) throw refusal();
      return false;
    }

    async function sendOnce() {
      const hasCome = async () => rowsNow && holdContents(await readNew(await load(), rowsNow));
      await doOnce(send(), hasCome).catch((failure) => {
        const unanswered = [...(lost?.contents ?? []), ...(isAnswer(failure) ? [] : contents)];
        const rowsBefore = rowsNow ?? lost?.rowsBefore;
        if (unanswered.length) lostTries.set(form, { contents: unanswered, page, rowsBefore });
        throw failure;
      });
    }

    /** The records that were not there before, with all that the platform knows of them. */
    async function readNew(rows: readonly Listed[], rowsBefore: readonly Row[]) {
      const created = newIn(rows, rowsBefore);
      const records = read ? await Promise.all(created.map(read)) : created;
      return created.map((row, at) => ({ row, record: records[at] as Own }));
    }

    /** Whether all that the form holds is in these records. */
    function holdContents(created: readonly { record: Own }[]) {
      return contents.every((content) => created.some(({ record }) => holdsAll(record, content)));
    }
  };
}

type Withdrawals = readonly (Row & { amount?: number })[];

/**
 * Withdraws fen from a purse, whose newest withdrawals `list` loads. It is remembered for its user until the
 * platform has answered, also over a restart. The next call looks for an unanswered one first: if `list` has
 * it now, the user is told, nothing is sent, and this resolves with false; else he is asked whether to go on.
 */
export async function withdraw(
  purse: string,
  amount: number,
  list: () => Promise<Withdrawals>,
  send: () => Promise<unknown>,
): Promise<boolean> {
  const page = NavigationService.getPageKey();
  const key = `withdrawal ${purse} ${(await store.know('user'))?.id}`;
  const kept = await appStorage.get(key);
  const earlier = readParam<{ amount: number; before: Withdrawals }>(kept);
  const isIn = (come: Withdrawals, sent?: number) =>
    come.some((row) => Number(row.amount) === sent);
  const hasEarlier = (rows: Withdrawals) =>
    earlier.before && isIn(newIn(rows, earlier.before), earlier.amount);
  let before = await list();
  if (earlier.before && !hasEarlier(before)) {
    const wants = await notify.ask('上一笔提现结果未知，仍要提现？', '仍要提现', undefined, page);
    if (!wants) throw refusal();
    // The earlier one may have arrived while he was reading.
    before = await list();
  }
  if (hasEarlier(before)) {
    await appStorage.remove(key);
    notify.info('上一笔提现已提交成功，请核对');
    return false;
  }
  await appStorage.set(key, JSON.stringify({ amount, before }));
  const hasCome = async () => isIn(newIn(await list(), before), amount);
  await doOnce(send(), hasCome).catch(async (failure) => {
    // This one was refused; what became of the earlier one is still unknown.
    if (isAnswer(failure)) await appStorage.set(key, kept);
    throw failure;
  });
  await appStorage.remove(key);
  return true;
}

/** The fields of a record that are sent; the platform may write their values in another way. */
export type PartOf<Kept> = Kept extends object
  ? { readonly [Name in keyof Kept]?: PartOf<Kept[Name]> | null }
  : Kept extends null | undefined
    ? Kept
    : unknown;

/**
 * Whether a record of the platform holds all that was sent. Servers write numbers as texts and addresses
 * of pictures without "https:", leave out what is empty, hide digits behind stars, and list in an order
 * of their own.
 */
export function holdsAll(record: unknown, sent: unknown): boolean {
  // It was not sent.
  if (sent === undefined) return true;
  if (Array.isArray(sent)) {
    const kept = Array.isArray(record) ? record : [];
    const isKept = (each: unknown) => kept.some((one) => holdsAll(one, each));
    return kept.length === sent.length && sent.every(isKept);
  }
  if (typeof sent === 'object' && sent !== null) {
    const kept = (record ?? {}) as Record<string, unknown>;
    return Object.entries(sent).every(([name, value]) => holdsAll(kept[name], value));
  }
  const [kept, meant] = [textOf(record), textOf(sent)];
  const isSame = (sign: string, at: number) => sign === '*' || sign === meant[at];
  return kept.length === meant.length && kept.split('').every(isSame);
}

const textOf = (value: unknown) =>
  String(value || '')
    .trim()
    .replace(/^https?:(?=\/\/)/, '');
