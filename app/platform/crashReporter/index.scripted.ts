import { createCrashReporter } from './inMemory';

/** What was reported, for tests to read. */
export const reported = createCrashReporter();
export const crashReporter = reported.reporter;
