import { imageTable } from '@/ui/media/imageTable';

/** Of the summary of a client. */
export const profileImages = imageTable({
  call: require('../images/profile/ic_call.png'),
  send: require('../images/profile/ic_send.png'),
  message: require('../images/profile/ic_msg.png'),
  skype: require('../images/profile/ic_actionmenu-skype.png'),
  video: require('../images/profile/ic_video.png'),
  oneWay: require('../images/profile/ic_oneWayMsg.png'),
  twoWay: require('../images/profile/ic_twoWayMsg.png'),
  noMsg: require('../images/profile/ic_noMsg.png'),
  withSignIn: require('../images/profile/ic_withSignIn.png'),
  noSignIn: require('../images/profile/ic_noSignIn.png'),
  lastSignIn: require('../images/profile/ic_lastSignIn.png'),
  latestMsg: require('../images/profile/ic_latestMsg.png'),
  latestResponse: require('../images/profile/ic_latestResponse.png'),
  pending: require('../images/profile/ic_pending.png'),
  deactivated: require('../images/profile/ic_archive.png'),
  totalWorkout: require('../images/profile/ic_workout.png'),
  totalCardio: require('../images/profile/ic_cardio.png'),
  location: require('../images/profile/location.png'),
  trainer: require('../images/profile/trainer.png'),
});

export const connectedAppImages = imageTable({
  fitbit: require('../images/profile/fitbit.png'),
  mfp: require('../images/profile/myFitnessPal.png'),
  appleWatch: require('../images/profile/appleWatch.png'),
  withings: require('../images/profile/withings.png'),
});
