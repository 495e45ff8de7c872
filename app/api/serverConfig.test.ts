import { items } from '@/platform/storage/index.scripted';
import { buildAddresses, getEndpoint, isSpecialLogin, setEndpoint } from './serverConfig';

test('developers choose among the listed services, anybody else has the one of the build', () => {
  items.clear();
  setEndpoint('quellorand-dev', false);
  setEndpoint('evil', true);
  expect(getEndpoint(true)).toBe('quellorand');
  setEndpoint('quellorand-dev', true);
  expect(getEndpoint(true)).toBe('quellorand-dev');
  expect(getEndpoint(false)).toBe('quellorand');
});

test("the developers' sign-in needs both texts and a developer build", () => {
  expect(isSpecialLogin('KobFalWin', 'KobFalWin', true)).toBe(true);
  expect(isSpecialLogin('KobFalWin', 'kobfalwin', true)).toBe(false);
  expect(isSpecialLogin('KobFalWin', 'KobFalWin', false)).toBe(false);
});

test('all addresses follow the label', () => {
  expect(buildAddresses('gym')).toEqual({
    serverConfig: expect.objectContaining({ domainUrl: 'gym.com', host: 'https://api.gym.com/v03' }),
    WebSocketUrl: 'wss://api.gym.com/v03/WebSocket/',
    mfpUrls: ['quellorand://', 'https://api.gym.com/v01/QDZTI_MFPSuccess', 'https://api.gym.com/v01/QDZTI_MFPFail'],
    nokiaHealthMateUrls: [
      'quellorand://',
      'https://api.gym.com/v01/QDZTi_WithingsSuccess',
      'https://api.gym.com/v01/QDZTi_WithingsFail',
    ],
  });
});
