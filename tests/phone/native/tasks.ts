import { performance } from 'node:perf_hooks';
import { clearTimeout, setImmediate, setTimeout } from 'node:timers';

/**
 * A task of the app's thread. They run one after the other, the most urgent first. Promises settle between
 * two of them. RuntimeScheduler_Modern.cpp: runEventLoop.
 */
type Task = { run?: (isLate: boolean) => unknown; urgency: Urgency; due: number };
type Urgency = 1 | 2 | 3 | 4 | 5;

/** SchedulerPriorityUtils.h: timeoutForSchedulerPriority. */
const PATIENCE = { 1: 0, 2: 250, 3: 5000, 4: 10_000, 5: 300_000 };

const queue: Task[] = [];
let current: Urgency = 3;
let isPlanned = false;

export const now = () => performance.now();

function schedule(urgency: Urgency, run: Task['run']): Task {
  const task = { run, urgency, due: now() + PATIENCE[urgency] };
  queue.push(task);
  plan();
  return task;
}

function plan() {
  if (!isPlanned) setImmediate(work);
  isPlanned = true;
}

function work() {
  isPlanned = false;
  // Of two tasks that are due at the same time, the older one stays first: the sort is stable.
  queue.sort((a, b) => a.due - b.due);
  const task = queue.shift();
  if (queue.length) plan();
  if (!task?.run) return;
  const { run } = task;
  task.run = undefined;
  current = task.urgency;
  const rest = guard(() => run(now() >= task.due));
  current = 3;
  if (typeof rest !== 'function') return;
  task.run = rest as Task['run'];
  queue.push(task);
  plan();
}

/** Runs a function. An error that it doesn't catch ends the app. JsErrorHandler.cpp: handleErrorWithJs. */
export function guard<T>(run: () => T): T | undefined {
  try {
    return run();
  } catch (error) {
    const { ErrorUtils } = globalThis as { ErrorUtils?: { reportFatalError(e: unknown): void } };
    if (!ErrorUtils) throw error;
    ErrorUtils.reportFatalError(error);
    return undefined;
  }
}

/** Runs something from outside on the app's thread, such as an event or an answer. */
export const soon = (run: () => unknown) => void schedule(1, () => void run());

/** RuntimeSchedulerBinding.cpp. */
const nativeRuntimeScheduler = {
  unstable_ImmediatePriority: 1,
  unstable_UserBlockingPriority: 2,
  unstable_NormalPriority: 3,
  unstable_LowPriority: 4,
  unstable_IdlePriority: 5,
  unstable_scheduleCallback: schedule,
  unstable_cancelCallback(task: Task) {
    task.run = undefined;
  },
  unstable_shouldYield: () => false,
  unstable_requestPaint() {},
  unstable_now: now,
  unstable_getCurrentPriorityLevel: () => current,
};

type Timer = { handle?: NodeJS.Timeout; due: number };
const timers = new Map<number, Timer>();
let lastTimer = 0;

/** TimerManager.cpp: createTimer, createRecurringTimer. */
const startTimer =
  (isRepeated: boolean) =>
  (run: (...args: unknown[]) => unknown, delay: unknown, ...args: unknown[]): number => {
    const id = ++lastTimer;
    const wait = Math.max(Number(delay) || 0, 0);
    const timer: Timer = { due: isRepeated ? Number.POSITIVE_INFINITY : now() + wait };
    const ring = () => {
      if (isRepeated) timer.handle = setTimeout(ring, wait);
      else timers.delete(id);
      guard(() => run(...args));
    };
    timer.handle = setTimeout(ring, wait);
    timers.set(id, timer);
    return id;
  };

function stopTimer(id: number) {
  clearTimeout(timers.get(id)?.handle);
  timers.delete(id);
}

const FRAME = 1000 / 60;
const later = startTimer(false);

const microtasks = {
  queueMicrotask: (run: () => void) => void Promise.resolve().then(() => guard(run)),
};
const idleCallbacks = {
  requestIdleCallback: (run: (deadline: object) => void) =>
    schedule(5, () => run({ didTimeout: false, timeRemaining: () => 50 })),
  cancelIdleCallback: nativeRuntimeScheduler.unstable_cancelCallback,
};

export const taskGlobals = {
  nativeRuntimeScheduler,
  nativePerformanceNow: now,
  setTimeout: later,
  clearTimeout: stopTimer,
  setInterval: startTimer(true),
  clearInterval: stopTimer,
  requestAnimationFrame: (run: (at: number) => void) => later(() => run(now()), FRAME),
  cancelAnimationFrame: stopTimer,
};
export const taskModules = {
  NativeMicrotasksCxx: microtasks,
  NativeIdleCallbacksCxx: idleCallbacks,
};

/** Work outside the app's thread for which it waits, such as calls to a server. */
const open = new Set<Promise<unknown>>();

export function follow<T>(work: Promise<T>): Promise<T> {
  open.add(work);
  const end = () => void open.delete(work);
  work.then(end, end);
  return work;
}

/** Timers due this soon count as work, such as an animation's frames. Those of a countdown don't. */
const SOON = 100;
const isBusy = () =>
  open.size > 0 ||
  queue.some(({ run }) => run) ||
  [...timers.values()].some(({ due }) => due < now() + SOON);

const TURN = 5;
export const pause = (ms: number) => new Promise<void>((done) => void setTimeout(done, ms));

/** Waits until the app isn't busy, but no longer than `longest`. */
export async function untilCalm(longest: number): Promise<void> {
  let calm = 0;
  // Counts turns instead of time, so that a slow machine gives the app longer.
  for (let turn = 0; turn < longest / TURN && calm < 3; turn++) {
    await pause(TURN);
    calm = isBusy() ? 0 : calm + 1;
  }
}
