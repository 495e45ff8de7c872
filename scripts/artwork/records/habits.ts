/*
 * Derives three sets of habit icons from one table, so that a habit has the same shape wherever it
 * appears. Each row holds the shape and three file names, and each of the first three groups picks
 * one name column and pairs it with the shape. The names are written out because they follow no
 * rule: one row has 'takeStairs' in lists but 'TakeStairs' on the card.
 */
import type { Group, Source } from '../model';
import { DONE } from './dailyItems';

/** A habit's shape, and its file among the calendar's target icons, in lists, and large on the day's card. */
const HABITS: readonly (readonly [shape: Source, target: string, list: string, card: string])[] = [
  ['leaf', 'customHabit', 'customHabit', 'scheduledHabit'],
  ['egg', 'eatProtein', 'eatProtein', 'eatProtein'],
  ['avocado', 'eatGoodFat', 'eatGoodFats', 'eatGoodFat'],
  ['grains', 'eatComplexCarb', 'eatComplexCarbs', 'eatComplexCarb'],
  ['carrot', 'eatVeggie', 'eatVeggies', 'eatVeggie'],
  ['hand-palm', 'followPortionGuide', 'followPortionGuides', 'followPortionGuide'],
  ['hourglass-medium', 'practiceEatingSlowly', 'eatingSlowly', 'practiceEatingSlowly'],
  // A per cent sign in a file's name breaks its address in the browser.
  ['bowl-food', 'almostFull', 'almostFull', 'eatUntil80'],
  ['cooking-pot', 'prepareYourOwnMeal', 'prepareOwnMeals', 'PrepareYourOwnMeals'],
  ['drop', 'drinkOnlyZeroCalorieDrink', 'zeroCalorieDrinks', 'OcalorieDrinks'],
  ['draw:habits/noAlcohol', 'abstainFromAlcohol', 'AbstainFromAlcohol', 'abstainFromAlcohol'],
  ['stairs', 'takeAMoreActiveRoute', 'takeStairs', 'TakeStairs'],
  ['sneaker-move', 'makeItEasierToWorkout', 'easierToWorkout', 'makeItEasier'],
  ['smiley', 'doAnEnjoyableActivity', 'enjoyableActivity', 'enjoyableActivity'],
  ['users-three', 'recruitSocialSupport', 'socialSupport', 'recruitSocialSupport'],
  ['gift', 'rewardYourselfAfterAWorkout', 'rewardsYourself', 'rewardYourself'],
  ['hand-heart', 'prioritizeSelfCare', 'selfCare', 'PrioritizeSelfCare'],
  ['confetti', 'celebrateAWin', 'celebrateWin', 'celebrateWin'],
  ['device-mobile-slash', 'digitalDetoxOneHourBeforeBed', 'digitalDetox', 'digitalDetox'],
  ['moon-stars', 'practiceBedtimeRitual', 'bedtimeRitual', 'practiceBedtimeRitual'],
];

/**
 * The gaps in the destructuring skip columns, so the order within a row matters. The row of 'drop'
 * gives 'drinkOnlyZeroCalorieDrink', 'zeroCalorieDrinks' and 'OcalorieDrinks' in turn. A name may
 * occur once per column, as a repeated one would replace the earlier shape.
 */
export const habits: Group[] = [
  {
    folder: 'app/assets/images/targetIcons/habits',
    color: 'grayAluminium',
    files: Object.fromEntries(HABITS.map(([shape, target]) => [target, shape])),
  },
  {
    folder: 'app/assets/images/habits',
    files: Object.fromEntries(HABITS.map(([shape, , list]) => [list, shape])),
  },
  {
    folder: 'app/feature/habits/ui/images/dailyItem',
    size: 96,
    style: 'disc',
    files: { ...Object.fromEntries(HABITS.map(([shape, , , card]) => [card, shape])), tracked: DONE },
  },
  { folder: 'app/feature/habits/ui/images', files: { 'other-tracked': { ...DONE, size: 30 } } },
];
