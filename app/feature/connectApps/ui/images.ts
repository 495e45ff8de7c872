import { imageTable } from '@/ui/media/imageTable';

export const connectAppsImages = imageTable({
  facebook: require('./images/facebook.png'),
  fitbit: require('./images/fitbit.png'),
  withings: require('./images/withings.png'),
  appleWatch: require('./images/appleWatch.png'),
  mfp: require('./images/mfp.png'),
  diaryGuide: require('./images/diaryGuide.png'),
  check: require('./images/check.png'),
  refresh: require('./images/refresh.png'),
  sleepApp: require('./images/sleepApp.png'),
});

export const connectAppsBanners = imageTable({
  facebook: require('./images/banners/facebook.png'),
  fitbit: require('./images/banners/fitbit.png'),
  withings: require('./images/banners/withings.png'),
  appleWatch: require('./images/banners/appleWatch.png'),
});

export const watchPageImages = imageTable({
  wearByDay: require('./images/watchPages/wearByDay.png'),
  chargeBeforeBed: require('./images/watchPages/chargeBeforeBed.png'),
  wearToSleep: require('./images/watchPages/wearToSleep.png'),
});
