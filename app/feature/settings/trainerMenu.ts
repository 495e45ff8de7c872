import * as User from '@/base/account/selectors';
import type { RootState } from '@/root/types';

/** Which pages a trainer's menus offer. Links and notifications lead no further, and no client there. */
export const offersExerciseLibrary = (state: RootState) =>
  User.isTrainer(state) && (User.allowEditCustomExercise(state) ?? true);
export const offersWelcomeVideo = (state: RootState) => User.isTrainer(state) && User.own.hasPrivilegeAdmin(state);
/** Only who is shown to others has something to tell them. */
export const offersPublicProfile = (state: RootState) =>
  User.isTrainer(state) && (User.own.groupSettings(state).permission?.enableTrainerProfile ?? true);
