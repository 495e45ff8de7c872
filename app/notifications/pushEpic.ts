import type { Dispatch } from 'redux';
import { ignoreElements, merge, mergeMap, Observable, of, Subject, tap } from 'rxjs';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import * as User from '@/base/account/selectors';
import { onceAnswered } from '@/platform/alert';
import { crashReporter } from '@/platform/crashReporter';
import { os } from '@/platform/os';
import type { AppEpic } from '@/root/types';
import { configPushNotification } from './actions';
import * as pushActions from './pushActions';
import { readMeaning, type PushAction } from './pushMeaning';
import { showPopup } from './popup/showPopup';

/** Hands on what the phone tells from its registration on, also after a restart of the effects. */
function createConfigureEpic(): AppEpic {
  const fromPhone$ = new Subject<Action>();
  const dispatch: Dispatch = (action) => {
    fromPhone$.next(action);
    return action;
  };
  return (action$, _store, { PushNotifications }) =>
    merge(
      fromPhone$,
      action$.pipe(
        ofAction(configPushNotification),
        tap(() => {
          PushNotifications.configurePushNotification(dispatch).catch((error: unknown) =>
            crashReporter.recordError(error),
          );
        }),
        ignoreElements(),
      ),
    );
}

/** A pressed notification takes the person elsewhere, but not from below an open question. */
const inItsTurn = (action: PushAction): Observable<PushAction> =>
  action.payload.notification.userInteraction
    ? new Observable((out) =>
        onceAnswered(() => {
          out.next(action);
          out.complete();
        }),
      )
    : of(action);

const act: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(...Object.values(pushActions)),
    mergeMap(inItsTurn),
    mergeMap((action): Action[] => {
      const state = store.getState();
      // What still arrives for the last user concerns nobody; only the link that signs in does.
      if (!User.isSignedIn(state) && !pushActions.ssoLogin.match(action)) return [];
      const meaning = readMeaning(action, state);
      if (!meaning) return [];
      const { refresh = [], open, pressed = open ? [...refresh, open] : refresh, banner } = meaning;
      const { foreground, userInteraction, message } = action.payload.notification;
      if (userInteraction) return pressed;
      // On Android the fresh data speak for themselves. What leads nowhere, such as the test, has only its text.
      if (foreground && open && (os === 'ios' || pressed.length === 0))
        showPopup({ title: message.title, body: message.body, type: 'alert', action: open, ...banner });
      return refresh;
    }),
  );

export const createPushNotificationEpic = () => combineEpics(createConfigureEpic(), act);
export const pushNotificationEpic = createPushNotificationEpic();
