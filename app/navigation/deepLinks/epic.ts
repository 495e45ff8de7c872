import type { Dispatch } from 'redux';
import { mergeMap } from 'rxjs';
import { ofAction, type Action } from '@/base/effects/epic';
import type { AppEpic } from '@/root/types';
import { deepLinkReceive } from './actions';
import { UriParser } from './uriParser';

/** A link does exactly what a pressed notification with the same action does. */
export const deepLinkEpic: AppEpic = (action$, _store, { PushNotifications }) =>
  action$.pipe(
    ofAction(deepLinkReceive),
    mergeMap(({ payload: { url } }) => {
      const actions: Action[] = [];
      const collect: Dispatch = (action) => {
        actions.push(action);
        return action;
      };
      const notification = {
        foreground: false,
        userInteraction: true,
        message: { title: '', body: '' },
        data: { action: JSON.stringify(UriParser.parse(url)) },
      };
      PushNotifications.process(notification, collect);
      return actions;
    }),
  );
