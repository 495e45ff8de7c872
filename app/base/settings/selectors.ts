import type { RootState } from '@/root/types';
import type { GroupSettings } from './model';

/** The business of the signed-in user. To be used whole: `import * as Group from '…/settings/selectors'`. */

export const settings = ({ user, groupSettings }: RootState): GroupSettings | null =>
  groupSettings[user.userid ?? NaN] ?? null;
export const groupName = (state: RootState) => settings(state)?.groupName ?? '';
export const hasWelcomeVideo = (group: GroupSettings | null) =>
  Boolean(group?.welcomeVideo?.videoUrls) && group?.welcomeVideo?.status === 'ready';
export const velmo = (group: GroupSettings | null) => group?.addons?.velmo;
