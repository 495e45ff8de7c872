import { imageTable } from '@/ui/media/imageTable';

export const previewImages = imageTable({
  scheduled: require('../images/preview/scheduled.png'),
  tracked: require('../images/preview/tracked.png'),
  inlineRest: require('../images/preview/inlineRest.png'),
  repeat: require('../images/preview/repeat.png'),
  link: require('../images/preview/link.png'),
  queued: require('../images/preview/queued.png'),
});

export const workoutTypeImages = imageTable({
  workoutRegular: require('../images/preview/regular.png'),
  workoutCircuit: require('../images/preview/circuit.png'),
  workoutInterval: require('../images/preview/interval.png'),
  workoutVideo: require('../images/preview/video.png'),
});
