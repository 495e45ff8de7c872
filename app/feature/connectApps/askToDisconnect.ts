import type { Dispatch } from 'redux';
import { showPromt } from '@/base/alerts/actions';
import type { Action } from '@/base/effects/epic';
import { disconnectAppServer } from '@/feature/settings/actions';
import { connectApps as texts } from '@/ui/texts/connectedApps';

/** Asks whether a service is to be disconnected, by its name and by that in the service's paths. */
export const askToDisconnect = (dispatch: Dispatch, name: string, appType: string, ...next: Action[]) =>
  showPromt(texts.disconnect, `${texts.disconnectText} ${name}.`, [
    { text: texts.cancel, style: 'cancel' },
    {
      text: texts.disconnect,
      onPress: () => [disconnectAppServer({ appType }), ...next].forEach((action) => dispatch(action)),
    },
  ]);
