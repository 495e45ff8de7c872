import { isDeepEqual } from './isDeepEqual';

/**
 * Remembers a list, and gives its old items in place of equal new ones. Rows made from other data on each drawing stay
 * the same objects then, and are not drawn anew.
 */
export function createKeeper<Item extends { key: string }>() {
  let kept = new Map<string, Item>();
  return (items: readonly Item[]): Item[] => {
    const next = items.map((item) => {
      const old = kept.get(item.key);
      return old && isDeepEqual(old, item) ? old : item;
    });
    kept = new Map(next.map((item) => [item.key, item]));
    return next;
  };
}
