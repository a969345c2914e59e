/** What is due within this time runs together: the forty countdowns of a list then draw once. */
export const TOGETHER_MS = 50;

/** Timers can't wait longer than some weeks, so calls that are due later are checked again after a day. */
const LONGEST_MS = 86_400_000;

const due = new Map<() => void, number>();
let timer: ReturnType<typeof setTimeout> | undefined;
let next = Number.POSITIVE_INFINITY;

function plan() {
  const earliest = Math.min(...due.values());
  if (earliest === next) return;
  clearTimeout(timer);
  next = earliest;
  if (due.size) timer = setTimeout(run, Math.min(earliest - Date.now(), LONGEST_MS));
}

function run() {
  next = Number.POSITIVE_INFINITY;
  const horizon = Date.now() + TOGETHER_MS;
  const ready = [...due].filter(([, moment]) => moment <= horizon);
  for (const [task] of ready) due.delete(task);
  for (const [task] of ready) task();
  plan();
}

/** Calls once at a moment of the phone's clock, or up to `TOGETHER_MS` earlier. All calls share one timer. */
export function callAt(moment: number, call: () => void): () => void {
  const task = () => call();
  due.set(task, moment);
  plan();
  return () => {
    due.delete(task);
    plan();
  };
}
