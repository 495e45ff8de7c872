import { defer, ignoreElements, map, merge, mergeMap } from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { ofAction } from '@/base/effects/epic';
import type { AppEpic } from '@/root/types';
import * as WhiteLabel from '@/feature/branding/selectors';
import { openExternalApp } from '@/feature/connectApps/openExternalApp';
import { authorizeDirectLogin, olvendarForgotPassword, olvendarLogin, olvendarReDirectLogin } from '../actions';
import { Enterprise } from '../enterprise';

const { Olvendar } = Enterprise;

const open = (...links: Parameters<typeof openExternalApp>) =>
  defer(() => openExternalApp(...links)).pipe(ignoreElements(), orFail());

/** The roads of the partner's sign-in screen. */
export const enterpriseLoginEpic: AppEpic = (action$) =>
  merge(
    action$.pipe(
      ofAction(olvendarLogin),
      map(({ payload }) => authorizeDirectLogin({ ...payload, appCode: WhiteLabel.appCode() })),
    ),
    action$.pipe(
      ofAction(olvendarReDirectLogin),
      mergeMap(() => open(Olvendar.openLink, Olvendar.downloadLink)),
    ),
    action$.pipe(
      ofAction(olvendarForgotPassword),
      mergeMap(() => open(Olvendar.forgotPasswordLink)),
    ),
  );
