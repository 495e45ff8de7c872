import { concat, defer, EMPTY, map, mergeMap, of } from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { steer } from '@/navigation/steer';
import type { AppEpic } from '@/root/types';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { refreshCalendar } from '@/feature/calendar/actions';
import { addToDates, tellNotAdded, whileCalendarLoads } from '@/feature/calendar/addToDates';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import * as User from '@/base/account/selectors';
import { photoChangeEpics } from './changeEpics';
import { photoLoadEpics } from './loadEpics';
import { photoOpenEpics } from './openEpics';
import { photoUploadEpics } from './uploadEpic';
import { checkDateForPhoto, openPhoto, schedulePhoto } from './actions';
import { REMINDER } from './model';

const scheduleEpic: AppEpic = (action$, store, { ReminderService }) =>
  action$.pipe(
    ofAction(schedulePhoto),
    checkConnectionBefore(({ payload: { dates } }) => {
      const [date] = dates;
      if (dates.length === 1 && date !== undefined) return of(checkDateForPhoto(date));
      const user = User.openAccountId(store.getState());
      return addToDates(store, dates, (day) => ReminderService.add$(user, day, REMINDER), InfoBlock.showAddedBlock);
    }),
  );

const checkDateEpic: AppEpic = (action$, store, { ReminderService, PhotoService }) =>
  action$.pipe(
    ofAction(checkDateForPhoto),
    mergeMap(({ payload: { date } }) => {
      const user = User.openAccountId(store.getState());
      const addReminder$ = defer(() => ReminderService.add$(user, date, REMINDER)).pipe(
        map(({ data }) => openPhoto(data.id, date, REMINDER)),
      );
      const openTaken$ = defer(() => PhotoService.getRange$(user, date, date)).pipe(
        mergeMap(({ data: { photos } }) => {
          if (photos.length === 0) return addReminder$;
          const day = photos.find((photo) => photo.date === date);
          const id = day?.front || day?.side || day?.back;
          return id ? of(openPhoto(id, date, 'photo')) : EMPTY;
        }),
      );
      const open$ = ReminderService.getByDate$(user, date).pipe(
        mergeMap(({ data: { reminders } }) => {
          const reminder = reminders.find((one) => one.date === date);
          return reminder ? of(openPhoto(reminder.id, date, REMINDER)) : openTaken$;
        }),
        orFail(tellNotAdded),
      );
      return whileCalendarLoads(store, steer(store, concat(open$, of(refreshCalendar())), openPhoto));
    }),
  );

export const photosEpic = combineEpics(
  scheduleEpic,
  checkDateEpic,
  photoOpenEpics,
  photoLoadEpics,
  photoUploadEpics,
  photoChangeEpics,
);
