import { guard, soon } from './tasks';

/** An error inside the app. */
export type Fault = { text: string; stack: string };

export const faults: Fault[] = [];
let crashed: string | undefined;
let isReady = false;

/** Records an error, once for each text. */
export function report(text: string, { stack = '' }: { stack?: string } = new Error(text)) {
  if (!faults.some((fault) => fault.text === text)) faults.push({ text, stack });
}

/** The error that has ended the app, if there was one. */
export const crashOf = () => crashed;

/** An error outside of JavaScript, which ends the app. */
export function crash(message: string) {
  report(message);
  crashed ??= message;
}

type Exception = { message: string; isFatal: boolean; extraData?: { rawStack?: string } };

const exceptionsManager = {
  /** Gets uncaught errors, and what was written to `console.error`. */
  reportException({ message, isFatal, extraData }: Exception) {
    report(message, { stack: extraData?.rawStack });
    if (isFatal) crashed ??= message;
  },
};

/** The level of errors in the log, from console.js of @react-native/js-polyfills. */
const ERROR = 3;
const MISTAKE = /\b(Type|Reference|Range|Syntax)Error\b/;

/** Errors that the app catches only show in its log. Those that are mistakes in the code are reported. */
function nativeLoggingHook(text: string, level: number) {
  if (level < ERROR && MISTAKE.test(text)) report(text);
}

type Callable = Record<string, (...args: unknown[]) => unknown>;
const callables = new Map<string, Callable | (() => Callable)>();

/** ReactInstance.cpp: callFunctionOnModule. */
export function call(name: string, method: string, ...args: unknown[]) {
  let callable = callables.get(name);
  if (typeof callable === 'function') callable = callable();
  if (!callable) throw new Error(`${name} has not been registered as callable`);
  callables.set(name, callable);
  return callable[method]?.(...args);
}

/** Sends an event to the app's listeners. ReactContext.java: emitDeviceEvent. */
export const tell = (event: string, body?: unknown) =>
  soon(() => call('RCTDeviceEventEmitter', 'emit', event, body));

/** ReactInstance.cpp: initializeRuntime. */
export const appGlobals = {
  RN$Bridgeless: true,
  RN$isRuntimeReady: () => isReady,
  RN$hasHandledFatalException: () => Boolean(crashed),
  RN$notifyOfFatalException() {},
  RN$inExceptionHandler: () => false,
  RN$registerExceptionListener() {},
  RN$registerCallableModule: (name: string, make: () => Callable) => void callables.set(name, make),
  RN$handleException(error: Error, isFatal: boolean) {
    if (isReady) return false;
    exceptionsManager.reportException({
      message: String(error?.message ?? error),
      isFatal,
      extraData: { rawStack: error?.stack },
    });
    return true;
  },
  nativeLoggingHook,
};
export const appModules = { ExceptionsManager: exceptionsManager };

/** ReactInstance.cpp: loadScript, and ReactSurface. */
export function open(run: () => void, surface: number) {
  try {
    guard(run);
  } catch (error) {
    // At this point the app can't handle its errors yet.
    appGlobals.RN$handleException(error as Error, true);
    return;
  }
  isReady = true;
  const { RN$AppRegistry } = globalThis as unknown as { RN$AppRegistry: Callable };
  soon(() => RN$AppRegistry.runApplication?.('main', { rootTag: surface, initialProps: {} }, 1));
}
