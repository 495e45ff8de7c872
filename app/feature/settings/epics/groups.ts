import { concat, filter, groupBy, map, mergeMap, of, takeUntil } from 'rxjs';
import { whileBusy } from '@/base/busy/whileBusy';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { showThenSave } from '@/base/effects/showThenSave';
import { storeGroupNotification, storeUserGroups } from '@/feature/profile/actions';
import type { GroupLevel, GroupNotification } from '@/feature/profile/model';
import type { AppEpic } from '@/root/types';
import { getGroupNotification, getUserGroups, setGroupNotification } from '../actions';
import { BUSY_GROUPS } from '../model';

type Level = { notification: GroupLevel };

const show = (groupNotification: GroupNotification) => storeGroupNotification({ groupNotification });

const loadGroups: AppEpic = (action$, _store, { userService }) =>
  action$.pipe(
    ofAction(getUserGroups),
    mergeMap(({ payload: { userid, req } }) =>
      whileBusy(
        BUSY_GROUPS,
        userService.getUserGroupList$(req).pipe(
          map(({ userGroups }) => storeUserGroups({ userid, userGroups })),
          orFail(),
        ),
      ),
    ),
  );

/** The group that was opened last counts at once, so that a tap never changes the one before. */
const loadLevel: AppEpic = (action$, _store, { userService }) =>
  action$.pipe(
    ofAction(getGroupNotification),
    mergeMap(({ payload: { threadId } }) =>
      concat(
        of(show({ threadId })),
        userService.getGroupNotificationSettings$(threadId).pipe(
          map(({ data: { notification } }) => show({ threadId, notification })),
          takeUntil(action$.pipe(ofAction(getGroupNotification, setGroupNotification))),
          orFail(),
        ),
      ),
    ),
  );

const saveLevel: AppEpic = (action$, store, { userService }) => {
  const shown = () => store.getState().userProfile.groupNotification;
  return action$.pipe(
    ofAction(setGroupNotification),
    groupBy(({ payload }) => payload.threadId),
    mergeMap((ofThread$) => {
      const threadId = ofThread$.key;
      const isShown = () => shown()?.threadId === threadId;
      const save = showThenSave<Level, Partial<Level>>({
        read: () => (isShown() ? { notification: shown()?.notification } : {}),
        choose: ({ notification }) => ({ notification }),
        show: ({ notification }) => show({ threadId, notification }),
        save: ({ notification }) => userService.setGroupNotificationSettings$({ threadId, notification }),
      });
      return ofThread$.pipe(
        checkConnectionBefore(({ payload }) =>
          save(payload).pipe(
            // By now another group may be open.
            filter((_action, i) => i === 0 || isShown()),
          ),
        ),
      );
    }),
  );
};

export const groupsEpic = combineEpics(loadGroups, loadLevel, saveLevel);
