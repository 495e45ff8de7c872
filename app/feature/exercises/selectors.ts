import * as User from '@/base/account/selectors';
import * as Group from '@/base/settings/selectors';
import { Uploader, type UploadQueueItem } from '@/feature/files/uploadModel';
import type { RootState } from '@/root/types';

export const currentExercise = (state: RootState) => state.manageExercise.currentExercise;

/** Without an id: of the new exercise. */
export const inProgressById = ({ manageExercise }: RootState, id: number | 'newExercise' = 'newExercise') =>
  manageExercise.inProgress[id] ?? false;

/** The business has the edition of the library that belongs to the add-on. */
export const hasVelmo = (state: RootState) => Boolean(Group.velmo(User.own.groupSettings(state)));

/** The video that is queued for this exercise, or on its way. */
export const exerciseUploading = (state: RootState, exerciseId?: number): UploadQueueItem | undefined =>
  Uploader.getItemsByType(state.uploader, 'exerciseVideo', User.signedInId(state)).find(
    (item) => item.exerciseId === exerciseId,
  );
