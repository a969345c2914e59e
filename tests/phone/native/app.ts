import { guard, soon } from './tasks';

/** What goes wrong inside the app. */
export type Fault = { text: string; stack: string };

export const faults: Fault[] = [];
let crashed: string | undefined;
let isReady = false;

/** What runs beside the bundle says so once when it is asked for something that it doesn't have. */
export function report(text: string, { stack = '' }: { stack?: string } = new Error(text)) {
  if (!faults.some((fault) => fault.text === text)) faults.push({ text, stack });
}

/** Why it has ended, if an error did that which nobody caught. */
export const crashOf = () => crashed;

/** What throws outside of JavaScript takes the app with it. */
export function crash(message: string) {
  report(message);
  crashed ??= message;
}

type Exception = { message: string; isFatal: boolean; extraData?: { rawStack?: string } };

const exceptionsManager = {
  /** What nobody caught, and what went to `console.error`. */
  reportException({ message, isFatal, extraData }: Exception) {
    report(message, { stack: extraData?.rawStack });
    if (isFatal) crashed ??= message;
  },
};

/** Of console.js in @react-native/js-polyfills; those of this level are exceptions, too. */
const ERROR = 3;
const MISTAKE = /\b(Type|Reference|Range|Syntax)Error\b/;

/** Mistakes that the app catches stand in its log alone. */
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

/** Tells the app's listeners. ReactContext.java: emitDeviceEvent. */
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
    // Too early for the app to hear of it by itself.
    appGlobals.RN$handleException(error as Error, true);
    return;
  }
  isReady = true;
  const { RN$AppRegistry } = globalThis as unknown as { RN$AppRegistry: Callable };
  soon(() => RN$AppRegistry.runApplication?.('main', { rootTag: surface, initialProps: {} }, 1));
}
