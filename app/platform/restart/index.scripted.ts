export const restarts = { count: 0 };

export function restart(): Promise<void> {
  restarts.count += 1;
  return Promise.resolve();
}
