import type { Call, Operations } from '../call';
import type { Connection } from '../data/accounts';
import { flag, number, text } from '../fields';

const statusOf =
  (connection: Connection) =>
  ({ user }: Call) =>
    user.settings[connection] ? { connected: true, lastSyncedAt: user.synced[connection] } : { connected: false };
/** Any code but 0 makes the app say that the sync has begun. */
const sync =
  (connection: Connection) =>
  ({ data, user }: Call) => {
    const isConnected = user.settings[connection];
    if (isConnected) user.synced[connection] = data.clock.stamp();
    return { code: isConnected ? 1 : 0 };
  };
const disconnect =
  (connection: Connection) =>
  ({ user }: Call) => {
    user.settings[connection] = false;
  };

/** The outside services that a user links: meal tracker, wearable, scales and social network. */
export const connectionOperations: Operations = {
  'mfp/getStatus': (call) => ({ ...statusOf('mfpConnected')(call), diaryShare: call.user.settings.mfpDiaryShare }),
  /** Here the text "0" says that the sync ran. */
  'mfp/sync': (call) => ({ code: sync('mfpConnected')(call).code === 1 ? '0' : '999' }),
  'mfp/enableDiaryShare': ({ body, user }) => {
    if (!user.settings.mfpConnected) return { code: 999 };
    user.settings.mfpDiaryShare = flag(body, 'diaryShare');
    return { code: 0 };
  },
  'mFP/disconnect': disconnect('mfpConnected'),

  'fitbit/getstatus': statusOf('fitbitConnected'),
  'fitbit/sync': sync('fitbitConnected'),
  'fitbit/disconnect': disconnect('fitbitConnected'),

  'withings/getstatus': statusOf('withingsConnected'),
  'withings/sync': sync('withingsConnected'),

  'facebook/getConnect': ({ data, body }) => ({
    token: data.account(number(body, 'userid'))?.settings.FbToken ?? null,
  }),
  'facebook/setConnect': ({ body, user }) => {
    user.settings.FbToken = text(body, 'token', null);
  },
};
