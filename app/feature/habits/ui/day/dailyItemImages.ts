import { imageTable } from '@/ui/media/imageTable';

/** A day of a habit by the habit's type; one that was made by a trainer shows "scheduled". */
export const habitDailyItemImages = imageTable({
  eatProtein: require('../images/dailyItem/eatProtein.png'),
  eatGoodFat: require('../images/dailyItem/eatGoodFat.png'),
  eatComplexCarb: require('../images/dailyItem/eatComplexCarb.png'),
  eatVeggie: require('../images/dailyItem/eatVeggie.png'),
  followPortionGuide: require('../images/dailyItem/followPortionGuide.png'),
  practiceEatingSlowly: require('../images/dailyItem/practiceEatingSlowly.png'),
  eatUntilAlmostFull: require('../images/dailyItem/eatUntil80.png'),
  prepareYourOwnMeal: require('../images/dailyItem/PrepareYourOwnMeals.png'),
  drinkOnlyZeroCalorieDrink: require('../images/dailyItem/OcalorieDrinks.png'),
  abstainFromAlcohol: require('../images/dailyItem/abstainFromAlcohol.png'),
  takeAMoreActiveRoute: require('../images/dailyItem/TakeStairs.png'),
  makeItEasierToWorkout: require('../images/dailyItem/makeItEasier.png'),
  doAnEnjoyableActivity: require('../images/dailyItem/enjoyableActivity.png'),
  recruitSocialSupport: require('../images/dailyItem/recruitSocialSupport.png'),
  rewardYourselfAfterAWorkout: require('../images/dailyItem/rewardYourself.png'),
  prioritizeSelfCare: require('../images/dailyItem/PrioritizeSelfCare.png'),
  celebrateAWin: require('../images/dailyItem/celebrateWin.png'),
  digitalDetoxOneHourBeforeBed: require('../images/dailyItem/digitalDetox.png'),
  practiceBedtimeRitual: require('../images/dailyItem/practiceBedtimeRitual.png'),
  scheduled: require('../images/dailyItem/scheduledHabit.png'),
  tracked: require('../images/dailyItem/tracked.png'),
});
