import { debounceTime, map, mergeMap } from 'rxjs';
import { combineEpics, ofAction } from '@/base/effects/epic';
import type { AppEpic } from '@/root/types';
import { refreshCalendar } from '@/feature/calendar/actions';
import { userGroupGetList } from '@/feature/userGroups/actions';
import * as User from '@/base/account/selectors';
import * as actions from '../actions';
import { achievementsEpic } from './achievements';
import { configurationEpic } from './configuration';
import { tilesEpic } from './tiles';

const refreshEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.refreshDashboard),
    debounceTime(1000),
    map(({ payload }) => actions.fetchClientDashData(payload.updateCalendar)),
  );

const fetchEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.fetchClientDashData),
    mergeMap(({ payload }) => {
      const state = store.getState();
      if (!User.signedInId(state)) return [];
      return [
        ...(payload.updateCalendar ? [refreshCalendar()] : []),
        ...(User.isClient(state) ? [userGroupGetList()] : []),
        actions.getDailyNutritionData(),
        actions.getDashConfigration(),
        actions.getMyAccomplishments(),
      ];
    }),
  );

export const clientDashboardEpic = combineEpics(tilesEpic, configurationEpic, achievementsEpic, refreshEpic, fetchEpic);
