import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ErrorBoundary } from './ErrorBoundary';

test('when the restart after a drawing error fails as well, the user can try again', () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  let isBroken = true;
  const Content = () => {
    if (isBroken) throw new Error('broken');
    return <Text>Content</Text>;
  };
  const onError = jest.fn();
  render(
    <ErrorBoundary onError={onError}>
      <Content />
    </ErrorBoundary>,
  );
  expect(onError).toHaveBeenCalledTimes(1);
  expect(screen.toJSON()).toBeNull();
  act(() => jest.advanceTimersByTime(2000));
  fireEvent.press(screen.getByText('RETRY'));
  expect(onError).toHaveBeenCalledTimes(2);
  act(() => jest.advanceTimersByTime(2000));
  isBroken = false;
  fireEvent.press(screen.getByText('RETRY'));
  expect(screen.getByText('Content')).toBeTruthy();
  jest.useRealTimers();
});
