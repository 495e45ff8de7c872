/*
 * Holds the wording for calorie and macro figures and for the details of single meals, as constant
 * objects with literal types. The connection error comes from the shared dialogs, so rewording it
 * there changes it here too.
 */
import { dialogs } from './dialogs';

/**
 * 'Synced from' and 'Syncing from' stop before the tracker's name and have no trailing space, so
 * joining 'Fitbit' straight on would run the words together.
 */
export const meals = {
  caloriesText: 'Calories',
  eatenText: 'Eaten',
  goalText: 'Goal',
  remainingText: 'Remaining',
  macrosText: 'Macros',
  proteinText: 'Protein',
  fatText: 'Fat',
  carbsText: 'Carbs',
  fiberText: 'Fiber',
  sodiumText: 'Sodium',
  sugarText: 'Sugar',
  appSynced: 'Synced from',
  appSyncing: 'Syncing from',
  openApp: 'Open App',
  myFitnessPal: 'MyFitnessPal',
  fitbit: 'Fitbit',
  errorConnectionTitle: 'Unable to get',
  errorConnectionText: dialogs.errorNoConnection,
} as const;

/** Ids of the meal trackers, their names, and the messages that explain them to a client. Only `name` is shown. */
export const nutrition = {
  source: { fitbit: 'fitbit', mFP: 'mFP' },
  name: { fitbit: 'Fitbit', mFP: 'MyFitnessPal' },
  autoMessage: { fitbit: 'fitbitInstruction', mFP: 'mfpInstruction' },
} as const;

/**
 * The hint is cut in three so that 'ask' can be a part of its own: `messageClientDetail1`,
 * `messageYourClient`, `messageClientDetail2`. The spaces around 'ask' belong to the outer two
 * parts and must stay there.
 */
export const mealsDetail = {
  title: 'Individual Meal Details',
  notAvailableTitle: 'Details Not Available',
  notAvailableSubTitle: 'Please go to to More > Connect Apps and Devices > MyFitnessPal and share your food diary.',
  messageYourClient: 'ask',
  messageClientDetail1: 'You can ',
  messageClientDetail2: ' your client to make the food diary public so the complete food logs would be imported.',
  breakfast: 'Breakfast',
  morningSnack: 'Morning Snack',
  lunch: 'Lunch',
  afternoonSnack: 'Afternoon Snack',
  dinner: 'Dinner',
  afterDinner: 'After Dinner',
  anytime: 'Anytime',
  caloriesUnit: 'cals',
} as const;
