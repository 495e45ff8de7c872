import type { Middleware } from 'redux';
import type { Action } from './epic';

/** Tells a listener of every action once the reducers know it. One that comes late hears first what it has missed. */
export function createActionRelay() {
  const missed: Action[] = [];
  let tell = (action: Action): void => void missed.push(action);
  const middleware: Middleware = () => (next) => (action) => {
    const result = next(action);
    tell(action as Action);
    return result;
  };
  const listen = (listener: (action: Action) => void): void => {
    tell = listener;
    missed.splice(0).forEach(listener);
  };
  return { middleware, listen, missed: missed as readonly Action[] };
}
export type ActionRelay = ReturnType<typeof createActionRelay>;
