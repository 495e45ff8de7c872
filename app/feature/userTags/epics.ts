import { map, mergeMap, of } from 'rxjs';
import { whileBusy } from '@/base/busy/whileBusy';
import { showInfo } from '@/base/alerts/actions';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import { getUserTagList, openUserTag, saveList } from './actions';
import { BUSY_TAGS, sortTags } from './model';

const open: AppEpic = (action$) =>
  action$.pipe(
    ofAction(openUserTag),
    mergeMap(({ payload: { id } }) => [
      // The choice is saved when the screen is left by its arrow.
      navigateTo('UserTags', { id, transition: { type: 'slideHorizontal', disableGesture: true } }),
    ]),
  );

const load: AppEpic = (action$, _store, { userTagService }) =>
  action$.pipe(
    ofAction(getUserTagList),
    checkConnectionBefore(() =>
      whileBusy(
        BUSY_TAGS,
        userTagService.getList$().pipe(
          map(({ userTags }) => saveList(sortTags(userTags))),
          orFail(() => of(showInfo(dialogs.error, dialogs.errorRetrieve))),
        ),
      ),
    ),
  );

export const userTagEpic = combineEpics(open, load);
