export type Body = Record<string, unknown>;

/** Ends an operation: the app gets this status with {code, message}. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly code = status,
  ) {
    super(message);
  }
}

/** Reads one member of a request. Without a fallback a missing member is refused; null counts as missing. */
interface Reader<T> {
  (body: Body, name: string): T;
  <F extends T | null>(body: Body, name: string, fallback: F | undefined): T | Extract<F, null>;
}

const reader =
  <T>(kind: string, read: (value: unknown) => T | undefined): Reader<T> =>
  (body: Body, name: string, fallback?: T | null) => {
    // Forms send an empty text for a field that nobody filled in.
    const value = body[name] === '' && kind !== 'a text' ? undefined : (body[name] ?? undefined);
    if (value === undefined && fallback !== undefined) return fallback as T;
    const found = read(value);
    if (found === undefined) throw new Refusal(400, `"${name}" must be ${kind}`);
    return found;
  };

const isRecord = (value: unknown): value is Body =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Takes numeric texts too: ids reach the service in both forms. */
function toNumber(value: unknown): number | undefined {
  const found = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof found === 'number' && Number.isFinite(found) ? found : undefined;
}
export const number = reader('a number', toNumber);
export const text = reader('a text', (value) => (typeof value === 'string' ? value : undefined));
/** Makes the reader of a text that can only be one of these. */
export const choice = <const T extends string>(...choices: T[]) =>
  reader(`one of ${choices.join(', ')}`, (value) => choices.find((candidate) => candidate === value));
/** How far an item of a day is. */
export const itemStatus = choice('scheduled', 'tracked');
/** A workout or cardio session can also be checked in, without results. */
export const workoutStatus = choice('scheduled', 'tracked', 'checkedIn');
export const flag = reader('true or false', (value) => (typeof value === 'boolean' ? value : undefined));
export const record = reader('a record', (value) => (isRecord(value) ? value : undefined));
export const records = reader('a list of records', (value) =>
  Array.isArray(value) && value.every(isRecord) ? (value as Body[]) : undefined,
);
export const numbers = reader('a list of numbers', (value) => {
  const found = Array.isArray(value) ? value.map(toNumber) : [undefined];
  return found.every((entry) => entry !== undefined) ? found : undefined;
});
export const texts = reader('a list of texts', (value) =>
  Array.isArray(value) && value.every((entry) => typeof entry === 'string') ? (value as string[]) : undefined,
);
/** The date alone, also of a date with a time. */
export const day = reader('a date (YYYY-MM-DD)', (value) => {
  if (typeof value !== 'string' || !/^\d{4}-\d\d-\d\d/.test(value)) return undefined;
  const date = value.slice(0, 10);
  const time = Date.parse(date);
  // 30 February is read as 1 March.
  return !Number.isNaN(time) && new Date(time).toISOString().startsWith(date) ? date : undefined;
});

/** For searches, which find "Zoë" by "zoe". */
export const plain = (written: string) => written.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

/** The part of a list that "start" and "count" ask for; without a count everything from the start. */
export function page<T>(list: readonly T[], body: Body, firstIndex: 0 | 1 = 0): T[] {
  const start = Math.max(0, number(body, 'start', firstIndex) - firstIndex);
  const count = number(body, 'count', list.length);
  return list.slice(start, start + count);
}
