/** When a deal begins and ends. */
export type ActivityTimes = {
  /** 0 not begun, 1 running, 2 over, 3 no longer valid: only while it runs can anything be had. */
  flowingStatus?: number;
  startAt?: number;
  expireAt?: number;
  /** The platform's clock, when it answered. */
  currentTime?: number;
};
