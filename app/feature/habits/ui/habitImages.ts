import type { ImageSourcePropType } from 'react-native';
import { imageTable } from '@/ui/media/imageTable';
import type { HabitType } from '../library';

const habitImages = imageTable<HabitType>({
  customHabit: require('@/assets/images/habits/customHabit.png'),
  eatProtein: require('@/assets/images/habits/eatProtein.png'),
  eatGoodFat: require('@/assets/images/habits/eatGoodFats.png'),
  eatComplexCarb: require('@/assets/images/habits/eatComplexCarbs.png'),
  eatVeggie: require('@/assets/images/habits/eatVeggies.png'),
  followPortionGuide: require('@/assets/images/habits/followPortionGuides.png'),
  practiceEatingSlowly: require('@/assets/images/habits/eatingSlowly.png'),
  eatUntilAlmostFull: require('@/assets/images/habits/almostFull.png'),
  prepareYourOwnMeal: require('@/assets/images/habits/prepareOwnMeals.png'),
  drinkOnlyZeroCalorieDrink: require('@/assets/images/habits/zeroCalorieDrinks.png'),
  abstainFromAlcohol: require('@/assets/images/habits/AbstainFromAlcohol.png'),
  takeAMoreActiveRoute: require('@/assets/images/habits/takeStairs.png'),
  makeItEasierToWorkout: require('@/assets/images/habits/easierToWorkout.png'),
  doAnEnjoyableActivity: require('@/assets/images/habits/enjoyableActivity.png'),
  recruitSocialSupport: require('@/assets/images/habits/socialSupport.png'),
  rewardYourselfAfterAWorkout: require('@/assets/images/habits/rewardsYourself.png'),
  prioritizeSelfCare: require('@/assets/images/habits/selfCare.png'),
  celebrateAWin: require('@/assets/images/habits/celebrateWin.png'),
  digitalDetoxOneHourBeforeBed: require('@/assets/images/habits/digitalDetox.png'),
  practiceBedtimeRitual: require('@/assets/images/habits/bedtimeRitual.png'),
});

/** A kind that the app doesn't know has none. */
export const getHabitIcon = (type: string): ImageSourcePropType | undefined =>
  (habitImages as Partial<Record<string, ImageSourcePropType>>)[type];
