import { POSES, type NewPhoto, type Pose } from './model';

/** First what to think of, then a picture of each pose. */
const STEPS = ['text', ...POSES] as const;
export type Step = (typeof STEPS)[number];

/** Photos of a day that are being taken. */
export interface Taking {
  step: Step;
  photos: NewPhoto[];
}

/** Goes on after those that were taken before a restart. With a pose it is that one's turn, taken before or not. */
export function begin(photos: NewPhoto[] = [], pose?: Pose): Taking {
  if (pose) return { photos: photos.filter((photo) => photo.pose !== pose), step: pose };
  const last = photos.at(-1);
  return { photos, step: (last && STEPS[STEPS.indexOf(last.pose) + 1]) ?? 'text' };
}

/** What is there once the step is done, with a picture or without; no step follows the last one, or the only one. */
export function goOn({ step, photos }: Taking, isOnlyStep: boolean, fileInfo?: NewPhoto['fileInfo']) {
  const next: Step | undefined = isOnlyStep ? undefined : STEPS[STEPS.indexOf(step) + 1];
  return { step: next, photos: fileInfo && step !== 'text' ? [...photos, { pose: step, fileInfo }] : photos };
}
