import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '@/root/types';

/**
 * The addresses of all files that were picked or taken and are still needed: they wait to be sent, or an open screen or
 * unfinished work holds them. Whoever keeps one elsewhere names that place here.
 */
export const neededFiles = createSelector(
  [
    ({ uploader }: RootState) => uploader.queue,
    ({ photoUploads }: RootState) => photoUploads,
    ({ nav }: RootState) => nav.routes,
    ({ workflowState }: RootState) => workflowState,
    ({ manageExercise }: RootState) => manageExercise.currentExercise.fileInfo,
  ],
  (...places) => [...new Set(JSON.stringify(places).match(/(?<=")(file|blob):[^"]+/g))],
);
