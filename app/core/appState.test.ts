import dayjs from 'dayjs';
import { shownWindow } from '@/platform/device/index.scripted';
import { AppState, isTablet } from './appState';

const { ACTIONS, systemActions } = AppState;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  [10, ACTIONS.SHORT_RESUME],
  [11, ACTIONS.RESUME],
  [14_400, ACTIONS.RESUME],
  [14_401, ACTIONS.FULL_REFRESH],
])('back after %i s asks for %s', (seconds, action) => {
  expect(systemActions('background', 'active', dayjs().subtract(seconds, 'second').format())).toBe(action);
});

test.each([
  ['active', 'background', ACTIONS.CLOSE],
  ['inactive', 'background', ACTIONS.CLOSE],
  ['active', 'inactive', null],
  ['inactive', 'active', null],
  ['background', 'active', ACTIONS.SHORT_RESUME],
  [undefined, 'background', null],
])('from %s to %s without a known time: %s', (current, next, action) => {
  expect(systemActions(current, next)).toBe(action);
});

test.each([
  [390, 844, 3, false],
  [1024, 1366, 3, false],
  [768, 1024, 2, true],
  [414, 896, 2, false],
  [600, 1000, 1, true],
  [600, 999, 1, false],
])('%i x %i points at %i pixels each: tablet %s', (width, height, scale, expected) => {
  Object.assign(shownWindow, { width, height, scale });
  expect(isTablet()).toBe(expected);
});
