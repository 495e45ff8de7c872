import { imageTable } from '@/ui/media/imageTable';

/** By the kind of the goal; `achieved` lies over the others. */
export const goalImages = imageTable({
  weightGoal: require('@/assets/images/goals/goal-weight.png'),
  nutritionGoal: require('@/assets/images/goals/goal-nutrition.png'),
  textGoal: require('@/assets/images/goals/customGoal.png'),
  fitnessGoal: require('@/assets/images/goals/fitnessGoal.png'),
  habitGoal: require('@/assets/images/goals/customHabitGoal.png'),
  achieved: require('@/assets/images/goals/goal-done.png'),
});

export const goalTileImages = imageTable({
  options: require('./images/ic_options.png'),
  longestStreak: require('./images/longestStreak.png'),
});
