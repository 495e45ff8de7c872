import { createAction } from '@reduxjs/toolkit';
import type { LoginResult } from '@/base/account/model';
import type { BusinessGroup, LoginForm, PartnerForm } from './model';

export const updateGroups = createAction('LOGIN_GROUPS', (groups: BusinessGroup[]) => ({ payload: { groups } }));

/** From a sign-in screen: the form is checked first. */
export const loginUser = createAction<LoginForm>('LOGIN_USER');
/** Texts of the message; the standard ones when absent. */
export const loginFailed = createAction('LOGIN_FAILED', (message: { title?: string; text?: string } = {}) => ({
  payload: message,
}));
/** An account that is restored after a crash comes without the answer's code and message. */
export const loginSuccess = createAction<Omit<LoginResult, 'code' | 'message'>>('LOGIN_SUCCESS');
/** Signed in, but new terms are to be accepted before anything else. */
export const showTos = createAction<LoginResult>('SHOW_TOS');
/** `fromResume`: the terms were shown when the app came back, not at the sign-in. */
export const confirmTos = createAction('CONFIRM_TOS', (fromResume: boolean) => ({ payload: { fromResume } }));

/** Exchanges the sign-in that an older app left on the phone. Its token is a text. */
export const migrateTiToken = createAction(
  'LOGIN_MIGRATE_TI_TOKEN',
  (authObject: Omit<LoginResult, 'token'> & { token: string }) => ({ payload: { authObject } }),
);

export const authorize = createAction<LoginForm>('AUTHORIZE_USER');
/** From the partner's form: no business is looked up. */
export const authorizeDirectLogin = createAction<PartnerForm>('AUTHORIZE_DIRECT_LOGIN');
/** Likewise, before this app's own id is added. */
export const olvendarLogin = createAction<Omit<PartnerForm, 'appCode'>>('ENTERPRISE_OLVENDAR_LOGIN');
/** Lets the partner's own app sign the member in. */
export const olvendarReDirectLogin = createAction('ENTERPRISE_OLVENDAR_REDIRECT_LOGIN');
export const olvendarForgotPassword = createAction('ENTERPRISE_OLVENDAR_FORGOT_PASSWORD');
/** From a notification or a link that signs in without a password. Not every link names the user. */
export const authorizeSSOLogin = createAction('AUTHORIZE_SSO_LOGIN', (loginToken: string, userID?: number) => ({
  payload: { loginToken, userID },
}));
/** Looks the e-mail's businesses up while it is typed. */
export const checkMultipleGroups = createAction('CHECK_MULTIPLE_GROUPS', (email: string) => ({ payload: { email } }));

export const resetPassword = createAction('RESET_PASSWORD', (email: string, groupID: number | null) => ({
  payload: { email, groupID },
}));
export const resetSuccess = createAction('RESET_SUCCESS');
export const resetFailed = createAction('RESET_FAILED');
/** The reset is over: back to the sign-in, which starts without businesses. */
export const resetGroupData = createAction('RESET_GROUP_DATA');
