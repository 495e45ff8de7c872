import { map, mergeMap, of } from 'rxjs';
import * as User from '@/base/account/selectors';
import { ask } from '@/base/effects/ask';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { navigateBack, navigateTo } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import * as actions from './actions';
import { photoListOf } from './selectors';

const SLIDE = { transition: { type: 'slideVertical' } } as const;

const openDayEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.openPhoto),
    mergeMap(({ payload: { userID: clientID, ...day } }): Action[] => {
      const state = store.getState();
      // A client has no clients, whatever a link says.
      const userID = (User.isTrainer(state) && clientID) || User.getClientContext(state);
      return [
        actions.clearPhotosList(userID),
        navigateTo('PhotoDialog', { ...day, userID, clientID, ...SLIDE }),
        actions.loadPhotosAround(day.date, day.id),
        qdUsageThrowEvent('dialog.photo.open'),
      ];
    }),
  );

const openGalleryEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.openGallery, actions.openGalleryPhoto),
    map((action) =>
      actions.openGalleryPhoto.match(action)
        ? navigateTo('PhotoDialog', { ...action.payload, userID: User.getClientContext(store.getState()), ...SLIDE })
        : navigateTo('PhotoList', SLIDE),
    ),
  );

const closeEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.closePhoto),
    map(() => navigateBack()),
  );

const takeEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.takePhoto),
    mergeMap(({ payload: { date, step, singlePose } }) => {
      const open = actions.openTakePhoto(date, step, singlePose);
      if (step || !photoListOf(store.getState()).photos.some((photo) => photo.date === date)) return of(open);
      return ask(
        "Replace Today's Photos",
        'You have already taken photos today. Do you wish to replace them with a new series?',
        [
          { text: dialogs.cancel, style: 'cancel' },
          { text: 'Replace', actions: [open] },
        ],
      );
    }),
  );

const openTakeEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.openTakePhoto),
    map(({ payload }) => navigateTo('TakePhoto', { ...payload, transition: { type: 'fade' } })),
  );

export const photoOpenEpics = combineEpics(openDayEpic, openGalleryEpic, closeEpic, takeEpic, openTakeEpic);
