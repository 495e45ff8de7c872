/** What was opened, and the paths that no viewer takes. */
export const viewer = { opened: [] as { path: string; displayName?: string }[], refused: new Set<string>() };

export function openFile(path: string, displayName?: string): Promise<void> {
  if (viewer.refused.has(path)) return Promise.reject(new Error('No viewer takes it'));
  viewer.opened.push({ path, displayName });
  return Promise.resolve();
}
