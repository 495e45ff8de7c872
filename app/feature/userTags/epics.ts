import { map, mergeMap, of } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { startWithEndWith } from '@/base/effects/request';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import { getUserTagList, openUserTag, saveList, toggleLoading } from './actions';
import { sortTags } from './model';

const loading = startWithEndWith(toggleLoading(true), toggleLoading(false));

const open: AppEpic = (action$) =>
  action$.pipe(
    ofAction(openUserTag),
    mergeMap(({ payload: { id } }) => [
      toggleLoading(true),
      // The choice is saved when the screen is left by its arrow.
      navigateTo('UserTags', { id, transition: { type: 'slideHorizontal', disableGesture: true } }),
    ]),
  );

const load: AppEpic = (action$, _store, { userTagService }) =>
  action$.pipe(
    ofAction(getUserTagList),
    checkConnectionBefore(() =>
      loading(
        userTagService.getList$().pipe(
          map(({ userTags }) => saveList(sortTags(userTags))),
          orFail(() => of(showInfo(dialogs.error, dialogs.errorRetrieve))),
        ),
      ),
    ),
  );

export const userTagEpic = combineEpics(open, load);
