import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '@/root/types';

const known = new WeakMap<object, string[]>();

/** Each part of the state is looked through once: of a form in which somebody types, only what has changed. */
function addressesIn(value: unknown): string[] {
  if (typeof value === 'string') return /^(file|blob):/.test(value) ? [value] : [];
  if (typeof value !== 'object' || value === null) return [];
  const found = known.get(value) ?? Object.values(value).flatMap(addressesIn);
  known.set(value, found);
  return found;
}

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
  (...places) => [...new Set(places.flatMap(addressesIn))],
);
