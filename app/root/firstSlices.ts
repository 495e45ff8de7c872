import { storedAccount, userReducer } from '@/base/account/reducer';
import { brandingSettingsReducer } from '@/feature/branding/reducer';
import { calendarReducer } from '@/feature/calendar/reducer';
import { clientListReducer, storedClientList } from '@/feature/clients/listReducer';
import { fitbitReducer } from '@/feature/connectApps/fitbitReducer';
import { clientDashboardReducer, storedDashboard } from '@/feature/dashboard/reducer';
import { guideReducer } from '@/feature/guides/reducer';
import { loginReducer } from '@/feature/login/reducer';
import { messengerReducer, storedMessenger } from '@/feature/messenger/reducer';
import { talkingHeadReducer } from '@/base/talkingHead/reducer';
import { sessionReducer } from '@/base/session/reducer';
import { groupSettingsReducer, userSettingsReducer } from '@/base/settings/reducer';
import { userGroupsReducer } from '@/feature/userGroups/reducer';
import { connectivityReducer } from '@/live/connectivity/reducer';
import { migrationsReducer } from '@/lifecycle/olderApp';
import { sessionCountReducer } from '@/lifecycle/reducers';
import { nav } from '@/navigation/reducer';
import { mainScreenNavReducer } from '@/navigation/tabs/reducer';
import { workflowReducer } from '@/navigation/workflow/reducer';
import { busyReducer } from '@/base/busy/reducer';
import { failedPagesReducer } from '@/base/pagedList/reducer';
import { savingReducer } from '@/base/saving/reducer';
import { combineSlices, type Slices } from './slice';

/**
 * Only what the first screens read before the first drawing: each of these costs every start. All others stand in
 * `slices.ts`. The account comes first: what is stored of the others counts only for its owner.
 */
export const firstSlices = {
  user: { reducer: userReducer, stored: { pick: ({ user }) => storedAccount(user) }, signOut: 'reset' },
  nav: { reducer: nav, stored: 'nothing', signOut: 'keep' },
  busy: { reducer: busyReducer, stored: 'nothing', signOut: 'reset' },
  failedPages: { reducer: failedPagesReducer, stored: 'nothing', signOut: 'reset' },
  saving: { reducer: savingReducer, stored: 'nothing', signOut: 'reset' },
  sessionCount: {
    reducer: sessionCountReducer,
    stored: 'all',
    signOut: { keepBecause: 'it counts for one user, and begins anew with another' },
  },
  mainScreenNav: { reducer: mainScreenNavReducer, stored: 'all', signOut: 'reset' },
  workflowState: { reducer: workflowReducer, stored: 'all', signOut: 'reset' },
  migrations: {
    reducer: migrationsReducer,
    stored: 'all',
    signOut: { keepBecause: "the phone's former app is read once, whoever signs in" },
  },
  connectivityState: { reducer: connectivityReducer, stored: 'all', signOut: { keepBecause: "it is the phone's" } },
  brandingSettings: { reducer: brandingSettingsReducer, stored: 'all', signOut: 'reset' },
  guide: {
    reducer: guideReducer,
    stored: 'all',
    signOut: { keepBecause: 'nobody sees a guide again; it is kept by user' },
  },
  login: { reducer: loginReducer, stored: 'nothing', signOut: 'reset' },
  clientDashboard: {
    reducer: clientDashboardReducer,
    stored: { pick: ({ clientDashboard }) => storedDashboard(clientDashboard) },
    signOut: { keepBecause: 'it empties itself in part' },
  },
  calendar: { reducer: calendarReducer, stored: { only: ['data'] }, signOut: 'reset', isCopy: true },
  messenger: {
    reducer: messengerReducer,
    stored: { pick: ({ messenger }) => storedMessenger(messenger) },
    signOut: 'reset',
    isCopy: true,
  },
  talkingHeadVisibility: { reducer: talkingHeadReducer, stored: 'nothing', signOut: 'keep' },
  userGroups: {
    reducer: userGroupsReducer,
    stored: { without: ['members', 'groupAddons'] },
    signOut: 'reset',
    isCopy: true,
  },
  fitbit: { reducer: fitbitReducer, stored: 'all', signOut: 'reset' },
  clientList: {
    reducer: clientListReducer,
    stored: { pick: ({ clientList }) => storedClientList(clientList) },
    signOut: 'reset',
    isCopy: true,
  },
  session: { reducer: sessionReducer, stored: 'all', signOut: 'reset' },
  userSettings: {
    reducer: userSettingsReducer,
    stored: 'all',
    signOut: 'reset',
    credential: 'FbToken',
  },
  groupSettings: { reducer: groupSettingsReducer, stored: 'all', signOut: 'reset' },
} satisfies Slices;

export const buildFirstReducer = () => combineSlices(firstSlices);
