const two = (value: number) => String(value).padStart(2, '0');

/** A moment as the platform writes it, in the time of its own place: "2026-01-31 08:05:00". */
export function timeText(at: number | Date): string {
  const date = new Date(at);
  const day = [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(two).join('-');
  return `${day} ${[date.getHours(), date.getMinutes(), date.getSeconds()].map(two).join(':')}`;
}

/** The same time of day, some days later. Days on which clocks change don't have 24 hours. */
export function addDays(at: number, days: number): number {
  const date = new Date(at);
  return date.setDate(date.getDate() + days);
}
