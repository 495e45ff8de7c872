import { imageTable } from '@/ui/media/imageTable';

/** Of the summary of a client. */
export const profileImages = imageTable({
  call: require('./images/ic_call.png'),
  send: require('./images/ic_send.png'),
  message: require('./images/ic_msg.png'),
  skype: require('./images/ic_actionmenu-skype.png'),
  oneWay: require('./images/ic_oneWayMsg.png'),
  twoWay: require('./images/ic_twoWayMsg.png'),
  noMsg: require('./images/ic_noMsg.png'),
  withSignIn: require('./images/ic_withSignIn.png'),
  noSignIn: require('./images/ic_noSignIn.png'),
  lastSignIn: require('./images/ic_lastSignIn.png'),
  latestMsg: require('./images/ic_latestMsg.png'),
  latestResponse: require('./images/ic_latestResponse.png'),
  pending: require('./images/ic_pending.png'),
  deactivated: require('./images/ic_archive.png'),
  totalWorkout: require('./images/ic_workout.png'),
  totalCardio: require('./images/ic_cardio.png'),
  location: require('./images/location.png'),
  trainer: require('./images/trainer.png'),
});

export const connectedAppImages = imageTable({
  fitbit: require('./images/fitbit.png'),
  mfp: require('./images/myFitnessPal.png'),
  appleWatch: require('./images/appleWatch.png'),
  withings: require('./images/withings.png'),
});
