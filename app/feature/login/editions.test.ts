import { clientAccount, makeState, type StateParts } from '@/testing/state';
import { readEdition } from '@/feature/branding/model';
import { chooseLoginScreen, EnterpriseEditions } from './enterprise';
import { Splash } from './splash';

test.each([
  ['NORMAL', 'any', 'LoginScreen'],
  ['QRVA_NORMAL', 'any', 'LoginScreen'],
  ['unknown', EnterpriseEditions.olvendar, 'LoginScreen'],
  ['QRVA_ENTERPRISE', 'any', 'LoginScreenQRVA'],
  ['QRVA_BLACK', EnterpriseEditions.olvendar, 'EnterpriseOlvendarLogin'],
])('edition %s of app "%s" signs in at %s', (type, code, route) =>
  expect(chooseLoginScreen(readEdition(type).isCustomThemedApp, code)).toBe(route),
);

test.each<[string, StateParts, boolean]>([
  ['nobody signed in', { brandingSettings: { isAppCustom: true } }, false],
  ['a business without a look', { user: clientAccount }, false],
  ['a business with a logo', { user: clientAccount, brandingSettings: { groupLogoUri: '/logo.png' } }, true],
])('a splash to wait for: %s', (_name, state, isCustom) =>
  expect(Splash.hasCustomSplash(makeState(state))).toBe(isCustom),
);
