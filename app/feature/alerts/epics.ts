import { ignoreElements, merge, tap } from 'rxjs';
import { ofAction } from '../../core/epic';
import { showAlert } from '../../platform/alert';
import type { AppEpic } from '../../root/types';
import { showInfo, showPromt } from './actions';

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
