import { clientAccount, makeState } from '@/testing/state';
import { values } from '@/platform/preferences/index.scripted';
import { SharedGroupPrefs } from './sharedGroupPrefs';

const CONFIG = 'group.com.quellorand.app/config_json';
const RENEWED = 'group.com.quellorand.app/notification_refresh_token';
const written = async () => {
  await new Promise(setImmediate);
  return JSON.parse(String(values.get(CONFIG)));
};

beforeEach(() => values.clear());

test('writes made at once keep each other’s members', async () => {
  const state = makeState({ user: clientAccount, userSettings: { 21: { unitWeight: 'lbs' } } });
  SharedGroupPrefs.setAppData(state);
  SharedGroupPrefs.setTheme({ primary: 'red' });
  SharedGroupPrefs.setAuthData('new-access', 'new-refresh', 21);
  expect(await written()).toMatchObject({
    endpoint: 'https://api.quellorand.com/v03',
    image_endpoint: 'https://api.quellorand.com/v03/file/GetFileUrl',
    accessToken: 'new-access',
    refreshToken: 'new-refresh',
    userId: 21,
    units: { unitWeight: 'lbs' },
    age: null,
    theme: { primary: 'red' },
  });
});

test('after clearing nothing is left of the last user', async () => {
  values.set(RENEWED, 'from-extension');
  expect(await SharedGroupPrefs.getTokens()).toEqual(['from-extension']);
  SharedGroupPrefs.setAuthData('access', 'refresh', 21);
  SharedGroupPrefs.clear();
  expect(await written()).toBeNull();
  expect(await SharedGroupPrefs.getTokens()).toEqual(['null']);
  SharedGroupPrefs.setAge(30);
  expect(await written()).toEqual({ age: 30 });
});

test('a write that fails does not hold up the next one', async () => {
  values.set(CONFIG, 'no JSON');
  SharedGroupPrefs.setAge(30);
  SharedGroupPrefs.clear();
  SharedGroupPrefs.setAge(31);
  expect(await written()).toEqual({ age: 31 });
});
