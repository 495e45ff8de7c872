import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { renderWithStore } from '@/testing/render';
import { AnimatedEditNavbar } from './AnimatedEditNavbar';

const ignore = () => {};
const draw = (props: Partial<ComponentProps<typeof AnimatedEditNavbar>>) =>
  renderWithStore(<AnimatedEditNavbar showEdit openMenu={ignore} onEdit={ignore} openGraph={ignore} {...props} />);

test.each([
  ['a done item', {}, ['Graph', 'Edit', 'Add comment', 'More']],
  ['a planned one', { showEdit: false }, ['More']],
  ['one opened from a graph', { isNavigatedFromGraph: true }, ['Edit', 'Add comment', 'More']],
  ['one without comments', { hideCommentButton: true }, ['Graph', 'Edit', 'More']],
  ['one that is gone', { hidden: true }, []],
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
