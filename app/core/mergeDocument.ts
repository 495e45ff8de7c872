type Tree = Record<string, unknown>;

const isTree = (value: unknown): value is Tree => typeof value === 'object' && value !== null;

/**
 * Lays a server document over the one known before: records member by member, lists place by place, so that a shorter
 * list leaves the further entries there. What stays the same keeps its identity.
 */
export function mergeDocument<T>(old: T, fresh: unknown): T {
  if (fresh === undefined) return old;
  if (!isTree(old) || !isTree(fresh) || Array.isArray(old) !== Array.isArray(fresh)) return fresh as T;
  const result: Tree = Array.isArray(old) ? ([...old] as unknown as Tree) : { ...old };
  let isChanged = false;
  for (const [name, value] of Object.entries(fresh)) {
    const merged = mergeDocument(old[name], value);
    if (merged === old[name] && name in old) continue;
    result[name] = merged;
    isChanged = true;
  }
  return isChanged ? (result as T) : old;
}
