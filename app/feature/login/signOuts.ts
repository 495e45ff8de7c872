import { defer, EMPTY, mergeMap, type Observable } from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { RequestError } from '@/api/httpClient';
import { crashReporter } from '@/platform/crashReporter';
import { credentials } from '@/platform/credentials';
import type { ServiceRegistry } from '@/root/types';

/** What the service must know to end a sign-in: until then its tokens stay good, and messages go on to the phone. */
export interface SignOut {
  userID: number;
  refreshTokens: string[];
  /** Empty once the phone is registered for somebody else. */
  pushToken: string;
}

const KEY = 'signOuts';
/** What the keychain did not take: it lasts as long as this run. */
let unsaved: SignOut[] | null = null;

function read(): SignOut[] {
  if (unsaved) return unsaved;
  try {
    return JSON.parse(credentials.get(KEY) ?? '[]') as SignOut[];
  } catch {
    return [];
  }
}
/** A keychain that fails must not keep anybody signed in. */
function write(signOuts: SignOut[]): void {
  unsaved = null;
  try {
    if (signOuts.length > 0) credentials.set(KEY, JSON.stringify(signOuts));
    else credentials.remove(KEY);
  } catch (error) {
    unsaved = signOuts;
    crashReporter.recordError(error);
  }
}
const isSame = (one: SignOut) => (other: SignOut) =>
  other.userID === one.userID && other.refreshTokens.join() === one.refreshTokens.join();

/** Kept until the service has answered, whenever that is. */
export const keepSignOut = (signOut: SignOut): void =>
  write([...read().filter((one) => !isSame(signOut)(one)), signOut]);

/** The phone belongs to the next user: what is sent late must not take that back. */
export const releasePushToken = (pushToken: string): void => {
  const signOuts = read();
  if (signOuts.some((one) => one.pushToken === pushToken))
    write(signOuts.map((one) => (one.pushToken === pushToken ? { ...one, pushToken: '' } : one)));
};

/** Tells the service of every sign-out of which it does not know yet. */
export const sendSignOuts = ({ userService }: Pick<ServiceRegistry, 'userService'>): Observable<never> =>
  defer(read).pipe(
    mergeMap((signOut) => {
      const forget = () => {
        write(read().filter((one) => !isSame(signOut)(one)));
        return EMPTY;
      };
      return userService.logout$(signOut).pipe(
        mergeMap(forget),
        orFail((error) => {
          // Refused: these tokens are no longer good.
          const status = error instanceof RequestError ? (error.response?.status ?? 0) : 0;
          return status >= 400 && status < 500 ? forget() : EMPTY;
        }),
      );
    }),
  );
