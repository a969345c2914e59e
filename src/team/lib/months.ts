const two = (month: number) => String(month).padStart(2, '0');

/** As the platform writes a month: "202701". */
export const monthOf = (date: Date) => `${date.getFullYear()}${two(date.getMonth() + 1)}`;

/** "202701" as people read it. */
export const nameOfMonth = (month: string) => `${month.slice(0, 4)}年${Number(month.slice(4))}月`;

/** The last quarter of the former year and all months of this one, for a wheel. */
export function monthChoices(today: Date) {
  const year = today.getFullYear();
  return Array.from({ length: 15 }, (_, at) => {
    const month = new Date(year - 1, 9 + at);
    return { label: nameOfMonth(monthOf(month)), value: monthOf(month) };
  });
}
