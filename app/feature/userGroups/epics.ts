import { map, mergeMap } from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { ofAction } from '@/base/effects/epic';
import type { AppEpic } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import * as User from '@/base/account/selectors';
import { userGroupGetList, userGroupsSave } from './actions';

/** Without a view a trainer gets all groups of the business, a client the own ones. */
const loadGroups: AppEpic = (action$, store, { userGroupService }) =>
  action$.pipe(
    ofAction(userGroupGetList),
    mergeMap(({ payload: { view, start, count, triggerInfoJoinBlock } }) => {
      const usualView = User.isTrainer(store.getState()) ? 'all' : 'mine';
      return userGroupService.userGroupGetList$(view ?? usualView, start, count).pipe(
        map(({ data }) => {
          if (triggerInfoJoinBlock) InfoBlock.showJoinedBlock();
          return userGroupsSave(data);
        }),
        orFail(),
      );
    }),
  );

export const userGroupEpic = loadGroups;
