import type { ImageSourcePropType } from 'react-native';
import { imageTable } from './imageTable';

/** `icon` stands for a scheduled item, `trackedIcon` for a done one. */
export interface StatusIcons {
  icon: ImageSourcePropType;
  trackedIcon: ImageSourcePropType;
}

export const cardioIcons: StatusIcons = {
  icon: require('@/assets/images/status/icCardioScheduled.png'),
  trackedIcon: require('@/assets/images/status/icCariotracked.png'),
};

export const workoutIcons: StatusIcons = {
  icon: require('@/assets/images/status/icScheduledworkout.png'),
  trackedIcon: require('@/assets/images/status/icWorkoutTracked.png'),
};

export const photoIcons: StatusIcons = {
  icon: require('@/assets/images/status/icProgressphotoscheduled.png'),
  trackedIcon: require('@/assets/images/status/icPhotoTracked.png'),
};

export const bodyStatsIcons: StatusIcons = {
  icon: require('@/assets/images/status/icStatscheduled.png'),
  trackedIcon: require('@/assets/images/status/icStatsTracked.png'),
};

export const nutritionIcons: StatusIcons = {
  icon: require('@/assets/images/status/icNutrition.png'),
  trackedIcon: require('@/assets/images/status/icNutrition.png'),
};

export const habitIcons: StatusIcons = {
  icon: require('@/assets/images/status/icHabitScheduled.png'),
  trackedIcon: require('@/assets/images/status/icHabitTracked.png'),
};

export const appointmentIcons: StatusIcons = {
  icon: require('@/assets/images/status/icAppointment.png'),
  trackedIcon: require('@/assets/images/status/icAppointment.png'),
};

/** @public */
export const statusIcons = {
  cardioIcons,
  workoutIcons,
  photoIcons,
  bodyStatsIcons,
  nutritionIcons,
  habitIcons,
  appointmentIcons,
};

/** Large ones, for the panel of an item that is planned. */
export const scheduledImages = imageTable({
  bodyStats: require('@/assets/images/scheduled/bodyStats.png'),
  fms: require('@/assets/images/scheduled/fms.png'),
  photos: require('@/assets/images/scheduled/photos.png'),
});
