/** Tests want to see the errors themselves. */
export const installGlobalErrorHandler = (_handler: (error: unknown, isFatal?: boolean) => void): void => undefined;
