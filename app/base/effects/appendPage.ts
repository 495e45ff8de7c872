/** What has arrived since the last page has moved some of its rows into this one. */
export function appendPage<Row extends { id: unknown }>(shown: readonly Row[], page: readonly Row[]): Row[];
/** For rows whose id has another name. */
export function appendPage<Row>(shown: readonly Row[], page: readonly Row[], idOf: (row: Row) => unknown): Row[];
export function appendPage(
  shown: readonly object[],
  page: readonly object[],
  idOf = (row: object): unknown => (row as { id: unknown }).id,
): object[] {
  const known = new Set(shown.map(idOf));
  return [...shown, ...page.filter((row) => !known.has(idOf(row)))];
}
