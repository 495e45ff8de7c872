import type { CrashReporter } from './types';

const MAX_LINES = 200;

/** Keeps the newest lines and errors. */
export function createCrashReporter(show: (error: unknown) => void) {
  const lines: string[] = [];
  const errors: unknown[] = [];
  const attributes: Record<string, string> = {};
  const reporter: CrashReporter = {
    log(line) {
      lines.push(line);
      if (lines.length > MAX_LINES) lines.shift();
    },
    recordError(error) {
      errors.push(error);
      if (errors.length > MAX_LINES) errors.shift();
      show(error);
    },
    setUserId(id) {
      attributes.userId = id;
    },
    setAttribute(name, value) {
      attributes[name] = value;
    },
    crash() {
      throw new Error('Crash on request');
    },
  };
  return { reporter, lines, errors, attributes };
}
