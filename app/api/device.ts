import { answersOf } from './answers';
import type { RequestService } from './requestService';

/** Push notifications of this phone. */
export function createDeviceService(request: RequestService) {
  const { answer$, data } = answersOf(request);
  return {
    registerPush: (
      userid: number,
      platform: number,
      objectID: string,
      version: string,
      deviceUUID: string,
      appCode: string,
      deviceDetail: unknown,
    ) => data('device/registerPush', { userid, platform, objectID, version, deviceUUID, appCode, deviceDetail }),
    ping$: (userid: number, platform: number, objectID: string, version: string) =>
      answer$('device/ping', { userid, platform, objectID, version }),
    testPush$: (platform: string, token: string, appCode: string) =>
      answer$('device/sendTestingPush', { platform, token, appCode }),
  };
}
