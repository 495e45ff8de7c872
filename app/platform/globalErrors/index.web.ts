type Handler = (error: unknown, isFatal?: boolean) => void;

/** An error in the app's logic ends a phone app; a promise that nobody waits for does not. */
export function installGlobalErrorHandler(handler: Handler): void {
  addEventListener('error', (event) => {
    // Without an error it is one of the browser's own remarks, such as on observers that had too much to tell.
    if (event.error) handler(event.error, true);
  });
  addEventListener('unhandledrejection', (event) => handler(event.reason, false));
}
