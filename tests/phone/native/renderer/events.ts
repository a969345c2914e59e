import { now, soon } from '../tasks';
import type { View } from './view';

type Handler = (handle: unknown, type: string, payload: object) => void;

let handler: Handler | undefined;
let priority = 0;

/** Touches and keys are discrete events, scrolling is continuous. ReactEventPriority.h. */
export const PRIORITIES = { default: 0, discrete: 1, continuous: 2, idle: 3 } as const;

export const registerEventHandler = (registered: Handler) => {
  handler = registered;
};
export const currentPriority = () => priority;

type Listener = (view: View, type: string, payload: object) => void;
/** Functions that get each event before the app does. */
export const listeners: Listener[] = [];

/** Sends an event of a view to React. UIManagerBinding.cpp: dispatchEventToJS. */
export function emit(
  view: View,
  type: string,
  payload: object = {},
  urgency: keyof typeof PRIORITIES = 'default',
) {
  for (const hear of listeners) hear(view, type, payload);
  soon(() => {
    if (!view.node) return;
    priority = PRIORITIES[urgency];
    try {
      handler?.(view.handle, type, { ...payload, target: view.tag, timeStamp: now() });
    } finally {
      priority = PRIORITIES.default;
    }
  });
}
