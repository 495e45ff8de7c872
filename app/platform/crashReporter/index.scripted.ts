import { createCrashReporter } from './inMemory';

/** What was reported, for tests to read. */
export const reported = createCrashReporter(() => undefined);
export const crashReporter = reported.reporter;
