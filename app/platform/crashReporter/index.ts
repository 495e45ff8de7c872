import { createCrashReporter } from './inMemory';

/** No reporting service is linked yet: a native one takes this place with the same five calls. */
export const crashReporter = createCrashReporter((error) => console.error(error)).reporter;
