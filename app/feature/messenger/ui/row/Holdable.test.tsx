import { fireEvent, render, screen } from '@testing-library/react-native';
import { links } from '@/platform/links/index.scripted';
import { Label } from '@/ui/components/Label';
import type { ShownMessage } from '../../shownMessages';
import type { ThreadItemEvents } from '../thread/rowModel';
import { Holdable } from './Holdable';

test('assistive tools open the links of a message, and its menu', () => {
  const onLongHold = jest.fn();
  render(
    <Holdable
      message={{} as ShownMessage}
      events={{ onLongHold } as unknown as ThreadItemEvents}
      linkedText="See www.example.com, it is good."
    >
      <Label>See</Label>
    </Holdable>,
  );
  const part = screen.getByText('See');
  for (const actionName of ['www.example.com', 'longpress'])
    fireEvent(part, 'accessibilityAction', { nativeEvent: { actionName } });
  expect([links.opened, onLongHold.mock.calls.length]).toEqual([['https://www.example.com'], 1]);
});
