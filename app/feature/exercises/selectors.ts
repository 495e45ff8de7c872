import { isBusy } from '@/base/busy/useIsBusy';
import * as User from '@/base/account/selectors';
import * as Group from '@/base/settings/selectors';
import { Uploader, type UploadQueueItem } from '@/feature/files/uploadModel';
import type { RootState } from '@/root/types';

/** As `useIsBusy` knows an exercise of the library; without an id the new one. */
export const busyExercise = (id: number | 'newExercise' = 'newExercise') => `exercise ${id}`;

export const currentExercise = (state: RootState) => state.manageExercise.currentExercise;

/** Without an id: of the new exercise. */
export const inProgressById = (state: RootState, id?: number | 'newExercise') => isBusy(state, busyExercise(id));

/** The business has the edition of the library that belongs to the add-on. */
export const hasVelmo = (state: RootState) => Boolean(Group.velmo(User.own.groupSettings(state)));

/** The video that is queued for this exercise, or on its way. */
export const exerciseUploading = (state: RootState, exerciseId?: number): UploadQueueItem | undefined =>
  Uploader.getItemsByType(state.uploader, 'exerciseVideo', User.signedInId(state)).find(
    (item) => item.exerciseId === exerciseId,
  );
