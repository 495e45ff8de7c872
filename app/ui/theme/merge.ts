type Tree = Record<string, unknown>;

const isTree = (value: unknown): value is Tree => typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * Lays partial records over each other and changes none of them; later ones win key by key. An absent key keeps what was
 * there, a null replaces it.
 */
export function mergeDeep<T>(base: T, ...layers: (object | null | undefined)[]): T {
  const result: Tree = {};
  for (const layer of [base, ...layers]) {
    if (!isTree(layer)) continue;
    for (const [key, value] of Object.entries(layer)) {
      if (value === undefined) continue;
      result[key] = isTree(value) && isTree(result[key]) ? mergeDeep(result[key], value) : value;
    }
  }
  return result as T;
}
