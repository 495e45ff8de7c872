import { concat, defer, filter, map, mergeMap, of, takeUntil } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { whileBusy } from '@/base/busy/whileBusy';
import { followItem, saveOrEnterAnew } from '@/base/effects/entryErrors';
import { combineEpics, ofAction, switchMapBy, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { saveAtService } from '@/base/saving/saveAtService';
import { refreshCalendar } from '@/feature/calendar/actions';
import { busyItem } from '@/feature/calendar/model';
import { fetchGoals } from '@/feature/goals/actions';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import { bodyStats as texts } from '@/ui/texts/body';
import * as actions from './actions';
import { celebrate, load } from './loading';
import { toWorkingMeasures, type BodyMeasures, type BodyStatEntry } from './model';

const openEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.openBodyStats),
    mergeMap(({ payload }): Action[] => {
      const { id, userID: clientID, date, transitionType: type = 'slideVertical', route = 'BodyStatsInfo' } = payload;
      const { isNavigatedFromGraph = false, isCreatedFromGraph = false } = payload;
      return [
        navigateTo(route, { id, date, clientID, transition: { type }, isNavigatedFromGraph, isCreatedFromGraph }),
        qdUsageThrowEvent('dialog.bodystats.open'),
      ];
    }),
  );

const loadEpic: AppEpic = (action$, _store, services) =>
  action$.pipe(
    ofAction(actions.updateBodyStatsByID),
    switchMapBy(
      ({ payload }) => payload.id,
      ({ payload: { id, userID, isQuiet } }) => {
        // An answer from before a save would hide what was saved.
        const isSaved$ = action$.pipe(
          ofAction(actions.saveBodyStats),
          filter(({ payload }) => payload.id === id),
        );
        const entry$ = load(services, userID, id).pipe(takeUntil(isSaved$));
        return isQuiet ? entry$ : whileBusy(busyItem('bodyStat', id), entry$);
      },
    ),
  );

/** What somebody else has entered on the same day since `known`, where nothing was typed here. */
function findNews(known: BodyMeasures, typed: BodyMeasures, stored: BodyMeasures): BodyMeasures {
  const old: BodyMeasures = toWorkingMeasures(known);
  const isNew = ([name, value]: [string, unknown]) => value !== old[name] && typed[name] === old[name];
  return Object.fromEntries(Object.entries(toWorkingMeasures(stored)).filter(isNew));
}

const saveEpic: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.saveBodyStats),
    mergeMap((action) => {
      const { isCreatedFromGraph: _, userID, known, ...typed } = action.payload;
      const { bodyStatsService } = services;
      const news$ = defer(() => bodyStatsService.getByID$(userID, typed.id)).pipe(
        map(({ data }): Partial<BodyStatEntry> => {
          if (!data) return {};
          const bodyMeasures = { ...typed.bodyMeasures, ...findNews(known, typed.bodyMeasures, data.bodyMeasures) };
          return { date: data.date, bodyMeasures };
        }),
        orFail(() => of({})),
      );
      const save = async (id: number, news?: Partial<BodyStatEntry>) => {
        const entry: BodyStatEntry = { ...typed, ...news, id, status: 'tracked' };
        return { entry, ...(await bodyStatsService.set({ ...entry, userid: userID })) };
      };
      return saveAtService(
        action,
        () =>
          saveOrEnterAnew(
            () => news$.pipe(mergeMap((news) => save(typed.id, news))),
            () => bodyStatsService.add(userID, typed.date).pipe(mergeMap(({ data }) => save(data.bodyStatsID))),
          ),
        ({ entry, goal }) =>
          concat(
            celebrate(userID, goal),
            // What the service has made of it; else at least what was typed.
            load(services, userID, entry.id, () => of(actions.bodyStat(entry))),
            defer(() => followItem(store.getState(), ['BodyStatsInfo', 'BodyStats'], typed.id, entry.id)),
            of(refreshCalendar(), fetchGoals(userID, false)),
          ),
        () => of(showInfo('', texts.errorUnableToSave)),
      );
    }),
  );

export const bodyStatsEntryEpics = combineEpics(openEpic, loadEpic, saveEpic);
