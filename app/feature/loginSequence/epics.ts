import { defer, EMPTY, filter, forkJoin, map, merge, mergeMap, of, takeUntil, throwError, type Observable } from 'rxjs';
import { ask } from '@/base/effects/ask';
import { inTurn } from '@/base/effects/inTurn';
import { orFail } from '@/base/effects/orFail';
import { isAnswered } from '@/base/effects/request';
import { noOp } from '@/core/actions';
import { IMPERIAL_UNITS } from '@/core/units';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { findMainScreen } from '@/lifecycle/firstScreen';
import { clearHistoryRoute as dropRoutesBelow, navigateTo, resetTo } from '@/navigation/actions';
import { steer } from '@/navigation/steer';
import { watchTop } from '@/navigation/watchTop';
import { devicePing } from '@/notifications/actions';
import type { AppEpic, ServiceRegistry } from '@/root/types';
import { showInfo } from '@/base/alerts/actions';
import { dialogs } from '@/ui/texts/dialogs';
import { logoutUser, saveClientsList } from '@/base/account/actions';
import { changeAtService } from '@/base/effects/change';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { updateBranding } from '@/feature/branding/actions';
import { getTrainers } from '@/feature/trainers/actions';
import { initClientFilter } from '@/feature/clients/actions';
import { sortContactByName } from '@/feature/clients/model';
import { addFile } from '@/feature/files/actions';
import { getLocation } from '@/feature/location/actions';
import { refreshMessengerThreads, savePmThread } from '@/feature/messenger/actions';
import {
  getClientSummary,
  getUserLocations,
  getUserProfiles,
  updateUserProfile,
  userProfileAction,
} from '@/feature/profile/actions';
import { groupSettingsDocument, setUserSettings, userSettingsDocument } from '@/base/settings/actions';
import { userGroupGetList } from '@/feature/userGroups/actions';
import * as Group from '@/base/settings/selectors';
import * as User from '@/base/account/selectors';
import { moreMenu } from '@/ui/texts/moreMenu';
import { setupScreen } from '@/ui/texts/signIn';
import {
  clearHistoryRoute,
  emailNotificationEvent,
  loginSequenceCompleted,
  openLoginSequence,
  picturePickedEvent,
  settingsSetupComplete,
  setupFailed,
  startFirstTimeExpirience,
  updatePermissions,
} from './actions';

/** The screen that comes next takes the place of all before it, so that nobody gets back to them. */
const asOnlyScreen = {
  transition: { type: 'slideHorizontalOneWay' },
  clearRoutesAfterNavigation: true,
  replaceToAfter: true,
} as const;

const open: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(openLoginSequence),
    map(() => (User.isSignedIn(store.getState()) ? navigateTo('LoginSequence', asOnlyScreen) : setupFailed())),
  );

/** For what the set-up can do without: an unusable answer must not end it. */
const unlessUnusable = <Value, Instead>(request$: Observable<Value>, instead: Instead): Observable<Value | Instead> =>
  request$.pipe(orFail((error) => (isAnswered(error) ? of(instead) : throwError(() => error))));

/** An owner has thousands of clients: the other profiles are loaded when their rows are seen. */
const FIRST_PROFILES = 100;

/** The account's first data. Only with all of them does the app start to work. */
const download: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(startFirstTimeExpirience),
    mergeMap(() => {
      const { userService, groupService, messengerService, LoginSequence } = services;
      const state = store.getState();
      if (!User.isSignedIn(state)) return of(setupFailed());
      const self = User.signedInId(state);
      const isTrainer = User.isTrainer(state);

      return userService.getProfile$(self).pipe(
        mergeMap(({ data }) => {
          const [profile] = data.usrProfile;
          if (!profile) throw new Error('The server knows no profile of the signed-in user');
          const { trainerID } = profile;
          return forkJoin({
            profile: of(profile),
            settings: defer(() => userService.getUserSettings(self)),
            business: unlessUnusable(
              defer(() => groupService.getSettings(state.user.groupID)),
              {},
            ),
            isPermitted: defer(() => LoginSequence.checkPermissions()),
            trainer: trainerID ? unlessUnusable(userService.getProfile$(trainerID), null) : of(null),
            pm: trainerID
              ? unlessUnusable(messengerService.getThread([trainerID], self, null, 'userList'), null)
              : of(null),
            clientList: isTrainer
              ? unlessUnusable(userService.getClientsList$({ view: 'allActive' }), { users: [] })
              : of({ users: [] }),
          });
        }),
        mergeMap(({ profile, settings, business, isPermitted, trainer, pm, clientList }): Action[] => {
          const clients = sortContactByName(clientList.users);
          const trainerProfile = trainer?.data.usrProfile[0];
          return [
            userSettingsDocument(self, settings.stats),
            groupSettingsDocument(self, business),
            userProfileAction(self, profile),
            // It came before the units were known, with the height in centimetres.
            ...(settings.stats.unitBodystat === IMPERIAL_UNITS.unitBodystats ? [updateUserProfile()] : []),
            updateBranding(),
            updatePermissions(isPermitted),
            saveClientsList(clients),
            isTrainer ? getUserLocations() : getLocation(),
            isTrainer ? noOp() : getClientSummary(self),
            // The own one again: its height came before its unit was known.
            getUserProfiles([self, ...clients.slice(0, FIRST_PROFILES).map(({ id }) => id)]),
            settingsSetupComplete(),
            pm?.thread ? savePmThread(pm.thread) : noOp(),
            trainerProfile && profile.trainerID ? userProfileAction(profile.trainerID, trainerProfile) : noOp(),
            initClientFilter(),
            isTrainer ? getTrainers() : noOp(),
            devicePing(),
            refreshMessengerThreads(),
            userGroupGetList(),
          ];
        }),
        orFail(() =>
          ask('', setupScreen.alertText, [
            { text: moreMenu.signOut, actions: [setupFailed()] },
            { text: setupScreen.retryButton, actions: [startFirstTimeExpirience()] },
          ]),
        ),
        // New terms have taken the place of the set-up, which starts anew behind them.
        takeUntil(action$.pipe(filter(resetTo.match))),
      );
    }),
  );

const turnEmailsOff = ({ userService }: ServiceRegistry, self: number) =>
  changeAtService(
    () => userService.setEmailNotificationSettings(self),
    () => [],
  );

/** The end reads the settings anew: before e-mails that are being turned off are off, these would turn them on again. */
const complete: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(emailNotificationEvent, loginSequenceCompleted),
    map((action) => ({ action, isStillThere: watchTop(store) })),
    inTurn(store, ({ action, isStillThere }) => {
      const self = User.signedInId(store.getState());
      if (emailNotificationEvent.match(action)) return turnEmailsOff(services, self);
      // Whoever asked twice has the main screen by now.
      if (!isStillThere()) return EMPTY;
      const { userService } = services;
      const done$ = forkJoin([
        userService.getUserSettings$(self),
        userService.setUserSettings$(self, { hasMobileSetup: true }),
      ]).pipe(
        mergeMap(([{ data }]) => {
          const state = store.getState();
          return [
            setUserSettings(self, { isFirstSignin: true, email: data.stats.email }),
            userSettingsDocument(self, { hasMobileSetup: true }),
            navigateTo(findMainScreen(state)[0], {
              ...asOnlyScreen,
              title: Group.groupName(state),
            }),
          ];
        }),
        // The user stays on the screen and can press again.
        orFail(() => of(showInfo('', dialogs.errorSave))),
      );
      return of(action).pipe(checkConnectionBefore(() => steer(store, done$)));
    }),
  );

const passOn: AppEpic = (action$) =>
  merge(
    action$.pipe(
      ofAction(setupFailed),
      map(() => logoutUser()),
    ),
    action$.pipe(
      ofAction(clearHistoryRoute),
      map(() => dropRoutesBelow()),
    ),
    action$.pipe(
      ofAction(picturePickedEvent),
      map(({ payload }) => addFile({ type: 'profileIcon', fileInfo: payload.fileInfo })),
    ),
  );

export const loginSequenceEpic = combineEpics(open, download, complete, passOn);
