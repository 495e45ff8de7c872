import * as User from '@/base/account/selectors';
import { videoGuide } from '@/core/config';
import type { RootState } from '@/root/types';

/** The address of the video about the app, for each role its own. */
export function guideVideo(state: RootState): string {
  if (User.isOwner(state) || User.isAdmin(state)) return videoGuide.admin;
  return User.isTrainer(state) ? videoGuide.trainer : videoGuide.client;
}
