import { exhaustMap, forkJoin, map, merge, mergeMap } from 'rxjs';
import * as User from '@/base/account/selectors';
import { changeAtService, toRefuse } from '@/base/effects/change';
import { saveAtService } from '@/base/saving/saveAtService';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { backTo, navigateTo, setParams } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic, RootState } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { reloadClientList } from '@/feature/clients/actions';
import { getUserProfiles } from '@/feature/profile/actions';
import * as admin from '../actions';
import { openLocationPicker, openLocationPickerOnly } from '../assignmentActions';
import { reload } from './administration';

const openPickers: AppEpic = (action$, store) =>
  merge(
    action$.pipe(
      ofAction(admin.openAssignTo),
      map(({ payload }) => openLocationPicker(payload.userID, 'assignClient')),
    ),
    action$.pipe(
      ofAction(admin.openAssignNewClientTo),
      mergeMap(({ payload: { userID } }) => {
        const state = store.getState();
        if (User.hasPrivilegeManager(state)) return [openLocationPicker(userID, 'addNewClient')];
        const hasChoice = User.getUserLocations(state).length > 1;
        return hasChoice ? [openLocationPickerOnly(userID, 'addNewClientToLocation')] : [];
      }),
    ),
  );

const assign: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(admin.userUserTrainer),
    mergeMap(({ payload: { userID, locationID, trainerID } }) => {
      const isOnTop = watchTop(store);
      return changeAtService(
        () => userService.switchTrainer$(userID, locationID, trainerID),
        () => {
          InfoBlock.showSavedBlock();
          return [...reload(userID), ...(isOnTop() ? [backTo('Profile')] : [])];
        },
      );
    }),
  );

const activate: AppEpic = (action$, _store, { userService }) =>
  merge(
    action$.pipe(
      ofAction(admin.openClientActivation),
      map(({ payload: { userID } }) => navigateTo('ClientActivation', { userID })),
    ),
    action$.pipe(
      ofAction(admin.activateUser),
      mergeMap((action) => {
        const { userID, enableMessage, enableSignin, locationID, trainerID } = action.payload;
        return saveAtService(
          action,
          () =>
            forkJoin([
              userService.setStatus$(userID, { accountStatus: 'active', enableMessage, enableSignin }),
              userService.switchTrainer$(userID, locationID, trainerID),
            ]),
          () => {
            InfoBlock.showSavedBlock();
            return reload(userID);
          },
          // One of the two may have been saved. Where no answer came, the list may fail as well, and would say so.
          (refusal) => merge(toRefuse()(refusal), refusal ? reload(userID) : [getUserProfiles([userID])]),
        );
      }),
    ),
  );

/** The form that is open already only hears of the new assignment. */
function toForm({ nav: { routes } }: RootState, locationID: number, trainerID: number): Action[] {
  const form = routes.findLast(({ routeName }) => routeName === 'AddClient');
  if (!form) return [];
  // The names of a contact stay: the form begins with them again after a restart.
  const profileDetail = { ...(form.params?.profileDetail as object), trainerID, locationID };
  return [setParams(form.key, { profileDetail }), backTo('AddClient')];
}

const addClient: AppEpic = (action$, store, { userService }) => {
  return merge(
    action$.pipe(
      ofAction(admin.openAddNewClient),
      mergeMap(({ payload: { locationID, trainerID } }) => toForm(store.getState(), locationID, trainerID)),
    ),
    action$.pipe(
      ofAction(admin.openAddNewClientLocation),
      mergeMap(({ payload: { locationID } }) => {
        const state = store.getState();
        return toForm(state, locationID, User.openAccountId(state));
      }),
    ),
    action$.pipe(
      ofAction(admin.addNewClient),
      // A quick second touch would ask for the same client again, and be refused.
      exhaustMap((action) =>
        saveAtService(
          action,
          () => userService.add$(action.payload.newClient),
          () => {
            InfoBlock.showAddedBlock();
            return [reloadClientList()];
          },
        ),
      ),
    ),
  );
};

/** Where clients belong: those who come, those who are activated, and those who change. */
export const assignmentEpic = combineEpics(openPickers, assign, activate, addClient);
