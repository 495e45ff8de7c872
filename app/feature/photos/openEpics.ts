import { map, mergeMap, of } from 'rxjs';
import { ask } from '@/base/effects/ask';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import * as actions from './actions';
import { REMINDER } from './model';
import { photoListOf } from './selectors';

const SLIDE = { transition: { type: 'slideVertical' } } as const;

const openDayEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.openPhoto),
    mergeMap(({ payload: { userID, ...day } }): Action[] => [
      actions.clearPhotosList(userID),
      navigateTo('PhotoDialog', { ...day, clientID: userID, ...SLIDE }),
      actions.loadPhotosAround(userID, day.date, day.type === REMINDER ? undefined : day.id),
      qdUsageThrowEvent('dialog.photo.open'),
    ]),
  );

const openOneEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.openGalleryPhoto),
    map(({ payload }) => navigateTo('PhotoDialog', { ...payload, ...SLIDE })),
  );

const takeEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.takePhoto),
    mergeMap(({ payload: { userID, ...taking } }) => {
      const open = actions.openTakePhoto(taking);
      const isTaken = photoListOf(store.getState(), userID).photos.some(({ date }) => date === taking.date);
      if (taking.step || !isTaken) return of(open);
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
    map(({ payload }) => navigateTo('TakePhoto', { ...payload, transition: { type: 'fade', disableGesture: true } })),
  );

export const photoOpenEpics = combineEpics(openDayEpic, openOneEpic, takeEpic, openTakeEpic);
