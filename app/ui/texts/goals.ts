/*
 * Provides the wording for goals and habits: menus, delete confirmations, entry forms, meal
 * tracking choices, and habit scheduling and progress. The texts are nested by screen or dialog,
 * so a caller picks a branch and reads its title, description or button from there. Everything is
 * fixed at load and nothing is computed. The one value not written here is the habit help link,
 * which comes from the configuration, so importing these texts loads that module too.
 */
import { habitHelpLink } from '@/core/config';

/**
 * The keys noTracking, trackWithMFP and trackWithFitbit match the tracking values in connectApps,
 * so such a value can be used as an index: 'trackWithMFP' finds the explanation in `nutrition` and
 * the title 'Track Meals via MyFitnessPal' in `mealTrackingType`. The values 'trackWithAppleWatch'
 * and 'trackWithWithings' have no entry in either, so handle them before a lookup. Both objects
 * also hold headings beside the choices, so looping over their keys yields more than tracking
 * types. Numbers such as five goals or 4-12 weeks are wording; no limit is enforced here.
 */
export const goals = {
  menu: {
    delete: 'Delete',
    edit: 'Edit',
    cancel: 'Cancel',
    update: 'Update Progress',
    addWeight: 'Add Weight',
  },
  confirmDelete: {
    title: 'Delete this goal?',
    message: 'This cannot be undone',
    cancel: 'Cancel',
    delete: 'Delete',
  },
  addGoalAction: '+ Add New Goal',
  addGoalHabit: '+ ADD NEW',
  addNew: {
    fitnessGoal: { title: 'Fitness Goal', description: 'Specify a body weight or custom goal.' },
    weightGoal: { title: 'Add body weight goal', description: 'Set a body weight to reach.' },
    nutritionGoal: {
      title: 'Daily Nutrition Goal',
      description: 'Set calories and macro goals for daily meal tracking.',
    },
    textGoal: { title: 'Add custom goal', description: 'Describe a goal in your own words.' },
    habitGoal: { title: 'Habit', description: 'Pick a predefined habit or specify a custom one.' },
  },
  custom: {
    title: 'Custom Goal',
    placeholder: 'Name of goal',
    instructions: 'This can be an abstract goal like “Be more flexible”, or long-term goals “Lose 20 lbs”.',
    moreThanFiveGoalsTitle: 'That’s a lot to focus on.',
    moreThanFiveGoalsContent:
      'Narrow down the number of goals for your clients so they can stay focused on achieving them.',
  },
  weight: {
    title: 'Weight Goal',
    instructions:
      'Break long term goals into smaller milestones. Set a 4-12 week goal here so your clients can quickly hit their goal and continue to feel motivated. Add long term goals as custom goals.',
    weightLabel: 'Current Weight',
    goalLabel: 'Goal Weight',
    addEntry: 'Add new weight entry',
    weightLoading: 'Looking for last body weight entry...',
  },
  /** The last three by the way in which a client's meals are tracked. */
  nutrition: {
    title: 'Nutrition Goal',
    nutritionHeader: 'Daily Nutrition Goal',
    mealTrackingHeader: 'Meal Tracking and Compliance',
    noTracking: 'Clients do not track any meals and no compliance score is calculated.',
    trackWithMFP:
      'Client will get a notification to enter macro numbers into MyFitnessPal manually and track their meals. Weekly nutrition compliance is calculated.',
    trackWithFitbit:
      'Nutrition goal is automatically synced into the FitBit app. Weekly nutrition compliance is calculated.',
  },
  goalType: {
    title: 'Goal Type',
    calorieOnly: 'Calories Only',
    protein: 'Calories and Protein',
    fullMacros: 'Calories and Full Macros',
  },
  mealTrackingType: {
    title: 'Meal Tracking',
    noTracking: {
      title: 'Follow Meal Plan (No Meal Tracking)',
      description: 'Nutrition compliance will not be measured.',
      short: 'Follow Meal Plan',
    },
    trackWithMFP: {
      title: 'Track Meals via MyFitnessPal',
      description: 'Client will track their meals with MyFitnessPal',
      short: 'via MyFitnessPal',
    },
    trackWithFitbit: {
      title: 'Track Meals via Fibit',
      description: 'Client will track their meals with FitBit',
      short: 'via FitBit',
    },
  },
  macros: { percent: { error: 'Percentage must equal 100%' } },
  allGoals: { title: 'All Goals' },
  archivedCustomGoal: {
    title: 'You accomplished this goal.',
    content: 'Awesome job. Now on to the next goal!',
  },
} as const;

/**
 * The key nutrtionPortionGuides occurs twice with different shapes: under `title` it is a heading
 * string, at the top level an object of form labels. Apart from headerTitle, the strings in
 * `title` are section headings stored in capitals. The \n in alertSubText separates the warning
 * that all scheduled dates go from the advice to edit the habit for dropping single days. 'Days'
 * carries no number and has no singular form, so the count comes from the caller. The banner's url
 * is passed through unchanged from the configuration.
 */
export const habit = {
  banner: {
    text: 'Hint: focus on 3 or fewer habits at a time and practice them for at least 6 weeks to cement them in.',
    moreButton: 'More..',
    url: habitHelpLink,
  },
  title: {
    headerTitle: 'Add New Habit',
    masterCustom: 'CUSTOM HABITS',
    hq: 'HABIT LIBRARY',
    nutrtionPortionGuides: 'NUTRITION PORTION GUIDES',
    nutrition: 'NUTRITION',
    activeLiving: 'ACTIVE LIVING / MOVEMENT',
    mindfulness: 'MINDFULNESS',
    sleep: 'SLEEP',
  },
  nutrtionPortionGuides: {
    numberOfMeals: 'Number of meals',
    handFistPortionGuide: 'Hand/Fist Portion Guides',
    showHandFistPortionGuide: 'Show Hand/Fist Portion Guide',
    showHandFistPortionGuideDescription:
      'While tracking this habit, a hand/fist portion guide is displayed for guidance.',
    carbs: 'Carbs',
    protein: 'Protein',
    fat: 'Fat',
    veggies: 'Veggies',
  },
  practice: {
    whenToPractice: 'When to Practice',
    startDate: 'Start Date',
    duration: 'Duration',
    daysOfTheWeek: 'Days of the week',
  },
  track: {
    alertText: 'Delete entire habit?',
    alertSubText: 'This will remove all dates scheduled.\nTo drop certain days, edit the habit.',
  },
  error: {
    alreadyScheduledTitle: 'Habit already scheduled',
    alreadyScheduledDescription:
      'The same habit has already been scheduled.  Start this block later, or extend the other block’s end date.',
  },
  complete: 'COMPLETE',
  progress: {
    percentage: 'Precentage completion',
    longestStreak: 'Longest Streak',
    totalCompleted: 'Total Completed',
    days: 'Days',
  },
} as const;
