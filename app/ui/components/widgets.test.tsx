import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { MenuOverlay } from './menu/MenuOverlay';
import { StarRating } from './starRating/StarRating';
import { useDeepMemo } from './useDeepMemo';

const pass = (time: number) => act(() => jest.advanceTimersByTime(time));

beforeEach(() => void jest.useFakeTimers());

test('a rating is told after its stars have pulsed, also one that another tap cut short', () => {
  const onRating = jest.fn();
  render(<StarRating onRatingCallback={onRating} />);
  fireEvent.press(screen.getByRole('radio', { name: '3 stars' }));
  pass(200);
  expect(onRating).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('radio', { name: '1 star' }));
  expect(onRating.mock.calls).toEqual([[3]]);
  pass(500);
  expect(onRating.mock.calls).toEqual([[3], [1]]);
});

test('the menu overlay catches touches until it has faded out, and stays when the menu opens again', () => {
  const onClose = jest.fn();
  const overlay = (isOpen: boolean) => <MenuOverlay isButtonActivated={isOpen} closeMenu={onClose} />;
  render(overlay(false));
  expect(screen.queryByRole('button')).toBeNull();
  screen.rerender(overlay(true));
  pass(100);
  screen.rerender(overlay(false));
  pass(200);
  fireEvent.press(screen.getByRole('button'));
  // VoiceOver does not touch the middle, where an item of the menu can lie.
  fireEvent(screen.getByRole('button'), 'accessibilityTap');
  expect(onClose).toHaveBeenCalledTimes(2);
  screen.rerender(overlay(true));
  pass(500);
  screen.rerender(overlay(false));
  expect(screen.getByRole('button')).toBeTruthy();
  pass(500);
  expect(screen.queryByRole('button')).toBeNull();
});

test('a list for drawing is computed once for equal inputs', () => {
  const compute = jest.fn((days: string[]) => days.map((day) => day.length));
  const { result, rerender } = renderHook(
    ({ days }: { days: string[] }) => useDeepMemo(() => compute(days), { days }),
    {
      initialProps: { days: ['Monday'] },
    },
  );
  expect(result.current).toEqual([6]);
  rerender({ days: ['Monday'] });
  expect(compute).toHaveBeenCalledTimes(1);
  rerender({ days: ['Monday', 'Friday'] });
  expect(result.current).toEqual([6, 6]);
});
