/**
 * How far the platform's clock is ahead of the phone's lies between these two; each answer narrows the
 * range. The lower one is used, so that nothing ends too early.
 */
let ahead: { least: number; most: number } | undefined;

/**
 * The platform's time. Phones run minutes before or behind it, and deals start and orders expire
 * by the platform's clock. Until an answer has told it, the phone's own has to do.
 */
export const serverNow = (): number => Date.now() + (ahead?.least ?? 0);

/** Learns the time from the "Date" header of an answer that has just come in. */
export function hearServerTime(header: string | null, sentAt: number): void {
  const time = Date.parse(header ?? '');
  if (Number.isNaN(time)) return;
  // The header leaves out what is less than a second.
  const told = { least: time - Date.now(), most: time + 1000 - sentAt };
  // If the ranges don't overlap, somebody has changed the phone's clock.
  const agrees = ahead && told.least <= ahead.most && told.most >= ahead.least;
  ahead =
    ahead && agrees
      ? { least: Math.max(told.least, ahead.least), most: Math.min(told.most, ahead.most) }
      : told;
}
