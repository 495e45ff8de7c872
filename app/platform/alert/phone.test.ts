import { Alert } from 'react-native';
import { setAppState } from '../appState/index.scripted';
import * as platform from '../os';
import type * as Phone from './index';

test('what is told while another app is in front is told when this one is back, also on Android', () => {
  jest.replaceProperty(platform, 'os', 'android');
  const show = jest.spyOn(Alert, 'alert').mockImplementation();
  // Not the one that stands in for it in all other tests.
  const { showAlert } = jest.requireActual<typeof Phone>('./index.ts');
  setAppState('background');
  showAlert('', 'Unable to save');
  expect(show).not.toHaveBeenCalled();
  setAppState('active');
  setAppState('active');
  expect(show).toHaveBeenCalledTimes(1);
});
