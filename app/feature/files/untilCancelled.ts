import { filter, takeUntil, type MonoTypeOperatorFunction, type Observable } from 'rxjs';
import { ofAction, type Action } from '@/base/effects/epic';
import { cancelUpload, clearData } from '@/core/actions';

/**
 * Ends the work for a file of the upload queue once the user cancels that file or signs out: what goes on unseen would
 * be sent twice, and would end the turn of another file.
 */
export const untilCancelled = (action$: Observable<Action>, id: number): MonoTypeOperatorFunction<Action> =>
  takeUntil(
    action$.pipe(
      ofAction(clearData, cancelUpload),
      filter((action) => !cancelUpload.match(action) || action.payload.id === id),
    ),
  );
