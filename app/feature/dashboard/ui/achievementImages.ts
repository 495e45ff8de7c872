import type { ImageSourcePropType } from 'react-native';
import type { AchievementIcon } from '../achievements';

export const achievementImages: Record<AchievementIcon, ImageSourcePropType> = {
  heaviestRM: require('./images/achievements/achievements_heaviest_rm.png'),
  maxTotalVolume: require('./images/achievements/achievements_max_total_volume.png'),
  maxReps: require('./images/achievements/achievements_max_reps.png'),
  fastestRun: require('./images/achievements/achievements_fastest_run.png'),
  longestRun: require('./images/achievements/achievements_longest_run.png'),
  longestTime: require('./images/achievements/achievements_longest_time.png'),
  fastestTime: require('./images/achievements/achievements_fastest_time.png'),
  heaviestWeight: require('./images/achievements/achievements_heaviest_weight.png'),
  heaviest1RM: require('./images/achievements/achievements_heaviest_1_rm.png'),
  heaviest3RM: require('./images/achievements/achievements_heaviest_3_rm.png'),
  heaviest5RM: require('./images/achievements/achievements_heaviest_5_rm.png'),
  heaviest10RM: require('./images/achievements/achievements_heaviest_10_rm.png'),
  goalHit: require('./images/achievements/achievements_goal_hit.png'),
  goalWeight: require('./images/achievements/achievements_goal_weight.png'),
  firstWorkout: require('./images/achievements/achievements_first_workout.png'),
  firstActivity: require('./images/achievements/achievements_first_activity.png'),
  personalBest: require('./images/achievements/achievements_personal_best.png'),
  habitsStreaks: require('./images/achievements/achievements_habits_streaks.png'),
};
