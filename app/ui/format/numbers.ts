/** @public The list 0, 1, … of a number picker. */
export const fillArray = (length: number) => Array.from({ length }, (_, i) => i);

/** At most two decimals; halves go up. Works on the written number, where 1.005 is what it says. */
export function toShortText(value: number): string {
  const shifted = Number(`${value}e2`);
  // Numbers written with an exponent of their own are too large or too small for decimals to matter.
  return String(Number.isNaN(shifted) ? Math.round(value * 100) / 100 : Math.round(shifted) / 100);
}

/** The same with its thousands parted: "1,689.5". By hand: the first `toLocaleString` holds a start up for long. */
export const toFigure = (value: number): string => toShortText(value).replace(/\d(?=(\d{3})+(\.|$))/g, '$&,');

/** The same record with texts for its numbers. What is no number becomes the fallback. */
export const valuesToString = <Key extends string>(
  record: Record<Key, number | string | null | undefined>,
  fallback = '',
): Record<Key, string> =>
  Object.fromEntries(
    Object.entries<number | string | null | undefined>(record).map(([key, value]) => {
      const number = value === null || value === undefined || value === '' ? NaN : Number(value);
      return [key, Number.isNaN(number) ? fallback : toShortText(number)];
    }),
  ) as Record<Key, string>;
