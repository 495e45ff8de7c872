import type { Operations } from '../call';
import { number, text } from '../fields';

export const deviceOperations: Operations = {
  'device/registerPush': ({ data, body, user }) => {
    data.devices.set(text(body, 'objectID'), user.id);
  },
  'device/ping': ({ body }) => {
    number(body, 'platform');
  },
  'device/sendTestingPush': ({ body }) => {
    text(body, 'token');
  },
};
