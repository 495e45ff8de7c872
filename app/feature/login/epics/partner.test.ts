import { links } from '@/platform/links/index.scripted';
import { runEpics } from '@/testing/epics';
import { olvendarForgotPassword, olvendarLogin, olvendarReDirectLogin } from '../actions';
import { Enterprise } from '../enterprise';
import { enterpriseLoginEpic } from './partner';

const { openLink, downloadLink, forgotPasswordLink } = Enterprise.Olvendar;
const settle = () => new Promise(setImmediate);

test('the sign-in carries this app’s id, the links lead out of the app', async () => {
  const { dispatch, actions } = runEpics([enterpriseLoginEpic]);
  const form = { email: '1234', password: 'training', groupId: null, mode: 'externalEmployee' } as const;
  dispatch(olvendarLogin(form));
  expect(actions.at(-1)).toEqual({
    type: 'AUTHORIZE_DIRECT_LOGIN',
    payload: { ...form, appCode: 'com.quellorand.app' },
  });

  dispatch(olvendarForgotPassword());
  await settle();
  dispatch(olvendarReDirectLogin());
  await settle();
  links.unknown.add(openLink);
  dispatch(olvendarReDirectLogin());
  await settle();
  expect(links.opened).toEqual([forgotPasswordLink, openLink, downloadLink]);
});
