import { crashReporter } from '@/platform/crashReporter';

/** How a part of an answer is read: it gives what the app works with, or throws because the part cannot be right. */
export type Form<Data> = (value: unknown) => Data;

/** Says which part of an answer is wrong, in names alone: answers hold personal data. */
export class FormError extends Error {
  override name = 'FormError';
}

type Names<T, Kind> = { [K in keyof T]-?: undefined extends T[K] ? Kind : null extends T[K] ? Kind : never }[keyof T];
/** Each member that is always there has a form. Any other may have one. */
type Members<T> = { [K in Exclude<keyof T, Names<T, keyof T>>]: Form<T[K]> } & {
  [K in keyof T]?: Form<T[K]>;
};

const kind =
  <Data>(name: 'number' | 'string' | 'boolean') =>
  (value: unknown): Data => {
    // eslint-disable-next-line valid-typeof
    if (typeof value !== name) throw new FormError(`no ${name}`);
    return value as Data;
  };

export const number = kind<number>('number');
export const flag = kind<boolean>('boolean');
/** Also for texts of which only a few are known: what the app does not know must not cost the entry. */
export const text = kind<never>('string');

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Members without a form pass as they are. */
export const record = <T extends object>(members: Members<T>): Form<T> => {
  const forms = Object.entries(members) as [string, Form<unknown>][];
  return (value) => {
    if (!isRecord(value)) throw new FormError('no record');
    let result = value;
    let current = '';
    try {
      for (const [name, form] of forms) {
        current = name;
        const read = form(value[name]);
        if (read === value[name]) continue;
        if (result === value) result = { ...value };
        result[name] = read;
      }
    } catch (error) {
      throw error instanceof FormError ? new FormError(`${current}: ${error.message}`) : error;
    }
    return result as T;
  };
};

const told = new Set<string>();
/** The operation whose answer is being read. */
let operation = '';

/** Reads an answer; what is left out of it is told with the operation's name. */
export function readAnswer<Data>(path: string, form: Form<Data>, value: unknown): Data {
  operation = path;
  try {
    return form(value);
  } finally {
    operation = '';
  }
}

/** Each fault counts once a run: a list that is loaded again and again would fill the report. */
export function tellOnce(message: string): void {
  if (told.has(message)) return;
  told.add(message);
  crashReporter.recordError(new FormError(message));
}

/** An entry that cannot be right is left out, and the others stand. Of what there is none, the list itself may be missing. */
export const listOf =
  <Entry>(entry: Form<Entry>): Form<Entry[]> =>
  (value) => {
    if (value === undefined || value === null) return [];
    if (!Array.isArray(value)) throw new FormError('no list');
    const entries: Entry[] = [];
    for (const one of value) {
      try {
        entries.push(entry(one));
      } catch (error) {
        if (!(error instanceof FormError)) throw error;
        tellOnce(`${operation}, an entry is left out: ${error.message}`);
      }
    }
    // Most lists are right, and whoever compares finds the same one.
    return entries.length === value.length && entries.every((one, i) => one === value[i]) ? value : entries;
  };

/** What is missing, null or wrong reads as this. */
export const or =
  <Data>(form: Form<Data>, instead: NoInfer<Data>): Form<Data> =>
  (value) => {
    try {
      return form(value);
    } catch (error) {
      if (error instanceof FormError) return instead;
      throw error;
    }
  };

/** For what need not be there. What its form refuses, mostly null as well, counts as missing. */
export const optional =
  <Data>(form: Form<Data>): Form<Data | undefined> =>
  (value) =>
    value === undefined ? value : or<Data | undefined>(form, undefined)(value);

/** Null stays null. */
export const orNull =
  <Data>(form: Form<Data>): Form<Data | null> =>
  (value) =>
    value === null ? null : form(value);

/** Where there is nothing to tell, the service may answer nothing at all: it is read as a record without members. */
export const orEmpty =
  <Data>(form: Form<Data>): Form<Data> =>
  (value) =>
    form(value || {});

/** A record of which nothing need be there. */
export const anyRecord = record<object>({}) as Form<never>;
export const withId = record<{ id: number }>({ id: number });
