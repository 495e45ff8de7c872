import { combineReducers, type Reducer } from 'redux';
import { clearData } from '@/core/actions';
import { keepApart } from '@/core/credentials';
import type { Action } from '@/base/effects/epic';
import {
  copyFromSingleItem,
  createMigrate,
  createNestedBlackListTransform,
  createPersistConfig,
} from '@/core/migrations';
import type { PersistConfig } from '@/core/persistence';
import { userReducer } from '@/base/account/reducer';
import { bodyStatsReducer } from '@/feature/bodyStats/reducer';
import { brandingSettingsReducer } from '@/feature/branding/reducer';
import { menuReducer } from '@/feature/calendar/menuReducer';
import { calendarReducer } from '@/feature/calendar/reducer';
import { manageExerciseReducer } from '@/feature/exercises/editorReducer';
import { clientListReducer } from '@/feature/clients/listReducer';
import { userTrainersReducer } from '@/feature/clients/trainersReducer';
import { fitbitReducer } from '@/feature/connectApps/fitbitReducer';
import { clientDashboardReducer } from '@/feature/dashboard/reducer';
import { uploaderReducer } from '@/feature/files/uploaderReducer';
import { guideReducer } from '@/feature/guides/reducer';
import { loginReducer } from '@/feature/login/reducer';
import { loginSequenceReducer } from '@/feature/loginSequence/reducer';
import { messengerReducer } from '@/feature/messenger/reducer';
import { talkingHeadReducer } from '@/feature/messenger/talkingHeadReducer';
import { userProfileReducer } from '@/feature/profile/reducer';
import { clientContextReducer, sessionReducer } from '@/base/session/reducer';
import { groupSettingsReducer, userSettingsReducer } from '@/base/settings/reducer';
import { planWorkoutsReducer, trainingPlansReducer } from '@/feature/trainingPlans/reducer';
import { userGroupsReducer } from '@/feature/userGroups/reducer';
import { connectionTypeReducer, connectivityReducer } from '@/live/connectivity/reducer';
import { networkQueueReducer, runtimeReducer, syncQueueReducer } from '@/live/queues/reducers';
import { migrationsReducer } from '@/lifecycle/olderApp';
import { navbarReducer } from '@/navigation/bar/navbarReducer';
import { appStateReducer, sessionCountReducer } from '@/lifecycle/reducers';
import { nav } from '@/navigation/reducer';
import { mainScreenNavReducer } from '@/navigation/tabs/reducer';
import { workflowReducer } from '@/navigation/workflow/reducer';
import { notificationCenterReducer } from '@/notifications/center/reducer';
import { deviceReducer } from '@/notifications/deviceReducer';
import { reminderReducer } from '@/notifications/reminders/reducer';
import { credentials } from '@/platform/credentials';
import { storage } from '@/platform/storage';
import type { RootState } from './types';

type NameIn<S> = keyof S & string;

interface Slice<S> {
  reducer: Reducer<S, Action>;
  /** What of the slice is there again after a restart. "member.part" leaves out a part of a member. */
  stored: 'all' | 'nothing' | { only: NameIn<S>[] } | { without: (NameIn<S> | `${NameIn<S>}.${string}`)[] };
  /** A slice that sign-out empties only in part keeps its value here and handles `clearData` itself. */
  signOut: 'reset' | 'keep';
  /** A field of the slice's records that the phone's keychain holds. */
  credential?: string;
}

/** In the order of `RootState`. */
export const slices: { [Name in keyof RootState]: Slice<RootState[Name]> } = {
  nav: { reducer: nav, stored: 'nothing', signOut: 'keep' },
  appState: { reducer: appStateReducer, stored: 'all', signOut: 'keep' },
  sessionCount: { reducer: sessionCountReducer, stored: 'all', signOut: 'keep' },
  mainScreenNav: { reducer: mainScreenNavReducer, stored: 'all', signOut: 'reset' },
  workflowState: { reducer: workflowReducer, stored: 'all', signOut: 'reset' },
  navbar: { reducer: navbarReducer, stored: 'nothing', signOut: 'keep' },
  migrations: { reducer: migrationsReducer, stored: 'all', signOut: 'keep' },
  runtimeState: { reducer: runtimeReducer, stored: 'nothing', signOut: 'keep' },
  networkQueue: { reducer: networkQueueReducer, stored: 'all', signOut: 'keep' },
  syncQueue: { reducer: syncQueueReducer, stored: { only: ['byUser'] }, signOut: 'keep' },
  connectionType: { reducer: connectionTypeReducer, stored: 'all', signOut: 'keep' },
  connectivityState: { reducer: connectivityReducer, stored: 'all', signOut: 'keep' },
  device: { reducer: deviceReducer, stored: 'all', signOut: 'keep' },
  reminder: { reducer: reminderReducer, stored: 'all', signOut: 'reset' },
  notificationCenterReducer: {
    reducer: notificationCenterReducer,
    // A load that the end of the app cut off must not block the next one.
    stored: { without: ['refreshing', 'inProgress', 'enableExtend'] },
    signOut: 'reset',
  },
  brandingSettings: { reducer: brandingSettingsReducer, stored: 'all', signOut: 'reset' },
  guide: { reducer: guideReducer, stored: 'all', signOut: 'keep' },
  user: { reducer: userReducer, stored: 'all', signOut: 'reset' },
  login: { reducer: loginReducer, stored: 'nothing', signOut: 'reset' },
  loginSequence: { reducer: loginSequenceReducer, stored: 'all', signOut: 'reset' },
  clientDashboard: { reducer: clientDashboardReducer, stored: 'nothing', signOut: 'keep' },
  calendar: { reducer: calendarReducer, stored: { only: ['data'] }, signOut: 'reset' },
  menu: { reducer: menuReducer, stored: 'nothing', signOut: 'keep' },
  trainingPlans: {
    reducer: trainingPlansReducer,
    stored: { without: ['isLoading', 'bottomInProgress'] },
    signOut: 'reset',
  },
  planWorkouts: { reducer: planWorkoutsReducer, stored: 'all', signOut: 'reset' },
  manageExercise: { reducer: manageExerciseReducer, stored: { only: ['currentExercise'] }, signOut: 'keep' },
  messenger: {
    reducer: messengerReducer,
    // After a restart no thread is open, and nothing is under way.
    stored: {
      without: ['currThread', 'isLoading', 'isLoadingMessages', 'isAppendingMessages', 'importWorkoutInProgress'],
    },
    signOut: 'reset',
  },
  talkingHeadVisibility: { reducer: talkingHeadReducer, stored: 'nothing', signOut: 'keep' },
  userGroups: {
    reducer: userGroupsReducer,
    stored: { without: ['inProgress', 'userAdditionInProgress', 'userFetchingInProgress'] },
    signOut: 'reset',
  },
  bodyStats: { reducer: bodyStatsReducer, stored: 'nothing', signOut: 'reset' },
  fitbit: { reducer: fitbitReducer, stored: 'all', signOut: 'keep' },
  uploader: { reducer: uploaderReducer, stored: 'all', signOut: 'keep' },
  userTrainers: { reducer: userTrainersReducer, stored: { without: ['isLoading', 'isAppending'] }, signOut: 'reset' },
  clientList: {
    reducer: clientListReducer,
    // While a load is under way, no other one begins.
    stored: { without: ['isLoading', 'isRefeshing', 'isLoadingMore', 'inProgress', 'showClientTypeMenu'] },
    signOut: 'reset',
  },
  session: { reducer: sessionReducer, stored: { without: ['inProgress'] }, signOut: 'reset' },
  clientContext: { reducer: clientContextReducer, stored: 'all', signOut: 'reset' },
  userSettings: {
    reducer: userSettingsReducer,
    stored: { without: ['inProgress'] },
    signOut: 'reset',
    credential: 'FbToken',
  },
  groupSettings: { reducer: groupSettingsReducer, stored: 'all', signOut: 'reset' },
  userProfile: { reducer: userProfileReducer, stored: 'all', signOut: 'reset' },
};

export const STORAGE_PREFIX = 'persist:';
const VERSION = 1;

/** Sign-out makes a slice begin anew, unless it is to be kept. */
const withSignOut =
  <S>({ reducer, signOut }: Slice<S>): Reducer<S, Action> =>
  (state, action) =>
    reducer(signOut === 'reset' && clearData.match(action) ? undefined : state, action);

export const buildRootReducer = () =>
  combineReducers(
    Object.fromEntries(Object.entries(slices).map(([name, slice]) => [name, withSignOut(slice as Slice<unknown>)])),
  ) as unknown as Reducer<RootState, Action>;

function toPersistConfig([key, { stored, credential }]: [string, Slice<never>]): PersistConfig[] {
  if (stored === 'nothing') return [];
  const without: string[] = typeof stored === 'object' && 'without' in stored ? stored.without : [];
  const nested = without.filter((path) => path.includes('.'));
  const config = createPersistConfig({
    key,
    version: VERSION,
    whitelist: typeof stored === 'object' && 'only' in stored ? stored.only : undefined,
    blacklist: without.filter((path) => !path.includes('.')),
    transforms: nested.length > 0 ? [createNestedBlackListTransform(nested)] : undefined,
    migrate: createMigrate({ 1: copyFromSingleItem(storage, `${STORAGE_PREFIX}root`, key) }),
  });
  return [credential ? { ...config, storage: keepApart(config.storage, credentials, credential) } : config];
}

export const buildPersistConfigs = () =>
  Object.entries(slices as unknown as Record<string, Slice<never>>).flatMap(toPersistConfig);
