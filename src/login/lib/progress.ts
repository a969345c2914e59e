import { useSyncExternalStore } from 'react';
import { NavigationService } from '@/kernel/navigation';
import { untellFailure } from '@/kernel/notify';

/** A login under way, from the press on its button to the home. */
export type LoginRun = {
  /** The user has gone back from the screen on which he began: it ends without a word. */
  isLeft: () => boolean;
  /** False once another login has taken its place, and with it the session. */
  isNewest: () => boolean;
};

/** It stands here because a change of the operator position takes every screen down for a while. */
let current: LoginRun | undefined;
const listeners = new Set<() => void>();

function show(run: LoginRun | undefined) {
  current = run;
  for (const listener of [...listeners]) listener();
}

const routeKeys = () => NavigationService.getRootState()?.routes.map(({ key }) => key) ?? [];

/**
 * Runs the steps of a login, while the login screens show that it runs. Rejects as the steps do,
 * unless nobody is there any more who wants to know.
 */
export async function runLogin<T>(steps: (run: LoginRun) => Promise<T>): Promise<T | undefined> {
  const screen = routeKeys().at(-1);
  const run: LoginRun = {
    isLeft: () => screen !== undefined && !routeKeys().includes(screen),
    isNewest: () => current === run,
  };
  show(run);
  try {
    return await steps(run);
  } catch (error) {
    if (!run.isLeft()) throw error;
    untellFailure(error);
  } finally {
    if (current === run) show(undefined);
  }
}

export const isLoggingIn = () => current !== undefined && !current.isLeft();

/** A login that was left may still be on its way: it ends by itself, and with it its session. */
export const isLoginRunning = () => current !== undefined;

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

export const useIsLoggingIn = () => useSyncExternalStore(subscribe, isLoggingIn, isLoggingIn);
