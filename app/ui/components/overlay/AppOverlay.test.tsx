import { act, render, screen } from '@testing-library/react-native';
import { AppOverlay } from './AppOverlay';
import { InfoBlock } from './infoBlock';

test('a confirmation goes by itself, and a newer one starts its time again', () => {
  jest.useFakeTimers();
  render(<AppOverlay>{null}</AppOverlay>);
  act(InfoBlock.showSavedBlock);
  act(() => jest.advanceTimersByTime(300));
  act(() => InfoBlock.showCalendarBlock('Added to 3 days'));
  expect(screen.queryByText('Saved')).toBeNull();
  act(() => jest.advanceTimersByTime(900));
  expect(screen.getByText('Added to 3 days')).toBeTruthy();
  act(() => jest.advanceTimersByTime(100));
  expect(screen.queryByRole('status')).toBeNull();
});
