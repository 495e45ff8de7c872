import type { Data } from './data';
import type { Live } from './live';

/** How an operation shall misbehave. */
export interface Disturbance {
  /** Answers with this status, and with {code, message}. Codes 999 and 404 can also come with status 200. */
  status?: number;
  code?: number;
  message?: string;
  /** Milliseconds before the answer. */
  delay?: number;
  /** For so many requests; else until it is lifted. */
  times?: number;
}

export interface LoggedRequest {
  time: string;
  /** "message/reply"; "usage.ashx" for the page of version 1. */
  operation: string;
  method: string;
  userID: number | null;
  headers: Record<string, string>;
  body: unknown;
  status: number;
}

const LOG_LENGTH = 500;
const SECRET = /password|token|secret|apikey|authorization|cookie/i;

/** Secrets keep their place in the log, not their text. */
function cutSecrets(value: unknown, name = ''): unknown {
  if (Array.isArray(value)) return value.map((entry) => cutSecrets(entry, name));
  if (typeof value === 'object' && value !== null)
    return Object.fromEntries(Object.entries(value).map(([key, entry]) => [key, cutSecrets(entry, key)]));
  return SECRET.test(name) && typeof value === 'string' && value !== '' ? '…' : value;
}

/** What scenarios and the page of buttons do to a running service, and what they see of it. */
export function createSteering(data: Data, live: Live) {
  const disturbances = new Map<string, Disturbance>();
  const log: LoggedRequest[] = [];
  const mistakes = new Set<string>();

  return {
    /** Newest first. */
    log,
    /** What the app asked for and should not: operations that don't exist, and what is nothing to the user. */
    mistakes,
    disturbances,
    /** "*" stands for every operation, here and below. */
    fail: (operation: string, disturbance: Disturbance = {}) =>
      disturbances.set(operation, { status: 500, message: 'The service has a bad day', ...disturbance }),
    delay: (operation: string, delay: number, times?: number) => disturbances.set(operation, { delay, times }),
    /** Ends the disturbance of one operation, or all. */
    calm: (operation?: string) => (operation === undefined ? disturbances.clear() : disturbances.delete(operation)),
    requests: (operation: string) => log.filter((request) => request.operation === operation),

    expireTokens: (userID?: number) => data.sessions.expire(userID),
    refuseRefresh: (userID?: number) => data.sessions.refuseRefresh(userID),
    /** Every live connection ends with an error; with `refuse` no new one is taken until `acceptSockets`. */
    breakSockets({ refuse = false } = {}) {
      live.open = !refuse;
      live.breakConnections();
    },
    acceptSockets() {
      live.open = true;
    },

    record({ headers, body, ...request }: LoggedRequest) {
      log.unshift({
        ...request,
        headers: cutSecrets(headers) as typeof headers,
        body: cutSecrets(body),
      });
      log.length = Math.min(log.length, LOG_LENGTH);
    },
    /** The disturbance of a request that has just come in. */
    disturbanceOf(operation: string): Disturbance | undefined {
      const name = disturbances.has(operation) ? operation : '*';
      const found = disturbances.get(name);
      if (found?.times !== undefined && --found.times <= 0) disturbances.delete(name);
      return found;
    },
  };
}
export type Steering = ReturnType<typeof createSteering>;
