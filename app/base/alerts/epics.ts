import { ignoreElements, merge, mergeMap, tap } from 'rxjs';
import { noOp } from '@/core/actions';
import { ofAction } from '@/base/effects/epic';
import { navigateBack } from '@/navigation/actions';
import { showAlert } from '@/platform/alert';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import { errorItemNotFound, showInfo, showPromt } from './actions';

/** Effects never draw: they ask for a dialog here. */
export const infoEpic: AppEpic = (action$) =>
  merge(
    action$.pipe(
      ofAction(showInfo),
      tap(({ payload: { title, message, onPress } }) => showAlert(title, message, [{ text: 'OK', onPress }])),
    ),
    action$.pipe(
      ofAction(showPromt),
      tap(({ payload: { title, message, buttons } }) => showAlert(title, message, buttons)),
    ),
  ).pipe(ignoreElements());

export const itemNotFoundEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(errorItemNotFound),
    mergeMap(({ payload: { errorMessage, shouldNavigateBack } }) => [
      showInfo(dialogs.errorRetrieve, errorMessage),
      shouldNavigateBack ? navigateBack() : noOp(),
    ]),
  );
