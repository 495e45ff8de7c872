import { defer, map, mergeMap, Observable, of } from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { navigateBack } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic } from '@/root/types';
import { showInfo } from '@/base/alerts/actions';
import { isEmail } from '@/ui/format/validators';
import { nullScreen } from '@/ui/texts/nullScreens';
import { resetPasswordScreen as texts } from '@/ui/texts/signIn';
import { resetFailed, resetGroupData, resetPassword, resetSuccess, updateGroups } from '../actions';

const request: AppEpic = (action$, _store, { userService }) =>
  action$.pipe(
    ofAction(resetPassword),
    mergeMap(({ payload: { email, groupID } }) => {
      if (!email.trim()) return of(showInfo(texts.errorEmptyTitle, texts.errorEmptyText));
      if (!isEmail(email)) return of(showInfo(texts.errorNotEmailTitle, texts.errorNotEmailText));
      return defer(() => userService.retreivePassword(email, groupID)).pipe(
        map(({ code }) => (code === 1 ? resetSuccess() : resetFailed())),
        orFail(() => of(resetFailed())),
      );
    }),
  );

const sent: AppEpic = (action$) =>
  action$.pipe(
    ofAction(resetSuccess),
    mergeMap(
      () =>
        new Observable<Action>((out) => {
          const leave = () => {
            out.next(resetGroupData());
            out.complete();
          };
          out.next(showInfo(texts.successTitle, texts.successText, leave));
        }),
    ),
  );

const failed: AppEpic = (action$) =>
  action$.pipe(
    ofAction(resetFailed),
    map(() => showInfo('Unable to reset password.', nullScreen.connection.description)),
  );

/** Who went back without waiting for the answer has left already. */
const left: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(resetGroupData),
    mergeMap(() => [updateGroups([]), ...(watchTop(store, 'ForgotPassword')() ? [navigateBack()] : [])]),
  );

export const resetPasswordEpic = combineEpics(request, sent, failed, left);
