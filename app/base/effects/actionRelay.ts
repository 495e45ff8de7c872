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
  /** Gives way after each missed action. What one causes at once is still heard before the next. */
  function* listen(listener: (action: Action) => void) {
    const remember = tell;
    for (let action = missed.shift(); action; action = missed.shift()) {
      tell = listener;
      listener(action);
      tell = remember;
      yield;
    }
    tell = listener;
  }
  return { middleware, listen, missed: missed as readonly Action[] };
}
export type ActionRelay = ReturnType<typeof createActionRelay>;
