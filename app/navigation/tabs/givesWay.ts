import type { RootState } from '@/root/types';
import { hasOpenLayers } from '@/ui/components/overlay/Layer';
import type { RouteName } from '../model';
import { Workflow } from '../workflow/selectors';

/**
 * Pages of a client that only show something, or offer a choice, and threads, which keep what is typed there. All others
 * may hold what somebody writes or measures.
 */
const SHOWING: readonly RouteName[] = [
  'AddGoal',
  'AllGoals',
  'Appointment',
  'BodyStatsInfo',
  'Cardio',
  'ClientProfile',
  'ConnectAppsAndDevices',
  'ExerciseDetails',
  'FMS',
  'FacebookApp',
  'FitbitApp',
  'FitnessGoal',
  'Graphs',
  'GroupViewAll',
  'GroupViewMembers',
  'HabitList',
  'HealthKit',
  'LiveFeedList',
  'Location',
  'Meals',
  'MessengerThread',
  'MfpApp',
  'NokiaHealthMate',
  'NotificationCenter',
  'NutritionGraph',
  'PastHabitsGoals',
  'PhotoDialog',
  'PhotoList',
  'PreviewHabit',
  'ProgressCalendar',
  'SettingsAndNotificationsClient',
  'UpcomingHabits',
  'UploaderScreen',
  'ViewProduct',
  'WorkoutDef',
  'WorkoutTracker',
];

/**
 * Whether all pages above the main screen may close without a question. A workout or form under way is a workflow, and
 * whoever has opened a sheet, dialog or menu is about to do something with it.
 */
export const givesWay = (state: RootState): boolean =>
  Workflow.routeState(state) === null &&
  !hasOpenLayers() &&
  state.nav.routes.slice(1).every(({ routeName }) => SHOWING.includes(routeName));
