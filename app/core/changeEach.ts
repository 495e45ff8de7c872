/** The record with each of its values changed. */
export const changeEach = <Value, Result>(
  record: Record<number, Value>,
  change: (value: Value) => Result,
): Record<number, Result> => Object.fromEntries(Object.entries(record).map(([key, value]) => [key, change(value)]));
