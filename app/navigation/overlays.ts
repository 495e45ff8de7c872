import * as User from '@/base/account/selectors';
import type { RootState } from '@/root/types';
import type { RouteName } from './model';
import type { TabState } from './tabs/reducer';

// What floats above every screen, and when.

const MESSENGER_ROUTES: readonly RouteName[] = [
  'MessengerThread',
  'MessengerNotifications',
  'MessengerPrivateThreads',
  'ImportWorkoutScreen',
  'CommentDialog',
];
/** Screens and tabs of a client. */
const WITHOUT_TALKING_HEAD: readonly string[] = [
  'Messenger',
  'More',
  'ExerciseDetails',
  'PhotoDialog',
  'Graphs',
  'WorkoutInterval',
  'LoginScreen',
  'LoginSequence',
  'CardioTimerTracker',
  'Tos',
];
const WITHOUT_TAB_BAR: readonly RouteName[] = [
  'BodyStatsInfo',
  'WorkoutTracker',
  'Cardio',
  'WorkoutDef',
  'CardioTimerTracker',
  'CardioInputsData',
  'PreviewHabit',
  'ProgressCalendar',
  'Meals',
  'NutritionGraph',
];
const TABS_WITHOUT_ADD_BUTTON: readonly string[] = ['Messenger', 'More'];

const isClientMain = (routeName?: RouteName) => routeName === 'Main' || routeName === 'SessionMain';
const shownRoute = ({ nav }: RootState) => nav.routes[nav.index];
const tabOf = (tabs?: TabState) => tabs?.routes?.[tabs.index]?.routeName ?? '';

/** The client whose attachments are on screen. The profile keeps its tab among its params. */
export function attachmentsInView(state: RootState): number | null {
  const route = shownRoute(state);
  const isShown = route?.routeName === 'Profile' && route.params?.tab === 'Attachments';
  return isShown ? Number(route.params?.id) : null;
}
export const showForAttachment = (state: RootState): boolean => attachmentsInView(state) !== null;
export const showForClientList = (state: RootState): boolean =>
  User.allowManagclient(state) === true &&
  shownRoute(state)?.routeName === 'TrainerMain' &&
  tabOf(state.mainScreenNav.trainer) === 'Clients';

/** A trainer inside a client's account sees it by the tab that was last saved for a client. */
export const addButtonVisible = (state: RootState): boolean =>
  !TABS_WITHOUT_ADD_BUTTON.includes(tabOf(state.mainScreenNav.client)) &&
  (isClientMain(shownRoute(state)?.routeName) || showForAttachment(state) || showForClientList(state));

/** The menu in which a trainer switches between accounts. */
export const menuButtonVisible = (state: RootState): boolean =>
  addButtonVisible(state) || shownRoute(state)?.routeName === 'TrainerMain';

/** The client's trainer, always at hand. */
export function talkingHeadVisible(state: RootState): boolean {
  const routeName = shownRoute(state)?.routeName;
  if (!routeName || MESSENGER_ROUTES.includes(routeName) || WITHOUT_TALKING_HEAD.includes(routeName)) return false;
  const tabs = state.mainScreenNav.client;
  if (!tabs?.routes?.length) return !User.isTrainer(state);
  return isClientMain(state.nav.routes[0]?.routeName) && !WITHOUT_TALKING_HEAD.includes(tabOf(tabs));
}

/** Without it the talking head moves down. */
export const tabBarVisible = (state: RootState): boolean => {
  const routeName = shownRoute(state)?.routeName;
  return !routeName || !WITHOUT_TAB_BAR.includes(routeName);
};
