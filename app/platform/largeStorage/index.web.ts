import type { LateItemStore } from '@/core/persistence';

const ITEMS = 'items';

const answerOf = <Result>(request: IDBRequest<Result>) =>
  new Promise<Result>((resolve, reject) => {
    request.addEventListener('success', () => resolve(request.result));
    request.addEventListener('error', () => reject(request.error ?? new Error('The browser stores nothing')));
  });

/** A full storage may refuse only here what it took before. */
const endOf = (transaction: IDBTransaction) =>
  new Promise<void>((resolve, reject) => {
    transaction.addEventListener('complete', () => resolve());
    transaction.addEventListener('abort', () => reject(transaction.error ?? new Error('The browser stores nothing')));
  });

let database: IDBDatabase | undefined;
const opening = indexedDB.open('state');
opening.addEventListener('upgradeneeded', () => opening.result.createObjectStore(ITEMS));
const opened = answerOf(opening).then((result) => (database = result));
// Whoever reads or writes hears of the failure.
opened.catch(() => undefined);

/** Nothing is awaited before the work is handed over: a page that closes still writes what it has. */
async function ask<Result>(mode: IDBTransactionMode, work: (items: IDBObjectStore) => IDBRequest<Result>) {
  const transaction = (database ?? (await opened)).transaction(ITEMS, mode);
  const answers = Promise.all([answerOf(work(transaction.objectStore(ITEMS))), endOf(transaction)]);
  transaction.commit();
  return (await answers)[0];
}

/**
 * For what the first screens do not need. The simple storage of browsers holds 5 MB, and its first access waits until
 * all of it is read. To keep both for another page: Playwright's `storageState({ indexedDB: true })`.
 */
export const largeStorage: LateItemStore = {
  get: async (key) => ((await ask('readonly', (items) => items.get(key))) as string | undefined) ?? null,
  async set(key, value) {
    await ask('readwrite', (items) => items.put(value, key));
  },
  remove: (key) => ask('readwrite', (items) => items.delete(key)),
};
