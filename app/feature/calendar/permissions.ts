import * as User from '@/base/account/selectors';
import type { RootState } from '@/root/types';

/** Clients keep what their trainer has scheduled, unless the business allows otherwise. */
export const allowDeleteWorkout = (state: RootState, { createdBy }: { createdBy?: { id: number } | null }) =>
  User.isTrainer(state) || createdBy?.id === User.signedInId(state) || User.allowClientDeleteScheduled(state);
