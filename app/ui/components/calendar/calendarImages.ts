import { imageTable } from '../../media/imageTable';
import {
  appointmentIcons,
  bodyStatsIcons,
  cardioIcons,
  habitIcons,
  nutritionIcons,
  photoIcons,
  type StatusIcons,
  workoutIcons,
} from '../../media/statusIcons';
import { habitTargetIcons, targetIconImages } from '../../media/targetIcons';

const fms: StatusIcons = {
  icon: require('./images/icFmsScheduled.png'),
  trackedIcon: require('./images/icFmsTracked.png'),
};

/** Small pictures before the figures in the second line of a row. */
const subtitleElementImages = imageTable({
  comments: require('./images/subtitleElements/rpe-difficulty.png'),
  distance: require('./images/subtitleElements/rpe-difficulty_3.png'),
  time: require('./images/subtitleElements/rpe-difficulty_2.png'),
  rpe: require('./images/subtitleElements/rpe-difficulty_4.png'),
});

const { nutrition: meals, ...targetIcons } = targetIconImages;

export const calendarImages = {
  workout: workoutIcons,
  cardio: cardioIcons,
  bodyStats: bodyStatsIcons,
  photos: photoIcons,
  meals: nutritionIcons,
  habit: habitIcons,
  appointment: appointmentIcons,
  fms,
  targetIcons: { ...targetIcons, meals, habit: habitTargetIcons },
  subtitleElements: subtitleElementImages,
};
