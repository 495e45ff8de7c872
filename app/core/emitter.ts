/** An event channel outside the store. Listeners are called in the order in which they joined. */
export function createEmitter<Events extends Record<string, unknown>>() {
  const listeners = new Map<keyof Events, Set<(payload: never) => void>>();
  return {
    emit<Name extends keyof Events>(
      name: Name,
      ...[payload]: undefined extends Events[Name] ? [payload?: Events[Name]] : [payload: Events[Name]]
    ): void {
      [...(listeners.get(name) ?? [])].forEach((listener) => listener(payload as never));
    },
    /** Gives the way to leave again. */
    on<Name extends keyof Events>(name: Name, listener: (payload: Events[Name]) => void): () => void {
      const ofEvent = listeners.get(name) ?? new Set();
      listeners.set(name, ofEvent.add(listener));
      return () => void ofEvent.delete(listener);
    },
    removeAll(name?: keyof Events): void {
      if (name === undefined) listeners.clear();
      else listeners.delete(name);
    },
  };
}
