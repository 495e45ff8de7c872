import { locks, turnPhone } from '@/platform/orientation/index.scripted';
import { lockToLandscape, lockToPortrait, watchOrientation } from './screenLock';

test('a screen that already stands that way is turned away first, so that it turns at all', async () => {
  const stop = watchOrientation();
  lockToPortrait();
  lockToLandscape();
  expect(locks.splice(0)).toEqual(['LANDSCAPE', 'PORTRAIT', 'LANDSCAPE']);
  turnPhone('LANDSCAPE');
  await Promise.resolve();
  lockToLandscape();
  lockToPortrait();
  expect(locks).toEqual(['PORTRAIT', 'LANDSCAPE', 'PORTRAIT']);
  stop();
});
