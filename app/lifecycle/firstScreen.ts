import type { Middleware } from 'redux';
import { clearData, noOp } from '@/core/actions';
import type { Action } from '@/base/effects/epic';
import * as User from '@/base/account/selectors';
import { migrateTiToken } from '@/feature/login/actions';
import { Enterprise } from '@/feature/login/enterprise';
import { Splash } from '@/feature/login/splash';
import * as Group from '@/base/settings/selectors';
import { replaceWith, resetTo, restoreTo } from '@/navigation/actions';
import { above, type NavState, type Route } from '@/navigation/model';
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

/** What a notification has opened by now stays on top. */
function openWork(work: NavState, { nav }: RootState): Action {
  const opened = nav.routes.slice(1);
  const routes = opened.reduce<Route[]>((below, route) => [...below, above(below, route)], work.routes);
  return restoreTo({
    ...work,
    routes,
    index: routes.length - 1,
    gesturesEnabled: { ...work.gesturesEnabled, ...nav.gesturesEnabled },
    openings: Math.max(work.openings ?? 0, nav.openings ?? 0),
  });
}

function decide(state: RootState): Action[] {
  // A link leads nobody past the sign-in.
  if (!User.isSignedIn(state)) return [resetTo(Enterprise.Routes.loginScreen())];
  const isStarting = state.nav.index === 0 || state.nav.routes.some(isSplash);
  const work = isStarting ? Workflow.routeState(state) : null;
  // A newer version may no longer have its screens: then the work is lost.
  const isLost = work?.routes.some(({ routeName }) => !findScreen(routeName));
  if (work && !isLost) return [openWork(work, state)];
  const forget = isLost ? [workflowClear(User.signedInId(state))] : [];
  const isSetUp = User.own.settings(state).hasMobileSetup || state.nav.index > 0;
  return [...forget, ...(isSetUp ? openMainScreen(state) : [resetTo('LoginSequence')])];
}

/** Where the user lands after a start. Not an epic: the first screen does not wait for their code. */
export const firstScreenMiddleware: Middleware<object, RootState> = (store) => {
  const dispatchAll = (actions: Action[]) => actions.forEach((action) => store.dispatch(action));
  let signOuts = 0;

  const open = () => dispatchAll(decide(store.getState()));
  const choose = (): void => {
    if (!Splash.hasCustomSplash(store.getState())) return open();
    const before = signOuts;
    // Whoever is signed out meanwhile stays outside.
    setTimeout(() => signOuts === before && open(), SPLASH_TIME);
  };

  const upgrade = async () => {
    const signIn = await Migrations.checkLegacyInstall();
    const goOn = () => {
      if (signIn) {
        store.dispatch(resetTo('Upgrading'));
        setTimeout(() => dispatchAll([upgradeTitanium(), migrateTiToken(signIn)]), ANNOUNCEMENT_TIME);
      } else {
        store.dispatch(upgradeTitanium());
        choose();
      }
    };
    // Inside the promise an error would reach nobody; here it starts the app anew.
    setTimeout(goOn);
  };

  return (next) => (action) => {
    const result = next(action);
    if (clearData.match(action)) signOuts++;
    if (navigateDefaultScreen.match(action)) choose();
    if (navigateFirstScreen.match(action)) {
      const state = store.getState();
      const isOpened = state.nav.index > 0 && User.isSignedIn(state);
      if (isOpened || Migrations.isTitaniumUpgraded(state)) choose();
      else void upgrade();
    }
    return result;
  };
};
