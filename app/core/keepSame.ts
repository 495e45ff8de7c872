import { isDeepEqual } from './isDeepEqual';

/**
 * Of a new list those entries that say the same as before are the old ones: what draws them, or is made from them, need
 * not be done again.
 */
export function keepSame<Entry>(
  before: readonly Entry[],
  after: readonly Entry[],
  keyOf: (entry: Entry) => unknown,
): Entry[] {
  const known = new Map(before.map((entry) => [keyOf(entry), entry]));
  return after.map((entry) => {
    const old = known.get(keyOf(entry));
    return old !== undefined && isDeepEqual(old, entry) ? old : entry;
  });
}

/** The same for rows that are made anew on each drawing: it remembers the last ones by itself. */
export function createKeeper<Item extends { key: string }>() {
  let kept: readonly Item[] = [];
  return (items: readonly Item[]) => (kept = keepSame(kept, items, ({ key }) => key));
}
