import type { Middleware } from 'redux';
import { clearData, noOp } from '@/core/actions';
import type { Action } from '@/base/effects/epic';
import * as User from '@/base/account/selectors';
import { migrateTiToken } from '@/feature/login/actions';
import { Enterprise } from '@/feature/login/enterprise';
import { Splash } from '@/feature/login/splash';
import * as Group from '@/base/settings/selectors';
import { replaceWith, resetTo, restoreTo } from '@/navigation/actions';
import type { Route } from '@/navigation/model';
import { findScreen } from '@/navigation/routes';
import { mainScreenNav } from '@/navigation/tabs/actions';
import { workflowClear } from '@/navigation/workflow/actions';
import { Workflow } from '@/navigation/workflow/selectors';
import type { RootState } from '@/root/types';
import { navigateDefaultScreen, navigateFirstScreen, upgradeTitanium } from './actions';
import { Migrations } from './olderApp';

/** A custom splash stays at least this long, in milliseconds. */
const SPLASH_TIME = 1000;
/** So long the upgrade is announced before it begins. */
const ANNOUNCEMENT_TIME = 5000;

const isSplash = ({ routeName }: Route) => routeName === 'SplashScreen';

export function findMainScreen(state: RootState) {
  if (!User.isClientSession(state)) return ['TrainerMain', 'trainer'] as const;
  return User.isSwitchIntoSession(state) ? (['SessionMain', 'clientSession'] as const) : (['Main', 'client'] as const);
}

/** The main screen takes the place of the splash, on its first tab. What a notification opened above it stays. */
function openMainScreen(state: RootState): Action[] {
  const [routeName, screenType] = findMainScreen(state);
  const replaceIndex = state.nav.routes.findIndex(isSplash);
  const params = { transition: { type: 'fadeWithAnimationFix' }, title: Group.groupName(state) } as const;
  return [
    replaceIndex === -1 ? noOp() : replaceWith({ routeName, params, replaceIndex }),
    mainScreenNav({ ...state.mainScreenNav[screenType], index: 0 }, screenType),
  ];
}

function decide(state: RootState): Action[] {
  if (!User.isSignedIn(state)) return [resetTo(Enterprise.Routes.loginScreen())];
  const unfinishedWork = Workflow.routeState(state);
  // A newer version may no longer have its screens: then the work is lost.
  if (unfinishedWork?.routes.some(({ routeName }) => !findScreen(routeName)))
    return [workflowClear(User.signedInId(state)), ...openMainScreen(state)];
  if (unfinishedWork) {
    // A notification may have opened it before there was a main screen to go back to.
    const isAboveSplash = unfinishedWork.routes.some(isSplash);
    const mainScreen = isAboveSplash ? openMainScreen({ ...state, nav: unfinishedWork }) : [];
    return [restoreTo(unfinishedWork), ...mainScreen];
  }
  return User.own.settings(state).hasMobileSetup ? openMainScreen(state) : [resetTo('LoginSequence')];
}

/** Where the user lands after a start. Not an epic: the first screen does not wait for their code. */
export const firstScreenMiddleware: Middleware<object, RootState> = (store) => {
  const dispatchAll = (actions: Action[]) => actions.forEach((action) => store.dispatch(action));
  let signOuts = 0;

  /** A notification or a link has opened a screen. Without a sign-in the way leads to the sign-in all the same. */
  const isOpened = (state: RootState) => state.nav.index > 0 && User.isSignedIn(state);

  const choose = (state: RootState): void => {
    const actions = isOpened(state) ? openMainScreen(state) : decide(state);
    if (!Splash.hasCustomSplash(state)) return dispatchAll(actions);
    const before = signOuts;
    // Whoever is signed out meanwhile stays outside.
    setTimeout(() => signOuts === before && dispatchAll(actions), SPLASH_TIME);
  };

  const upgrade = async (state: RootState) => {
    const signIn = await Migrations.checkLegacyInstall();
    const goOn = () => {
      if (signIn) {
        store.dispatch(resetTo('Upgrading'));
        setTimeout(() => dispatchAll([upgradeTitanium(), migrateTiToken(signIn)]), ANNOUNCEMENT_TIME);
      } else {
        store.dispatch(upgradeTitanium());
        choose(state);
      }
    };
    // Inside the promise an error would reach nobody; here it starts the app anew.
    setTimeout(goOn);
  };

  return (next) => (action) => {
    const result = next(action);
    if (clearData.match(action)) signOuts++;
    if (navigateDefaultScreen.match(action)) choose(store.getState());
    if (navigateFirstScreen.match(action)) {
      const state = store.getState();
      if (isOpened(state) || Migrations.isTitaniumUpgraded(state)) choose(state);
      else void upgrade(state);
    }
    return result;
  };
};
