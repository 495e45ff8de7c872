/** What has arrived since the last page has moved some of its rows into this one. */
export function appendPage<Row extends { id: unknown }>(shown: readonly Row[], page: readonly Row[]): Row[] {
  const known = new Set(shown.map(({ id }) => id));
  return [...shown, ...page.filter(({ id }) => !known.has(id))];
}
