import { ignoreElements, map, merge, tap } from 'rxjs';
import { calendarUpdated } from '@/core/actions';
import { ofAction } from '@/base/effects/epic';
import type { AppEpic } from '@/root/types';
import * as User from '@/base/account/selectors';
import { removeAll, saveReminder } from './actions';

export const reminderEpic: AppEpic = (action$, store, { Reminder }) =>
  merge(
    action$.pipe(
      ofAction(calendarUpdated),
      map(() => {
        const state = store.getState();
        const data = User.isClient(state)
          ? Reminder.initReminder(state.calendar.data, User.settings(state).reminderTime, state.reminder.data)
          : [];
        return saveReminder({ data });
      }),
    ),
    action$.pipe(
      ofAction(removeAll),
      tap(() => Reminder.cancelReminders()),
      ignoreElements(),
    ),
  );
