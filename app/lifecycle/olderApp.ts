import { createReducer } from '@reduxjs/toolkit';
import type { migrateTiToken } from '@/feature/login/actions';
import { os } from '@/platform/os';
import { preferences } from '@/platform/preferences';
import type { RootState } from '@/root/types';
import { upgradeTitanium } from './actions';

export interface MigrationsState {
  /** The sign-in of the app that this one replaced was looked for. */
  upgradeTitanium: boolean;
}

const initialState: MigrationsState = { upgradeTitanium: false };

export const migrationsReducer = createReducer(initialState, (builder) =>
  builder.addCase(upgradeTitanium, () => ({ upgradeTitanium: true })),
);

type OlderSignIn = ReturnType<typeof migrateTiToken>['payload']['authObject'];

/** Where the older app kept its values: "" is the default suite. */
const SUITE = os === 'android' ? 'titanium' : '';

/** Null without a complete sign-in. */
async function readSignIn(): Promise<OlderSignIn | null> {
  const [userid, token, group, groupname, groupurl, accounttype] = await Promise.all([
    preferences.getInt(SUITE, 'userId'),
    preferences.getString(SUITE, 'authToken'),
    preferences.getString(SUITE, 'signedIn.groupID'),
    preferences.getString(SUITE, 'groupName'),
    preferences.getString(SUITE, 'groupUrl'),
    preferences.getInt(SUITE, 'accountType'),
  ]);
  // Stored as a text in quotation marks.
  const groupID = Number.parseInt(group?.replace('"', '') ?? '', 10);
  if (userid === null || !token || Number.isNaN(groupID) || !groupname || !groupurl || accounttype === null)
    return null;
  return { code: 1, userid, token, groupID, groupname, groupurl, accounttype, message: null };
}

export const Migrations = {
  isTitaniumUpgraded: ({ migrations }: RootState) => migrations.upgradeTitanium,
  checkLegacyInstall: () => readSignIn().catch(() => null),
};
