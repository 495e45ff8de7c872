import type { Operations } from '../call';
import { number, text } from '../fields';

export const deviceOperations: Operations = {
  'device/registerPush': ({ data, body, user }) => {
    data.notifications.devices.set(text(body, 'objectID'), user.id);
  },
  'device/ping': ({ body }) => {
    number(body, 'platform');
  },
  'device/sendTestingPush': ({ data, body }) =>
    data.notifications.pushTo(text(body, 'token'), {
      title: 'Test notification',
      body: 'Notifications reach this device.',
      action: { action: 'app.open' },
    }),
};
