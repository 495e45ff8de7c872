import { Refusal } from '../fields';

/** Records of one kind, in the order in which they were added. `name` is how refusals call one of them. */
export function createTable<T extends { id: number }>(name: string, newID: () => number) {
  const rows: T[] = [];
  const find = (id: number) => rows.find((row) => row.id === id);
  return {
    rows,
    find,
    /** Refused with the code that the app reads as "deleted". */
    get(id: number): T {
      const row = find(id);
      if (!row) throw new Refusal(404, `There is no ${name} ${id}`);
      return row;
    },
    /** Without an id, or with 0, it gets a new one. */
    add(row: Omit<T, 'id'> & { id?: number }): T {
      const added = { ...row, id: row.id || newID() } as T;
      rows.push(added);
      return added;
    },
    remove(id: number): void {
      const place = rows.findIndex((row) => row.id === id);
      if (place >= 0) rows.splice(place, 1);
    },
  };
}
export type Table<T extends { id: number }> = ReturnType<typeof createTable<T>>;
