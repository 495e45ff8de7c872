type Handler = (error: unknown, isFatal?: boolean) => void;

declare const ErrorUtils: { getGlobalHandler(): Handler | undefined; setGlobalHandler(handler: Handler): void };

/** Hears of every error that nothing else caught, after the handler that stood there before. */
export function installGlobalErrorHandler(handler: Handler): void {
  const before = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    before?.(error, isFatal);
    handler(error, isFatal);
  });
}
