type Handler = (error: unknown, isFatal?: boolean) => void;

declare const ErrorUtils: { getGlobalHandler(): Handler | undefined; setGlobalHandler(handler: Handler): void };

/**
 * Hears of every error that nothing else caught, after the handler that stood there before. That one ends the app at a
 * fatal error, but in development: so that the app can be restarted, it is told of a lesser one.
 */
export function installGlobalErrorHandler(handler: Handler): void {
  const before = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    before?.(error, isFatal && __DEV__);
    handler(error, isFatal);
  });
}
