import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { navigateBack } from '@/navigation/actions';
import { navMiddleware, useDrawnScreen } from '@/navigation/focusEvents';
import { runEpics } from '@/testing/epics';
import { renderOnPhone, renderWithStore } from '@/testing/render';
import { ScreenContext } from '@/ui/components/screenContext';
import { AnimatedEditNavbar } from './AnimatedEditNavbar';

const ignore = () => {};
const draw = (props: Partial<ComponentProps<typeof AnimatedEditNavbar>>) =>
  renderWithStore(<AnimatedEditNavbar showEdit openMenu={ignore} onEdit={ignore} openGraph={ignore} {...props} />);

test.each([
  ['a done item', {}, ['Graph', 'Edit', 'Add comment', 'More']],
  ['a planned one', { showEdit: false }, ['More']],
  ['one opened from a graph', { isNavigatedFromGraph: true }, ['Edit', 'Add comment', 'More']],
  ['one without comments', { hideCommentButton: true }, ['Graph', 'Edit', 'More']],
])('the bar of %s', (_item, props, labels) => {
  draw(props);
  expect(screen.queryAllByRole('button').map((button) => button.props.accessibilityLabel as string)).toEqual(labels);
});

test('the icons turn into "Save" before the form opens, once however often Edit is touched', () => {
  jest.useFakeTimers();
  const onEdit = jest.fn();
  draw({ onEdit });
  fireEvent.press(screen.getByRole('button', { name: 'Edit' }));
  act(() => jest.advanceTimersByTime(150));
  expect(onEdit).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: 'Edit' }));
  act(() => jest.advanceTimersByTime(1000));
  expect(onEdit).toHaveBeenCalledTimes(1);
});

test('who leaves right after touching Edit does not get the form', () => {
  jest.useFakeTimers();
  const onEdit = jest.fn();
  const routes = ['Main', 'BodyStatsInfo'].map((name) => ({ key: name, routeName: name as 'Main' }));
  const { store } = runEpics([], { state: { nav: { index: 1, routes } }, middleware: [navMiddleware] });
  function Item() {
    useDrawnScreen('BodyStatsInfo', true);
    return <AnimatedEditNavbar showEdit openMenu={ignore} onEdit={onEdit} />;
  }
  renderOnPhone(
    <Provider store={store}>
      <ScreenContext value={{ key: 'BodyStatsInfo', clientID: undefined, isCovered: false }}>
        <Item />
      </ScreenContext>
    </Provider>,
  );
  fireEvent.press(screen.getByRole('button', { name: 'Edit' }));
  act(() => void store.dispatch(navigateBack()));
  act(() => jest.advanceTimersByTime(1000));
  expect(onEdit).not.toHaveBeenCalled();
});
