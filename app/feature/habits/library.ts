import { lessonHabits, portionHabits } from '@/ui/texts/habitLibrary';
import { lessonMedia, type LessonMedia } from './lessonMedia';

/** The kinds of habits that every business has. The values are stored and sent; some differ from their names. */
export const HABIT_TYPES = {
  customHabit: 'customHabit',
  eatProtein: 'eatProtein',
  eatGoodFats: 'eatGoodFat',
  eatComplexCarbs: 'eatComplexCarb',
  eatVeggies: 'eatVeggie',
  followPortionGuides: 'followPortionGuide',
  practiceEatingSlowly: 'practiceEatingSlowly',
  eatUntilAlmostFull: 'eatUntilAlmostFull',
  prepareYourOwnMeal: 'prepareYourOwnMeal',
  drinkOnlyZeroCalorieDrinks: 'drinkOnlyZeroCalorieDrink',
  abstainFromAlcohol: 'abstainFromAlcohol',
  takeAMoreActiveRoute: 'takeAMoreActiveRoute',
  makeItEasierToWorkout: 'makeItEasierToWorkout',
  doAnEnjoyableActivity: 'doAnEnjoyableActivity',
  recruitSocialSupport: 'recruitSocialSupport',
  rewardYourselfAfterAWorkout: 'rewardYourselfAfterAWorkout',
  prioritizeSelfCare: 'prioritizeSelfCare',
  celebrateAWin: 'celebrateAWin',
  digitalDetoxOneHourBeforeBed: 'digitalDetoxOneHourBeforeBed',
  practiceBedtimeRitual: 'practiceBedtimeRitual',
} as const;
export type HabitType = (typeof HABIT_TYPES)[keyof typeof HABIT_TYPES];

export const HABIT_CATEGORIES = {
  customHabit: 'customHabit',
  nutritionPortionGuides: 'nutritionPortionGuides',
  nutrition: 'nutrition',
  activeLiving: 'activeLiving',
  mindfulness: 'mindfulness',
  sleep: 'sleep',
} as const;
export type HabitCategory = keyof typeof HABIT_CATEGORIES;

/** What a habit counts by the measure of a hand. */
export interface PortionSettings {
  showCarbs: boolean;
  showProtein: boolean;
  showFats: boolean;
  showVeggies: boolean;
}

export interface FoodGroup {
  title: string;
  /** Typical foods of the group, or how they are bought. */
  example?: string;
}

interface HabitLibraryItem {
  type: string;
  title: string;
  /** Of portion guides alone, for the trainer. */
  description?: string;
  settings?: PortionSettings;
  examples?: readonly FoodGroup[];
  /** Of lessons. */
  summaryTrainer?: string;
  summaryClient?: string;
  media?: LessonMedia;
}

interface HabitLibraryCategory {
  category: HabitCategory;
  /** Absent for the custom habit, which stands alone. */
  title?: string;
  items: HabitLibraryItem[];
}

const NO_PORTIONS: PortionSettings = { showCarbs: false, showProtein: false, showFats: false, showVeggies: false };

const portions = (type: keyof typeof portionHabits, settings: Partial<PortionSettings>): HabitLibraryItem => ({
  type,
  ...portionHabits[type],
  settings: { ...NO_PORTIONS, ...settings },
});
const lessons = (...types: (keyof typeof lessonHabits)[]): HabitLibraryItem[] =>
  types.map((type) => ({ type, ...lessonHabits[type], media: lessonMedia(type) }));

export const LIST: readonly HabitLibraryCategory[] = [
  { category: 'customHabit', items: [{ type: HABIT_TYPES.customHabit, title: 'Custom Habit' }] },
  {
    category: 'nutritionPortionGuides',
    title: 'Nutrition Portion Guides',
    items: [
      portions(HABIT_TYPES.eatProtein, { showProtein: true }),
      portions(HABIT_TYPES.eatGoodFats, { showFats: true }),
      portions(HABIT_TYPES.eatComplexCarbs, { showCarbs: true }),
      portions(HABIT_TYPES.eatVeggies, { showVeggies: true }),
      portions(HABIT_TYPES.followPortionGuides, {
        showCarbs: true,
        showProtein: true,
        showFats: true,
        showVeggies: true,
      }),
    ],
  },
  {
    category: 'nutrition',
    title: 'Nutrition',
    items: lessons(
      HABIT_TYPES.practiceEatingSlowly,
      HABIT_TYPES.eatUntilAlmostFull,
      HABIT_TYPES.prepareYourOwnMeal,
      HABIT_TYPES.drinkOnlyZeroCalorieDrinks,
      HABIT_TYPES.abstainFromAlcohol,
    ),
  },
  {
    category: 'activeLiving',
    title: 'Active Living / Movement',
    items: lessons(
      HABIT_TYPES.takeAMoreActiveRoute,
      HABIT_TYPES.makeItEasierToWorkout,
      HABIT_TYPES.doAnEnjoyableActivity,
      HABIT_TYPES.recruitSocialSupport,
      HABIT_TYPES.rewardYourselfAfterAWorkout,
    ),
  },
  {
    category: 'mindfulness',
    title: 'Mindfulness',
    items: lessons(HABIT_TYPES.prioritizeSelfCare, HABIT_TYPES.celebrateAWin),
  },
  {
    category: 'sleep',
    title: 'Sleep',
    items: lessons(HABIT_TYPES.digitalDetoxOneHourBeforeBed, HABIT_TYPES.practiceBedtimeRitual),
  },
];

const byType = new Map(LIST.flatMap(({ items }) => items).map((item) => [item.type, item]));

/** A type that the app doesn't know has no texts. */
export const getHabitByType = (type: string): HabitLibraryItem => byType.get(type) ?? { type: '', title: '' };
export const isPortionGuide = (type: string) => getHabitByType(type).settings !== undefined;
export const getNutritionSettings = (type: string) => getHabitByType(type).settings ?? NO_PORTIONS;

/** Also the names under which a plan keeps its portions. */
export const NUTRITION_PORTION_TYPE = { CARBS: 'carbs', PROTEIN: 'protein', FAT: 'fat', VEGGIES: 'veggies' } as const;
export type PortionKind = (typeof NUTRITION_PORTION_TYPE)[keyof typeof NUTRITION_PORTION_TYPE];

const NUTRITION_PORTION_UNIT: Record<PortionKind, { singular: string; plural: string }> = {
  carbs: { singular: 'hand cup', plural: 'hand cups' },
  protein: { singular: 'palm', plural: 'palms' },
  fat: { singular: 'thumb', plural: 'thumbs' },
  veggies: { singular: 'fist', plural: 'fists' },
};

export const getPortionUnit = (kind: PortionKind, count: number) =>
  NUTRITION_PORTION_UNIT[kind][count > 1 ? 'plural' : 'singular'];
