/*
 * Takes a salesman's part in a task from acceptance through report to verdict. The state is not
 * stored: stateOf derives it from `reportedAt` and `verdict`, and the other functions filter or
 * refuse by it. receiveSalesTask adds a part, openPart fetches one that may still be reported,
 * report writes to it, and judgeReport settles it; a refused part goes round again from openPart.
 */
import type { TaskState } from '@/income/constants';
import { Refusal } from '../../call';
import type { PlatformState } from '../../state';
import { nextId } from '../../state/ids';
import type { SalesTask, SalesTaskPart } from '../../state/income';
import type { Account } from '../../state/people';

export const taskOf = ({ salesTasks }: PlatformState, id: number): SalesTask => {
  const task = salesTasks.find((each) => each.id === id);
  if (!task) throw new Refusal('任务不存在');
  return task;
};

export const partsOf = ({ salesTaskParts }: PlatformState, { id }: Account) =>
  salesTaskParts.filter(({ salesmanId }) => salesmanId === id);

export function stateOf({ reportedAt, verdict }: SalesTaskPart): TaskState['key'] {
  // The verdict goes first, as `reportedAt` stays set once a report is judged: '0' is accepted,
  // '1' reported, '2' refused, '3' approved.
  if (verdict) return verdict.isApproved ? '3' : '2';
  return reportedAt ? '1' : '0';
}

/** The bonuses that a salesman has earned with tasks or, with `isOpen`, can still earn. */
export const bonusesOf = (state: PlatformState, salesman: Account, { isOpen = false } = {}) =>
  partsOf(state, salesman)
    .filter((part) => (stateOf(part) === '3') !== isOpen)
    .map((part) => {
      const { bonus, until } = taskOf(state, part.taskId);
      return { money: bonus, at: part.verdict?.isApproved ? part.verdict.at : until };
    });

/** The tasks that a salesman can still accept. */
export function offeredTo(state: PlatformState, salesman: Account, now = Date.now()) {
  const received = new Set(partsOf(state, salesman).map(({ taskId }) => taskId));
  return state.salesTasks.filter(({ id, until }) => until > now && !received.has(id));
}

export function receiveSalesTask(
  state: PlatformState,
  salesman: Account,
  taskId: number,
  now = Date.now(),
): SalesTaskPart {
  const { until } = taskOf(state, taskId);
  // Checked before the end of the task, so whoever has it already is told so even when it is over.
  if (partsOf(state, salesman).some((part) => part.taskId === taskId))
    throw new Refusal('您已领取该任务，请在任务清单中查看');
  if (until <= now) throw new Refusal('任务已结束');
  const part = { id: nextId(state), taskId, salesmanId: salesman.id, paths: [] };
  state.salesTaskParts.push(part);
  return part;
}

/** A salesman's part in a task; refused if its report is sent already. */
export function openPart(state: PlatformState, salesman: Account, id: number): SalesTaskPart {
  const part = partsOf(state, salesman).find((each) => each.id === id);
  if (!part) throw new Refusal('任务不存在');
  if (['1', '3'].includes(stateOf(part))) throw new Refusal('任务已提报，请勿重复提交');
  return part;
}

export function report(part: SalesTaskPart, text: string, now = Date.now()) {
  if (text.length > 200) throw new Refusal('汇报内容最多200个字');
  part.report = text;
  part.reportedAt = now;
  // Clears an earlier refusal, else stateOf would go on answering '2' and judgeReport would not
  // find the part.
  part.verdict = undefined;
}

/** Approves or refuses a report, by default the newest one that waits. */
export function judgeReport(
  { salesTaskParts }: PlatformState,
  id: number | undefined,
  verdict: { isApproved: boolean; reason?: string },
  now = Date.now(),
) {
  // Without an id each part is compared with itself, so the last one in the list that is in state
  // '1' is taken.
  const part = salesTaskParts.findLast(
    (each) => stateOf(each) === '1' && each.id === (id ?? each.id),
  );
  if (!part) throw new Refusal('没有待审核的任务');
  part.verdict = { ...verdict, at: now };
}
