interface Emitter<Events> {
  emit<Name extends keyof Events>(
    name: Name,
    ...[payload]: undefined extends Events[Name] ? [payload?: Events[Name]] : [payload: Events[Name]]
  ): void;
  /** Gives the way to leave again. */
  on<Name extends keyof Events>(name: Name, listener: (payload: Events[Name]) => void): () => void;
  removeAll(name?: keyof Events): void;
}

/** An event channel outside the store. Listeners are called in the order in which they joined. */
export function createEmitter<Events extends Record<string, unknown>>(): Emitter<Events> {
  const listeners = new Map<keyof Events, Set<(payload: never) => void>>();
  return {
    emit(name, ...[payload]) {
      [...(listeners.get(name) ?? [])].forEach((listener) => listener(payload as never));
    },
    on(name, listener) {
      const ofEvent = listeners.get(name) ?? new Set();
      listeners.set(name, ofEvent.add(listener));
      return () => void ofEvent.delete(listener);
    },
    removeAll(name) {
      if (name === undefined) listeners.clear();
      else listeners.delete(name);
    },
  };
}

/** The way to listen to a channel of one event. It refuses what no type check has seen. */
export const createObserve =
  <Type extends string, Payload>(emitter: Emitter<Record<Type, Payload>>, known: Type) =>
  (type: Type, observer: (payload: Payload) => void): (() => void) => {
    if (typeof type !== 'string') throw new TypeError(`Type must be a string instead ${typeof type} found`);
    if (type !== known) throw new Error(`Unknow type ${type}. Type must be one of ${known}`);
    if (typeof observer !== 'function')
      throw new TypeError(`observer must be a function instead ${typeof observer} found`);
    return emitter.on(type, observer);
  };
