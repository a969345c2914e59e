/** The platform's numbers for the status of a shop's task. */
export const TAB_KEYS = {
  RECEIVE: 4,
  PROCESSING: 0,
  AUDITING: 2,
  PASS: 1,
  REJECT: -3,
  CANCELED: 3,
} as const;
export type TaskStatus = (typeof TAB_KEYS)[keyof typeof TAB_KEYS];
