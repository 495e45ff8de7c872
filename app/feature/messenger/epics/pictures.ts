import { map, of } from 'rxjs';
import { exhaustMapBy, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import type { AppEpic } from '@/root/types';
import { loadMessagePicture, saveMessagePicture } from '../actions';

/** Asks where the picture of an attachment is, in the size that a thread needs. */
export const picturesEpic: AppEpic = (action$, _store, { fileService }) =>
  action$.pipe(
    ofAction(loadMessagePicture),
    exhaustMapBy(
      ({ payload }) => payload.id,
      ({ payload: { id, size } }) =>
        fileService.getUrl$(id, size).pipe(
          map(({ url }) => saveMessagePicture(id, url)),
          orFail(() => of(saveMessagePicture(id, null))),
        ),
    ),
  );
