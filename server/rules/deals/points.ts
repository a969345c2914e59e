/*
 * Rewards users for tasks by adding point moves, and reads those same moves to tell whether a task
 * was done lately.
 */
import { pointTasks } from '../../data/pointTasks';
import type { PlatformState } from '../../state';

const DAY = 86_400_000;

/**
 * The day is a sliding 24 hours, not a calendar day: a task rewarded at 20:00 counts as done until
 * just before 20:00 the next day.
 */
export const isTaskDone = (
  { pointMoves }: Pick<PlatformState, 'pointMoves'>,
  userId: number,
  taskCode: number,
  now = Date.now(),
) =>
  pointMoves.some(
    (move) => move.userId === userId && move.taskCode === taskCode && move.at > now - DAY,
  );

/** Gives the points of a task, once a day; returns how many were given. */
export function rewardTask(
  state: Pick<PlatformState, 'pointMoves'>,
  userId: number,
  taskCode: number,
  now = Date.now(),
): number {
  const task = pointTasks.find(({ code }) => code === taskCode);
  // An unknown task code gives 0 too, so callers can't tell it from a repeat.
  if (!task || isTaskDone(state, userId, taskCode, now)) return 0;
  const { points, name } = task;
  state.pointMoves.push({ at: now, userId, points, reason: name, taskCode });
  return points;
}
