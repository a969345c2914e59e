import { useSyncExternalStore } from 'react';
import { NavigationService } from '@/kernel/navigation';
import { untellFailure } from '@/kernel/notify';

/** A login in progress, from the tap on its button until the home opens. */
export type LoginRun = {
  /** The user has left the page on which it began, so it ends without a message. */
  isLeft: () => boolean;
  /** False once another login has begun, which has taken over the session. */
  isNewest: () => boolean;
};

/** Kept outside the pages, which all close for a moment when the operator changes. */
let current: LoginRun | undefined;
const listeners = new Set<() => void>();

function show(run: LoginRun | undefined) {
  current = run;
  for (const listener of [...listeners]) listener();
}

const routeKeys = () => NavigationService.getRootState()?.routes.map(({ key }) => key) ?? [];

/**
 * Runs the steps of a login, while the login pages show that it is in progress. Rejects as the steps do,
 * unless the user has left.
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

/** Also true for a login that the user has left: it ends by itself, and ends its session. */
export const isLoginRunning = () => current !== undefined;

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

export const useIsLoggingIn = () => useSyncExternalStore(subscribe, isLoggingIn, isLoggingIn);
