const two = (month: number) => String(month).padStart(2, '0');

/** A month in the platform's format: "202701". */
export const monthOf = (date: Date) => `${date.getFullYear()}${two(date.getMonth() + 1)}`;

/** The name of a month: "2027年1月" for "202701". */
export const nameOfMonth = (month: string) => `${month.slice(0, 4)}年${Number(month.slice(4))}月`;

/** The months to choose from: the last three of the former year, and all of this one. */
export function monthChoices(today: Date) {
  const year = today.getFullYear();
  return Array.from({ length: 15 }, (_, at) => {
    const month = new Date(year - 1, 9 + at);
    return { label: nameOfMonth(monthOf(month)), value: monthOf(month) };
  });
}
