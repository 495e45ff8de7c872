import type { ImageSourcePropType } from 'react-native';

/** By the id of the built-in cardio exercise. A business's own exercises have no picture here. */
type CardioImages = Readonly<Record<number, ImageSourcePropType>>;

export const cardioImages: CardioImages & Record<'tracked' | 'checkedIn', ImageSourcePropType> = {
  132: require('@/assets/images/cardioExercises/elliptical.png'),
  134: require('@/assets/images/cardioExercises/stairclimber.png'),
  135: require('@/assets/images/cardioExercises/rower.png'),
  136: require('@/assets/images/cardioExercises/walking.png'),
  137: require('@/assets/images/cardioExercises/running.png'),
  243: require('@/assets/images/cardioExercises/cycling.png'),
  327: require('@/assets/images/cardioExercises/general.png'),
  tracked: require('@/assets/images/cardioExercises/tracked.png'),
  checkedIn: require('@/assets/images/cardioExercises/tracked.png'),
};

export const calendarIcons: CardioImages & Record<'noExercise', ImageSourcePropType> = {
  132: require('@/assets/images/cardioExercises/icon-elliptical.png'),
  134: require('@/assets/images/cardioExercises/icon-stair-climber.png'),
  135: require('@/assets/images/cardioExercises/icon-rower.png'),
  136: require('@/assets/images/cardioExercises/icon-walking.png'),
  137: require('@/assets/images/cardioExercises/icon-running.png'),
  243: require('@/assets/images/cardioExercises/icon-cycling.png'),
  327: require('@/assets/images/cardioExercises/icon-general.png'),
  noExercise: require('@/assets/images/cardioExercises/icon-general.png'),
};

export const cardioDetailIcons: CardioImages = {
  132: require('@/assets/images/cardioExercisesDetails/ic_elliptical.png'),
  134: require('@/assets/images/cardioExercisesDetails/ic_stairclimber.png'),
  135: require('@/assets/images/cardioExercisesDetails/ic_rower.png'),
  136: require('@/assets/images/cardioExercisesDetails/ic_walking.png'),
  137: require('@/assets/images/cardioExercisesDetails/ic_running.png'),
  243: require('@/assets/images/cardioExercisesDetails/ic_cycling.png'),
  327: require('@/assets/images/cardioExercisesDetails/ic_general.png'),
};

export const cardioThumbIcons: CardioImages = {
  132: require('@/assets/images/cardioExercisesIcons/elliptical-thumb.png'),
  134: require('@/assets/images/cardioExercisesIcons/stairclimber-thumb.png'),
  135: require('@/assets/images/cardioExercisesIcons/rowing-thumb.png'),
  136: require('@/assets/images/cardioExercisesIcons/walking-thumb.png'),
  137: require('@/assets/images/cardioExercisesIcons/running-thumb.png'),
  243: require('@/assets/images/cardioExercisesIcons/cycling-thumb.png'),
  327: require('@/assets/images/cardioExercisesIcons/general-thumb.png'),
};
