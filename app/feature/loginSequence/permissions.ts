import { readPushPermissions } from '@/platform/pushPermissions';

export const LoginSequence = {
  /** Whether notifications may reach the user in any way. */
  checkPermissions: async (): Promise<boolean> => {
    try {
      const { alert, sound, badge } = await readPushPermissions();
      return alert || sound || badge;
    } catch {
      return false;
    }
  },
};
