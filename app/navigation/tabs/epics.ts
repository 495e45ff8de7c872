import { mergeMap } from 'rxjs';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { getUserProgramFlag } from '@/feature/programs/actions';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import type { AppEpic } from '@/root/types';
import { popToTop } from '../actions';
import { mainScreenNav, openTab } from './actions';
import { tabNavigation } from './events';
import { givesWay } from './givesWay';

/** A trainer's own screen keeps its tab, whatever opens. */
const CLIENT_SCREENS = ['client', 'clientSession'] as const;

const switchTab: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(openTab),
    mergeMap(({ payload: { tabName, closePopups } }) => {
      const { mainScreenNav: saved } = store.getState();
      const changes = CLIENT_SCREENS.flatMap((screenType): Action[] => {
        const tabs = saved[screenType];
        const index = tabs?.routes?.findIndex(({ routeName }) => routeName === tabName) ?? -1;
        return index === -1 ? [] : [mainScreenNav({ ...tabs, index }, screenType)];
      });
      const isInTheWay = changes.length > 0 && closePopups && givesWay(store.getState());
      return [...(isInTheWay ? [popToTop()] : []), ...changes];
    }),
  );

/** "MainPM" becomes "main pm". */
const toWords = (key = '') => key.replace(/([a-z])([A-Z])/g, '$1 $2').toLowerCase();

const tellOfTab: AppEpic = (action$) =>
  action$.pipe(
    ofAction(mainScreenNav),
    mergeMap(({ payload: { navState, screenType } }) => {
      const tab = navState.routes?.[navState.index]?.key;
      tabNavigation.navigated({ routeName: tab, screenType });
      const usage = qdUsageThrowEvent(`${EVENT_ACTION.MENU}.${toWords(tab)}`);
      return tab === 'Plans' && screenType === 'clientSession' ? [getUserProgramFlag(), usage] : [usage];
    }),
  );

export const tabEpics = combineEpics(switchTab, tellOfTab);
