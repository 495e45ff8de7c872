export function restart(): Promise<void> {
  location.reload();
  return Promise.resolve();
}
