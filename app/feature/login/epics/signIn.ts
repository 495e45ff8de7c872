import { defer, exhaustMap, map, mergeMap, of, switchMap, timer } from 'rxjs';
import type { Observable } from 'rxjs';
import { whileBusy } from '@/base/busy/whileBusy';
import { orFail } from '@/base/effects/orFail';
import { isConnected } from '@/base/effects/request';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import type { AppEpic, ServiceRegistry } from '@/root/types';
import { showInfo } from '@/base/alerts/actions';
import { loginScreen as texts } from '@/ui/texts/signIn';
import type { LoginResult } from '@/base/account/model';
import * as WhiteLabel from '@/feature/branding/selectors';
import {
  authorize,
  authorizeDirectLogin,
  authorizeSSOLogin,
  checkMultipleGroups,
  loginFailed,
  loginSuccess,
  loginUser,
  showTos,
  updateGroups,
} from '../actions';
import { SIGNING_IN, type LoginForm } from '../model';

/** By result code. Any other code gets the standard message. */
const REFUSALS: Record<number, { title: string; text: string }> = {
  3: { title: texts.userDeactivatedTitle, text: texts.userDeactivatedError },
  9: { title: texts.accountLockoutTitle, text: texts.accountLockoutError },
  20: { title: texts.errorVelmoTitle, text: texts.errorVelmoText },
};

function toAction(result: LoginResult): Action {
  if (result.code === 1) return loginSuccess(result);
  if (result.code === 7) return showTos(result);
  return loginFailed(REFUSALS[result.code]);
}

/** What each road sends differs; the answer is the same. */
const signIn = (form: object, { userService }: ServiceRegistry): Observable<Action> =>
  whileBusy(
    SIGNING_IN,
    defer(() => userService.login(form)).pipe(
      map(toAction),
      orFail(() => of(loginFailed())),
    ),
  );

const isFilled = ({ email, password }: LoginForm) => Boolean(email.trim() && password.trim());
const askToFill = () => showInfo(texts.validationErrorTitle, texts.validationErrorText);

const checkForm: AppEpic = (action$) =>
  action$.pipe(
    ofAction(loginUser),
    mergeMap(({ payload }) => {
      if (!isFilled(payload)) return of(askToFill());
      const offline = showInfo(texts.errorConnectionTitle, texts.errorConnectionText);
      return isConnected().pipe(map((isOnline) => (isOnline ? authorize(payload) : offline)));
    }),
  );

/** Only a business's own app says which one it is. */
const ownAppCode = () => (WhiteLabel.isStandaloneApp ? WhiteLabel.appCode() : null);

const findBusinessAndSignIn: AppEpic = (action$, _store, services) =>
  action$.pipe(
    ofAction(authorize),
    // A quick second touch would be refused once more.
    exhaustMap(({ payload }) => {
      const form = { ...payload, appCode: ownAppCode() };
      if (form.groupId) return signIn(form, services);
      const found$ = services.groupService.getList$(form.email, form.appCode).pipe(
        mergeMap(({ groups }) => {
          const [only, ...others] = groups;
          if (only && others.length === 0) return signIn({ ...form, groupId: only.id }, services);
          const choose = { title: texts.multipleBusinessTitle, text: texts.multipleBusinessText };
          return of(updateGroups(groups), loginFailed(only && choose));
        }),
        orFail(() => of(loginFailed())),
      );
      return whileBusy(SIGNING_IN, found$);
    }),
  );

const signInWithNotification: AppEpic = (action$, _store, services) =>
  action$.pipe(
    ofAction(authorizeSSOLogin),
    mergeMap(({ payload }) => signIn(payload, services)),
  );

/** The partner's form names no business, and none is looked up. */
const signInWithPartner: AppEpic = (action$, _store, services) =>
  action$.pipe(
    ofAction(authorizeDirectLogin),
    exhaustMap(({ payload }) => (isFilled(payload) ? signIn(payload, services) : of(askToFill()))),
  );

const explainFailure: AppEpic = (action$) =>
  action$.pipe(
    ofAction(loginFailed),
    map(({ payload: { title = texts.signinFailed, text = texts.loginError } }) => showInfo(title, text)),
  );

export const authorizeEpic = combineEpics(
  checkForm,
  findBusinessAndSignIn,
  signInWithNotification,
  signInWithPartner,
  explainFailure,
);

/** While an e-mail is typed. */
export const checkMultipleGroupsEpic: AppEpic = (action$, _store, services) =>
  action$.pipe(
    ofAction(checkMultipleGroups),
    // A newer e-mail also cancels the request for the last one, at once.
    switchMap(({ payload }) =>
      timer(500).pipe(
        mergeMap(() => services.groupService.getList$(payload.email, ownAppCode())),
        map(({ groups }) => updateGroups(groups)),
        orFail(),
      ),
    ),
  );
