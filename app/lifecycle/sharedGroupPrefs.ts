import { serverConfig } from '@/api/serverConfig';
import { oAuthClientID, oAuthClientSecret } from '@/core/config';
import type { UserUnits } from '@/core/units';
import * as User from '@/base/account/selectors';
import { units as unitsOf } from '@/base/settings/units';
import { crashReporter } from '@/platform/crashReporter';
import { appCode } from '@/platform/edition';
import { preferences } from '@/platform/preferences';
import type { RootState } from '@/root/types';

/** What the phone's own extensions know of the app. The names of the members are theirs. */
interface SharedGroupConfig {
  image_endpoint: string;
  endpoint: string;
  accessToken: string | null;
  refreshToken: string | null;
  /** The signed-in user, also while a trainer works in a client's account. */
  userId: number | undefined;
  oAuthClientID: string;
  oAuthClientSecret: string;
  units: Partial<UserUnits>;
  age: number | null;
  theme: object;
}

const SUITE = `group.${appCode}`;
export const CONFIG = 'config_json';
/** A refresh token that an extension renewed by itself. */
const RENEWED_TOKEN = 'notification_refresh_token';
/** What stands in place of a cleared value. */
const NOTHING = 'null';

const getString = (key: string) => preferences.getString(SUITE, key);
const setString = (key: string, text: string) => preferences.setString(SUITE, key, text);

let lastWrite = Promise.resolve();

/** One at a time, or a write could undo another that began before it. One that fails is left out. */
function enqueue(write: () => Promise<void>): void {
  lastWrite = lastWrite.then(write).catch(() => crashReporter.log('The data for the extensions could not be written'));
}

const merge = (members: Partial<SharedGroupConfig>) =>
  enqueue(async () => {
    const stored = JSON.parse((await getString(CONFIG)) ?? NOTHING) as Partial<SharedGroupConfig> | null;
    await setString(CONFIG, JSON.stringify({ ...stored, ...members }));
  });

const authData = (accessToken: string | null, refreshToken: string | null, userId: number | undefined) => ({
  image_endpoint: `${serverConfig.host}/file/GetFileUrl`,
  endpoint: serverConfig.host,
  accessToken,
  refreshToken,
  userId,
  oAuthClientID,
  oAuthClientSecret,
});
const authDataOf = (state: RootState) =>
  authData(User.accessToken(state), User.refreshToken(state), User.signedInId(state));

/** The one writer of what the app shares with its own extensions. */
export const SharedGroupPrefs = {
  getString,
  setAuthData: (...tokensAndUser: Parameters<typeof authData>) => merge(authData(...tokensAndUser)),
  setAuthFromState: (state: RootState) => merge(authDataOf(state)),
  setAppData: (state: RootState) => merge({ ...authDataOf(state), units: unitsOf(state), age: User.age(state) }),
  setUnits: (units: Partial<UserUnits>) => merge({ units }),
  setAge: (age: number | null) => merge({ age }),
  setTheme: (theme: object) => merge({ theme }),
  clear: () =>
    enqueue(async () => {
      await setString(CONFIG, NOTHING);
      await setString(RENEWED_TOKEN, NOTHING);
    }),
  /** The tokens that only the extensions know. A cleared one is there as its text, and the server is sent that too. */
  async getTokens(): Promise<string[]> {
    const token = await getString(RENEWED_TOKEN);
    return token === null ? [] : [token];
  },
};
