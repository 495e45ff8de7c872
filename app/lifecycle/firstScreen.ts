import { concat, delay, from, merge, mergeMap, of, takeUntil, timer, type Observable } from 'rxjs';
import { clearData, noOp } from '../core/actions';
import { ofAction, type Action, type Epic } from '../core/epic';
import * as User from '../feature/account/selectors';
import { migrateTiToken } from '../feature/login/actions';
import { replaceWith, resetTo, restoreTo } from '../navigation/actions';
import type { Route } from '../navigation/model';
import { mainScreenNav } from '../navigation/tabs/actions';
import type { RootState, ServiceRegistry } from '../root/types';
import { navigateDefaultScreen, navigateFirstScreen, upgradeTitanium } from './actions';

/** A custom splash stays at least this long, in milliseconds. */
const SPLASH_TIME = 1000;
/** So long the upgrade is announced before it begins. */
const ANNOUNCEMENT_TIME = 5000;

type Services = Pick<ServiceRegistry, 'Enterprise' | 'Group' | 'Migrations' | 'Splash' | 'Workflow'>;

const isSplash = ({ routeName }: Route) => routeName === 'SplashScreen';

export function findMainScreen(state: RootState) {
  if (!User.isClientSession(state)) return ['TrainerMain', 'trainer'] as const;
  return User.isSwitchIntoSession(state) ? (['SessionMain', 'clientSession'] as const) : (['Main', 'client'] as const);
}

/** The main screen takes the place of the splash, on its first tab. What a notification opened above it stays. */
function openMainScreen(state: RootState, { Group }: Services): Action[] {
  const [routeName, screenType] = findMainScreen(state);
  const replaceIndex = state.nav.routes.findIndex(isSplash);
  const params = { transition: { type: 'fadeWithAnimationFix' }, title: Group.groupName(state) } as const;
  return [
    replaceIndex === -1 ? noOp() : replaceWith({ routeName, params, replaceIndex }),
    mainScreenNav({ ...state.mainScreenNav[screenType], index: 0 }, screenType),
  ];
}

function decide(state: RootState, services: Services): Action[] {
  const { Enterprise, Workflow } = services;
  if (!User.isSignedIn(state)) return [resetTo(Enterprise.Routes.loginScreen())];
  const unfinishedWork = Workflow.routeState(state);
  if (unfinishedWork) {
    // A notification may have opened it before there was a main screen to go back to.
    const isAboveSplash = unfinishedWork.routes.some(isSplash);
    const mainScreen = isAboveSplash ? openMainScreen({ ...state, nav: unfinishedWork }, services) : [];
    return [restoreTo(unfinishedWork), ...mainScreen];
  }
  return User.settings(state, true).hasMobileSetup ? openMainScreen(state, services) : [resetTo('LoginSequence')];
}

/** Where the user lands after a start. */
export const firstScreenEpic: Epic<RootState, Services> = (action$, store, services) => {
  const { Migrations, Splash } = services;
  const open = (actions: Action[], state: RootState): Observable<Action> =>
    Splash.hasCustomSplash(state)
      ? // Whoever is signed out meanwhile stays outside.
        from(actions).pipe(delay(SPLASH_TIME), takeUntil(action$.pipe(ofAction(clearData))))
      : from(actions);
  /** A notification or a link has opened a screen. Without a sign-in the way leads to the sign-in all the same. */
  const isOpened = (state: RootState) => state.nav.index > 0 && User.isSignedIn(state);

  const upgrade = (state: RootState) =>
    from(Migrations.checkLegacyInstall()).pipe(
      mergeMap((signIn) =>
        signIn
          ? concat(
              of(resetTo('Upgrading')),
              timer(ANNOUNCEMENT_TIME).pipe(mergeMap(() => [upgradeTitanium(), migrateTiToken(signIn)])),
            )
          : concat(of(upgradeTitanium()), open(decide(state, services), state)),
      ),
    );

  return merge(
    action$.pipe(
      ofAction(navigateFirstScreen),
      mergeMap(() => {
        const state = store.getState();
        if (isOpened(state)) return open(openMainScreen(state, services), state);
        return Migrations.isTitaniumUpgraded(state) ? open(decide(state, services), state) : upgrade(state);
      }),
    ),
    action$.pipe(
      ofAction(navigateDefaultScreen),
      mergeMap(() => {
        const state = store.getState();
        return open(isOpened(state) ? openMainScreen(state, services) : decide(state, services), state);
      }),
    ),
  );
};
