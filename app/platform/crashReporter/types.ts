/** Keeps a short log and reports errors. Log lines name kinds and routes, never personal data. */
export interface CrashReporter {
  log(line: string): void;
  recordError(error: unknown): void;
  setUserId(id: string): void;
  setAttribute(name: string, value: string): void;
  /** Ends the process; for developers who test the reporting. */
  crash(): void;
}
