import { EMPTY, groupBy, map, merge, mergeMap, of } from 'rxjs';
import { whileBusy } from '@/base/busy/whileBusy';
import { deleteClientFromClientsList, storeUserConsulation, storeUserPermission } from '@/base/account/actions';
import * as User from '@/base/account/selectors';
import { changeAtService, sendChange } from '@/base/effects/change';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction, switchMapBy } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { showThenSave } from '@/base/effects/showThenSave';
import { saveAtService } from '@/base/saving/saveAtService';
import { userProfileAssign, userProfilesDelete } from '@/feature/profile/actions';
import { setClipboard } from '@/platform/clipboard';
import type { AppEpic } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { dialogs } from '@/ui/texts/dialogs';
import { refreshClientList } from '@/feature/clients/actions';
import * as admin from '../actions';
import { changingClient, loadingConsultation } from '../model';
import { reload, leavingClient } from './administration';

const sendEmails: AppEpic = (action$, _store, { userService }) =>
  action$.pipe(
    ofAction(admin.sendWelcomeEmail, admin.sendConsultationForm, admin.sendResetPasswordEmail),
    checkConnectionBefore((action) => {
      const send$ = admin.sendWelcomeEmail.match(action)
        ? userService.sendWelcomeEmail$
        : admin.sendConsultationForm.match(action)
          ? userService.sendConsultationForm$
          : userService.sendResetPasswordEmail$;
      return sendChange(
        () => send$(action.payload.id),
        () => {
          InfoBlock.showSentBlock();
          return [];
        },
        dialogs.errorSend,
      );
    }),
  );

const copySetupLink: AppEpic = (action$, _store, { userService }) =>
  action$.pipe(
    ofAction(admin.getSetupLink),
    mergeMap(({ payload }) =>
      changeAtService(
        () => userService.getSetupLink(payload.id),
        ({ url }) => {
          setClipboard(url);
          InfoBlock.showCopiedBlock();
          return [];
        },
        dialogs.errorCopy,
      ),
    ),
  );

const changeStatus: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(admin.setStatus),
    checkConnectionBefore(({ payload: { id, data } }) => {
      const leave = leavingClient(store, id);
      return whileBusy(
        changingClient(id),
        sendChange(
          () => userService.setStatus$(id, data),
          () => {
            InfoBlock.showDoneBlock();
            return [...reload(id), ...(data.accountStatus === 'deactivated' ? leave() : [])];
          },
        ),
      );
    }),
  );

const deleteClient: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(admin.deleteUser),
    checkConnectionBefore(({ payload: { id } }) => {
      const leave = leavingClient(store, id);
      return whileBusy(
        changingClient(id),
        sendChange(
          () => userService.delete$(id),
          () => {
            InfoBlock.showDeletedBlock();
            return [...leave(), userProfilesDelete(id), deleteClientFromClientsList(id), refreshClientList()];
          },
          dialogs.errorDelete,
        ),
      );
    }),
  );

/** They show before they are saved: who comes back for one more tag chooses it beside them. */
const changeTags: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(admin.setUserTag),
    groupBy(({ payload }) => payload.id),
    mergeMap((ofClient$) => {
      const id = ofClient$.key;
      const tags = () => User.profileById(store.getState(), id)?.tags;
      return ofClient$.pipe(
        checkConnectionBefore(
          showThenSave({
            read: () => tags()?.user ?? [],
            choose: ({ payload }) => payload.userTags,
            show: (user) => userProfileAssign(id, { tags: { ...tags(), user } }),
            save: (user) => userService.setUserTag$(id, user),
          }),
        ),
      );
    }),
  );

const checkPermission: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(admin.checkUserPermission),
    checkConnectionBefore(({ payload: { userID: id } }) => {
      const state = store.getState();
      if (User.isPermissionCached(state, id)) return EMPTY;
      const isOwnClient = User.clients(state).some((client) => client.id === id);
      if (isOwnClient) return of(storeUserPermission({ id, data: { ...User.fullPermission } }));
      return userService.checkUserPermission$(id).pipe(
        map((data) => storeUserPermission({ id, data })),
        orFail(),
      );
    }),
  );

const consultation: AppEpic = (action$, store, { userService }) =>
  merge(
    action$.pipe(
      ofAction(admin.userGetConsultation),
      switchMapBy(
        ({ payload }) => payload.userID,
        (action) => {
          const { userID, isQuiet } = action.payload;
          const held = () => store.getState().user.userConsulation[userID];
          const before = held();
          const load$ = saveAtService(
            action,
            () => userService.getConsultation$(userID),
            // What was saved meanwhile is not in the answer.
            (answer) => (held() === before ? [storeUserConsulation(userID, answer.consultation)] : []),
            isQuiet ? () => EMPTY : undefined,
            isQuiet ? null : undefined,
          );
          return isQuiet ? load$ : whileBusy(loadingConsultation(userID), load$);
        },
      ),
    ),
    action$.pipe(
      ofAction(admin.userSetConsultation),
      mergeMap((action) => {
        const { userID, consultation: text } = action.payload;
        return saveAtService(
          action,
          () => userService.setConsultation$(userID, text),
          () => [storeUserConsulation(userID, text)],
        );
      }),
    ),
  );

/** What trainers do to the account of one client. */
export const clientAccountEpic = combineEpics(
  sendEmails,
  copySetupLink,
  changeStatus,
  deleteClient,
  changeTags,
  checkPermission,
  consultation,
);
