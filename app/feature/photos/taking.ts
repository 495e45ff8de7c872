import { POSES, type NewPhoto } from './model';

/** First what to think of, then a picture of each pose. */
const STEPS = ['text', ...POSES] as const;
export type Step = (typeof STEPS)[number];

/** Photos of a day that are being taken. */
export interface Taking {
  step: Step;
  photos: NewPhoto[];
}

/** What is there once the step is done, with a picture or without; no step follows the last one, or the only one. */
export function goOn({ step, photos }: Taking, isOnlyStep: boolean, fileInfo?: NewPhoto['fileInfo']) {
  const next: Step | undefined = isOnlyStep ? undefined : STEPS[STEPS.indexOf(step) + 1];
  return { step: next, photos: fileInfo && step !== 'text' ? [...photos, { pose: step, fileInfo }] : photos };
}
