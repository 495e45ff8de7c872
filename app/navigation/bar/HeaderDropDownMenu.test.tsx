import { act, fireEvent, screen } from '@testing-library/react-native';
import { pressBack } from '@/platform/backButton/index.scripted';
import { renderWithStore } from '@/testing/render';
import { PortalHost } from '@/ui/components/overlay/portal';
import { panelRight } from './HeaderDropDownMenu';
import { HeaderDropDownTitle } from './HeaderDropDownTitle';

test.each([
  ['under the right edge of what opens it', 260, 100, 15],
  ['in the middle when there is no room at the left', 50, 100, 87.5],
])('a menu stands %s', (_where, x, width, right) => {
  expect(panelRight(375, { x, width })).toBe(right);
});

test('tells the chosen row, and lets the back button close only the menu', () => {
  jest.useFakeTimers();
  const calls: unknown[] = [];
  const data = [{ title: 'Show', data: [{ text: 'Active' }, { text: 'Archived', value: 'archived' }] }];
  renderWithStore(
    <>
      <HeaderDropDownTitle
        title="Threads"
        data={data}
        onOpen={() => calls.push('open')}
        onClose={() => calls.push('close')}
        onPress={(row) => calls.push(row)}
      />
      <PortalHost />
    </>,
  );
  const open = () => fireEvent.press(screen.getByRole('button', { name: 'Threads' }));
  open();
  fireEvent.press(screen.getByText('Archived'));
  expect(calls).toEqual(['open', 'close', { text: 'Archived', value: 'archived' }]);
  act(() => jest.runAllTimers());
  expect(screen.queryByText('Archived')).toBeNull();
  open();
  act(() => expect(pressBack()).toBe(true));
  expect(calls.slice(3)).toEqual(['open', 'close']);
  expect(pressBack()).toBe(false);
});
