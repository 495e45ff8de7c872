import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { FirstLoad } from './FirstLoad';

test('says that it loads, then that this failed, and keeps what it has while that loads anew', () => {
  const onRetry = jest.fn();
  const page = (isLoaded: boolean, isLoading: boolean) => (
    <FirstLoad isLoaded={isLoaded} isLoading={isLoading} onRetry={onRetry}>
      <Text>Nobody is here</Text>
    </FirstLoad>
  );
  render(page(false, false));
  expect(screen.queryByText('Unable to load')).toBeNull();
  screen.rerender(page(false, true));
  expect(screen.getByLabelText('Loading')).toBeOnTheScreen();
  expect(screen.queryByText('Nobody is here')).toBeNull();
  screen.rerender(page(false, false));
  fireEvent.press(screen.getByRole('button', { name: 'RETRY' }));
  expect(onRetry).toHaveBeenCalledTimes(1);
  screen.rerender(page(true, true));
  expect(screen.getByText('Nobody is here')).toBeOnTheScreen();
});
