import type { Call, Operations } from '../call';
import { flag, number, text } from '../fields';

type Connection = 'mfpConnected' | 'fitbitConnected' | 'withingsConnected';

const lastSync = ({ data }: Call) => data.clock.stamp(180);
const statusOf = (connection: Connection) => (call: Call) =>
  call.user.settings[connection] ? { connected: true, lastSyncedAt: lastSync(call) } : { connected: false };
/** Any code but 0 makes the app say that the sync has begun. */
const sync = (connection: Connection) => (call: Call) => ({ code: call.user.settings[connection] ? 1 : 0 });
const disconnect = (connection: Connection) => (call: Call) => {
  call.user.settings[connection] = false;
};

/** The outside services that a user links: meal tracker, wearable, scales and social network. */
export const connectionOperations: Operations = {
  'mfp/getStatus': (call) => ({ ...statusOf('mfpConnected')(call), diaryShare: call.user.settings.mfpDiaryShare }),
  /** Here the text "0" says that the sync ran. */
  'mfp/sync': ({ user }) => ({ code: user.settings.mfpConnected ? '0' : '999' }),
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
