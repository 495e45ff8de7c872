import { fireEvent, render, screen } from '@testing-library/react-native';
import { NullScreen } from './NullScreen';

test('offers to try again only where the page can', () => {
  const onRetry = jest.fn();
  render(<NullScreen onRetry={onRetry} />);
  fireEvent.press(screen.getByRole('button', { name: 'RETRY' }));
  expect(onRetry).toHaveBeenCalledTimes(1);
  screen.rerender(<NullScreen />);
  expect(screen.getByText('Check your internet connection and try again.')).toBeOnTheScreen();
  expect(screen.queryByRole('button')).toBeNull();
});

test('an empty text takes the description away, an empty title does not', () => {
  render(<NullScreen type="attachment" title="" text="" />);
  expect(screen.getByText('No attachments')).toBeOnTheScreen();
  expect(screen.queryByText('Attach any documents and signed forms here.')).toBeNull();
});
