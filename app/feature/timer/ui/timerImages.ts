import { imageTable } from '@/ui/media/imageTable';

export const timerImages = imageTable({
  lock: require('@/assets/images/timer/icLock.png'),
  unlock: require('@/assets/images/timer/icSwipe.png'),
  next: require('@/assets/images/timer/icNextExer.png'),
  pause: require('@/assets/images/timer/icPause.png'),
  previous: require('@/assets/images/timer/icPreviExer.png'),
  stop: require('@/assets/images/timer/icStopExer.png'),
  resume: require('@/assets/images/timer/icResume.png'),
  swipe: require('@/assets/images/timer/fastForward.png'),
});
