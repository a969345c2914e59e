import { useEffect, useState, useSyncExternalStore } from 'react';
import { useOnShow } from './page';
import { quietly } from './request';

/** One record of the server as a screen sees it. Its operations stay the same functions. */
export interface Loaded<Value> {
  /**
   * What the newest answer brought; nothing, where the server has none. It stays while it is loaded
   * again, and when that fails.
   */
  value?: Value;
  loading: boolean;
  /** Why there is nothing to show. */
  failure?: unknown;
  /** Loads again; resolves when that has ended, and never fails. */
  reload: () => Promise<void>;
  /** Loads again where the value may be wrong by now: if that fails, the failure replaces it. */
  recheck: () => Promise<void>;
  /** Changes what is held, for instance to the answer of an action. */
  setValue: (change: (value: Value) => Value) => void;
}

type Load<Answer> = () => Promise<Answer> | Answer;

interface RecordOptions {
  /** True loads again whenever the screen is shown again. */
  reloadOnShow?: boolean;
  /** True shows what there was for the last inputs until the new answer is there. */
  keepValue?: boolean;
  /** False tells a failure by a toast instead of in place of the record. */
  showsFailure?: boolean;
}

/**
 * Loads a record, and another one when an input changes; answers that were overtaken are dropped.
 * `load` may ask for several things side by side, and returns nothing where there is nothing to
 * ask for.
 */
export function useRecord<Answer>(
  load: Load<Answer>,
  inputs: readonly unknown[],
  { reloadOnShow = false, keepValue = false, showsFailure = true }: RecordOptions = {},
): Loaded<NonNullable<Answer>> {
  const [loader] = useState(() => createLoader<Answer>(showsFailure));
  const state = useSyncExternalStore(loader.subscribe, loader.getState);

  useEffect(() => loader.setLoad(load));

  useEffect(() => {
    loader.restart(keepValue);
    return loader.stop;
  }, [loader, ...inputs]);

  useOnShow(reloadOnShow ? loader.show : nothing);

  return { ...state, reload: loader.reload, recheck: loader.recheck, setValue: loader.setValue };
}

const nothing = () => {};

type State<Value> = Pick<Loaded<Value>, 'value' | 'loading' | 'failure'>;

function createLoader<Answer>(showsFailure: boolean) {
  type Value = NonNullable<Answer>;
  let state: State<Value> = { loading: true };
  let load: Load<Answer>;
  let run = 0;
  let runAtHide = 0;
  /** The value belongs to earlier inputs. */
  let isOutdated = false;
  let showState = () => {};

  const update = (next: State<Value>) => {
    state = next;
    showState();
  };

  const reload = async () => {
    const ownRun = ++run;
    const { value } = state;
    const stays = value !== undefined && !isOutdated;
    update({ value, loading: true });
    let next: State<Value>;
    try {
      // The page shows a failure in place of the record; where a record stays, a toast tells it.
      const answer = await (stays || !showsFailure ? load() : quietly(load));
      next = { value: answer ?? undefined, loading: false };
    } catch (failure) {
      next = stays ? { value: state.value, loading: false } : { failure, loading: false };
    }
    if (ownRun !== run) return;
    isOutdated = false;
    update(next);
  };

  const recheck = () => {
    isOutdated = true;
    return reload();
  };

  return {
    getState: () => state,
    subscribe(listener: () => void) {
      showState = listener;
      return () => {
        showState = () => {};
      };
    },
    setLoad(newest: Load<Answer>) {
      load = newest;
    },
    restart(keepValue: boolean) {
      if (!keepValue) update({ loading: true });
      recheck();
    },
    stop() {
      run++;
    },
    show() {
      // An answer that was on its way when the user left may be older than what he has changed since.
      if (!state.loading || run === runAtHide) reload();
      return () => {
        runAtHide = run;
      };
    },
    reload,
    recheck,
    setValue(change: (value: Value) => Value) {
      if (state.value === undefined) return;
      update({ ...state, value: change(state.value) });
      // The answer on its way may be older than the change.
      if (state.loading) reload();
    },
  };
}
