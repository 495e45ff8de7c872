import type * as Phone from './index';

test('a fatal error is handed on as a lesser one, which does not end the app before its handler restarts it', () => {
  const handlers = [jest.fn()];
  const ErrorUtils = {
    getGlobalHandler: () => handlers.at(-1),
    setGlobalHandler: (handler: jest.Mock) => void handlers.push(handler),
  };
  Object.assign(globalThis, { ErrorUtils, __DEV__: false });
  const restart = jest.fn();
  // Not the one that stands in for it in all other tests.
  jest.requireActual<typeof Phone>('./index.ts').installGlobalErrorHandler(restart);
  const error = new Error('Odd');
  handlers.at(-1)?.(error, true);
  expect(handlers[0]).toHaveBeenCalledWith(error, false);
  expect(restart).toHaveBeenCalledWith(error, true);
});
