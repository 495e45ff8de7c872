import { concat, defer, map, mergeMap, of } from 'rxjs';
import { whileBusy } from '@/base/busy/whileBusy';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { refreshCalendar } from '@/feature/calendar/actions';
import { addToDates, tellNotAdded } from '@/feature/calendar/addToDates';
import { openingDay } from '@/feature/calendar/model';
import { steer } from '@/navigation/steer';
import type { AppEpic } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { checkDateForPhoto, openPhoto, schedulePhoto } from './actions';
import { photoChangeEpics } from './changeEpics';
import { photoLoadEpics } from './loadEpics';
import { REMINDER } from './model';
import { photoOpenEpics } from './openEpics';
import { photoUploadEpics } from './uploadEpic';

const scheduleEpic: AppEpic = (action$, _store, { ReminderService }) =>
  action$.pipe(
    ofAction(schedulePhoto),
    checkConnectionBefore(({ payload: { dates, userID } }) => {
      const [date] = dates;
      if (dates.length === 1 && date !== undefined) return of(checkDateForPhoto(date, userID));
      return addToDates(userID, dates, (day) => ReminderService.add$(userID, day, REMINDER), InfoBlock.showAddedBlock);
    }),
  );

const checkDateEpic: AppEpic = (action$, store, { ReminderService, PhotoService }) =>
  action$.pipe(
    ofAction(checkDateForPhoto),
    mergeMap(({ payload: { date, userID } }) => {
      const addReminder$ = defer(() => ReminderService.add$(userID, date, REMINDER)).pipe(
        map(({ data }) => openPhoto(data.id, date, REMINDER, userID)),
      );
      const openTaken$ = defer(() => PhotoService.getRange$(userID, date, date)).pipe(
        mergeMap(({ data: { photos } }) => {
          const day = photos.find((photo) => photo.date === date);
          const id = day?.front || day?.side || day?.back;
          return id ? of(openPhoto(id, date, 'photo', userID)) : addReminder$;
        }),
      );
      const open$ = ReminderService.getByDate$(userID, date).pipe(
        mergeMap(({ data: { reminders } }) => {
          const reminder = reminders.find((one) => one.date === date);
          return reminder ? of(openPhoto(reminder.id, date, REMINDER, userID)) : openTaken$;
        }),
        orFail(tellNotAdded),
      );
      return whileBusy(openingDay(userID), steer(store, concat(open$, of(refreshCalendar())), openPhoto));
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
