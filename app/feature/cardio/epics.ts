import { defer, mergeMap } from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { steer } from '@/navigation/steer';
import type { AppEpic } from '@/root/types';
import { getCurrentDate } from '@/ui/format/dateHelper';
import { dialogs } from '@/ui/texts/dialogs';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { refreshCalendar } from '@/feature/calendar/actions';
import { addToDates, tellNotAdded } from '@/feature/calendar/addToDates';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import * as User from '@/base/account/selectors';
import { addCardio, openCardio } from './actions';
import { cardioChangeEpics } from './changeEpics';
import { cardioEntryEpics } from './entryEpics';

const { errorAdd, errorNoConnection } = dialogs;

/** A session for today opens at once. */
const addEpic: AppEpic = (action$, store, { cardioService }) =>
  action$.pipe(
    ofAction(addCardio),
    checkConnectionBefore(({ payload: { dates, exerciseId, targetDetail } }) => {
      const user = User.openAccountId(store.getState());
      const add = (date: string) => cardioService.add(user, exerciseId, date, targetDetail);
      const [date] = dates;
      if (dates.length !== 1 || date !== getCurrentDate())
        return addToDates(user, dates, add, dates.length > 1 ? InfoBlock.showAddedBlock : undefined);
      const open$ = defer(() => add(date)).pipe(
        mergeMap(({ id }) => [openCardio(id, user), refreshCalendar()]),
        orFail(tellNotAdded),
      );
      return steer(store, open$, openCardio);
    }, `${errorAdd}. ${errorNoConnection}`),
  );

export const cardioEpics = combineEpics(addEpic, cardioChangeEpics, cardioEntryEpics);
