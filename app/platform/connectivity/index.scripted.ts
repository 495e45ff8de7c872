import type { Connection, Connectivity } from './types';

let connection: Connection = { type: 'wifi' };
const listeners = new Set<() => void>();
const isOnline = () => connection.type !== 'none';

function onChange(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const connectivity: Connectivity = {
  isOnline: () => Promise.resolve(isOnline()),
  onOnlineChange: (listener) => onChange(() => listener(isOnline())),
  onConnectionChange: (listener) => onChange(() => listener(connection)),
};

/** Lets a test change the network; "none" is offline. */
export function setConnection(changed: Connection): void {
  connection = changed;
  listeners.forEach((listener) => listener());
}
