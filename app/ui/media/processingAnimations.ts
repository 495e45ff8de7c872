import done from '@/assets/animations/done.json';
import gears from '@/assets/animations/gears.json';

/** What plays while a video is worked on, and once when something is completed. */
export const processingAnimations = { compressing: gears, processing: gears, completed: done };
