import { performance } from 'node:perf_hooks';
import { clearTimeout, setImmediate, setTimeout } from 'node:timers';

/**
 * What the app's thread does, one task after the other and the most urgent first; promises settle
 * between two of them. RuntimeScheduler_Modern.cpp: runEventLoop.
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
  // Of two that are due at once the older one comes first: the sort keeps their order.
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

/** An error that nobody caught ends the app. JsErrorHandler.cpp: handleErrorWithJs. */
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

/** Has the app's thread do something that comes from outside: an event, an answer. */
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

/** Work outside the app's thread that it waits for, such as a call to a server. */
const open = new Set<Promise<unknown>>();

export function follow<T>(work: Promise<T>): Promise<T> {
  open.add(work);
  const end = () => void open.delete(work);
  work.then(end, end);
  return work;
}

/** Whoever moves something frame by frame is at work, a countdown between its seconds is not. */
const SOON = 100;
const isBusy = () =>
  open.size > 0 ||
  queue.some(({ run }) => run) ||
  [...timers.values()].some(({ due }) => due < now() + SOON);

const TURN = 5;
export const pause = (ms: number) => new Promise<void>((done) => void setTimeout(done, ms));

/** Waits until the app has nothing under way, and at most so long. */
export async function untilCalm(longest: number): Promise<void> {
  let calm = 0;
  // Turns and not time: where the machine has much to do, the app gets longer.
  for (let turn = 0; turn < longest / TURN && calm < 3; turn++) {
    await pause(TURN);
    calm = isBusy() ? 0 : calm + 1;
  }
}
