import { imageTable } from './imageTable';

export const targetIconImages = imageTable({
  bodyStats: require('@/assets/images/targetIcons/body-weight.png'),
  cardio: require('@/assets/images/targetIcons/custom-goal.png'),
  fms: require('@/assets/images/targetIcons/fms.png'),
  workout: require('@/assets/images/targetIcons/kettlebell-only.png'),
  photos: require('@/assets/images/targetIcons/photos.png'),
  nutrition: require('@/assets/images/targetIcons/on-white.png'),
  appointment: require('@/assets/images/targetIcons/calendar-regular.png'),
});

/** By the type of the habit. */
export const habitTargetIcons = imageTable({
  customHabit: require('@/assets/images/targetIcons/habits/customHabit.png'),
  eatProtein: require('@/assets/images/targetIcons/habits/eatProtein.png'),
  eatGoodFat: require('@/assets/images/targetIcons/habits/eatGoodFat.png'),
  eatComplexCarb: require('@/assets/images/targetIcons/habits/eatComplexCarb.png'),
  eatVeggie: require('@/assets/images/targetIcons/habits/eatVeggie.png'),
  followPortionGuide: require('@/assets/images/targetIcons/habits/followPortionGuide.png'),
  practiceEatingSlowly: require('@/assets/images/targetIcons/habits/practiceEatingSlowly.png'),
  eatUntilAlmostFull: require('@/assets/images/targetIcons/habits/almostFull.png'),
  prepareYourOwnMeal: require('@/assets/images/targetIcons/habits/prepareYourOwnMeal.png'),
  drinkOnlyZeroCalorieDrink: require('@/assets/images/targetIcons/habits/drinkOnlyZeroCalorieDrink.png'),
  abstainFromAlcohol: require('@/assets/images/targetIcons/habits/abstainFromAlcohol.png'),
  takeAMoreActiveRoute: require('@/assets/images/targetIcons/habits/takeAMoreActiveRoute.png'),
  makeItEasierToWorkout: require('@/assets/images/targetIcons/habits/makeItEasierToWorkout.png'),
  doAnEnjoyableActivity: require('@/assets/images/targetIcons/habits/doAnEnjoyableActivity.png'),
  recruitSocialSupport: require('@/assets/images/targetIcons/habits/recruitSocialSupport.png'),
  rewardYourselfAfterAWorkout: require('@/assets/images/targetIcons/habits/rewardYourselfAfterAWorkout.png'),
  prioritizeSelfCare: require('@/assets/images/targetIcons/habits/prioritizeSelfCare.png'),
  celebrateAWin: require('@/assets/images/targetIcons/habits/celebrateAWin.png'),
  digitalDetoxOneHourBeforeBed: require('@/assets/images/targetIcons/habits/digitalDetoxOneHourBeforeBed.png'),
  practiceBedtimeRitual: require('@/assets/images/targetIcons/habits/practiceBedtimeRitual.png'),
});
