import type { ImageSourcePropType } from 'react-native';
import { imageTable } from '@/ui/media/imageTable';
import type { ActivityBadge } from '../sentences';

const images = imageTable({
  workoutBest: require('./images/workout-PB.png'),
  workoutMissed: require('./images/workout-missed.png'),
  workoutCompleted: require('./images/workout-completed.png'),
  workoutComment: require('./images/workout-comment.png'),
  cardioBest: require('./images/cardio-PB.png'),
  cardioMissed: require('./images/cardio-missed.png'),
  cardioCompleted: require('./images/cardio-completed.png'),
  cardioComment: require('./images/cardio-comment.png'),
  done: require('./images/other-completed.png'),
  goalHit: require('./images/goalHit.png'),
  alert: require('./images/icon-alert.png'),
  pay: require('./images/icon-pay.png'),
  facebook: require('./images/icon-facebook.png'),
  fitbit: require('./images/icon-fibit.png'),
  mFP: require('./images/icon-mfp.png'),
  withings: require('./images/icon-nokia.png'),
});

const APPS: Readonly<Record<string, ImageSourcePropType>> = {
  facebook: images.facebook,
  fitbit: images.fitbit,
  mFP: images.mFP,
  withings: images.withings,
};
const KINDS: Readonly<Record<string, ImageSourcePropType>> = {
  bodyStats: images.done,
  progressPhoto: images.done,
  habit: images.done,
  failed: images.alert,
  payment: images.pay,
  nutrition: images.goalHit,
  goal: images.goalHit,
  commentWorkout: images.workoutComment,
  commentCardio: images.cardioComment,
};

/** What lies over the corner of a client's picture; some kinds have nothing. */
export function findBadgeImage({ type, status, hasPersonalBest }: ActivityBadge): ImageSourcePropType | undefined {
  if (type === 'workout')
    return hasPersonalBest ? images.workoutBest : status === 'missed' ? images.workoutMissed : images.workoutCompleted;
  if (type === 'cardio')
    return hasPersonalBest ? images.cardioBest : status === 'missed' ? images.cardioMissed : images.cardioCompleted;
  return type === 'thirdPartyConnect' ? APPS[status ?? ''] : KINDS[type];
}
