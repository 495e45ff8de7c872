import { fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Pressable } from 'react-native';
import { alerts, pressAlertButton } from '@/platform/alert/index.scripted';
import { pressBack } from '@/platform/backButton/index.scripted';
import { renderWithStore } from '@/testing/render';
import { trainerAccount } from '@/testing/state';
import type { CalendarDayProps } from '@/ui/components/calendar/PickerCalendar';
import { PortalHost } from '@/ui/components/overlay/portal';
import { ScreenContext } from '@/ui/components/screenContext';
import { dayjs } from '@/ui/format/day';
import { moveItem } from '../../actions';
import { DatePickerModal } from './DatePickerModal';

const today = new Date(2026, 2, 10, 22);
const march = (...dates: number[]) => dates.map((date) => `2026-03-${String(date).padStart(2, '0')}`);

type Props = ComponentProps<typeof DatePickerModal>;
type Pick = Extract<Props, { mode: 'pick' }>;

const onRequestClose = jest.fn();
const onDatesPicked = jest.fn();

const open = (props: Props) =>
  renderWithStore(
    <>
      <ScreenContext value={{ key: null, clientID: 22, isCovered: false }}>
        <DatePickerModal {...props} visible />
      </ScreenContext>
      <PortalHost />
    </>,
    { user: trainerAccount },
  );
const pick = (props: Partial<Pick>) => open({ mode: 'pick', dates: [], onDatesPicked, onRequestClose, ...props });
const tap = (...dates: number[]) =>
  dates.forEach((date) => fireEvent.press(screen.getByRole('checkbox', { name: new RegExp(` ${date} March 2026`) })));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const title = () => screen.getAllByRole('heading')[0];

beforeEach(() => {
  jest.useFakeTimers({ now: today });
  jest.clearAllMocks();
  alerts.length = 0;
});

test('hands back the chosen days in order, then closes', () => {
  pick({ dates: march(6, 3, 4) });
  expect(title()).toHaveTextContent('3 days');
  tap(5, 3, 2);
  press('Save');
  expect(onDatesPicked.mock.calls).toEqual([[march(2, 4, 5, 6)]]);
  expect(onRequestClose).toHaveBeenCalledTimes(1);
});

test('names a single day, and asks for one when a day is required', () => {
  pick({ dates: march(11) });
  expect(title()).toHaveTextContent('Tomorrow');
  tap(11);
  expect(title()).toHaveTextContent('Schedule');
  press('Save');
  expect(alerts).toMatchObject([{ title: 'Pick at least one day' }]);
  pressAlertButton('OK');
  expect(onRequestClose).not.toHaveBeenCalled();
});

test.each([
  ['a client', false, march(2, 5, 20)],
  ['a trainer', true, march(2, 5)],
])('lets %s change only days that are free to change', (_who, isTrainer, result) => {
  pick({ isTrainer, dates: march(2), disabledDates: march(9), selectableDates: march(5, 9) });
  tap(5, 9, 20);
  expect(alerts).toMatchObject([{ title: "Can't unschedule this item" }]);
  press('Save');
  expect(onDatesPicked.mock.calls).toEqual([[result]]);
});

test('moves an item of the client in view from its day to another one', () => {
  const saveMove = jest.fn();
  const itemToMove = { id: 7, type: 'cardio', date: '2026-03-12' };
  const { actions } = open({ itemToMove, saveMove, onRequestClose });
  expect(title()).toHaveTextContent('12 Mar');
  tap(14);
  press('Move');
  expect(saveMove).toHaveBeenCalledTimes(1);
  expect(actions).toEqual([moveItem({ ...itemToMove, userID: 22, newDate: '2026-03-14', showInfoBlock: false })]);
  expect(onRequestClose).toHaveBeenCalledTimes(1);
});

test('selects one day; another tap replaces or clears it', () => {
  open({ mode: 'select', onDatesPicked, onRequestClose });
  tap(3, 4, 4);
  press('Select');
  expect(onDatesPicked).not.toHaveBeenCalled();
  tap(3, 4);
  press('Select');
  expect(onDatesPicked.mock.calls).toEqual([[march(4)]]);
});

test('the back button closes it and hands nothing back', () => {
  const { actions } = open({ mode: 'add', onDatesPicked, onRequestClose });
  tap(3);
  expect(pressBack()).toBe(true);
  expect(onRequestClose).toHaveBeenCalledTimes(1);
  expect([onDatesPicked.mock.calls, actions]).toEqual([[], []]);
});

test('a tap draws only its own day again', () => {
  const drawn: string[] = [];
  const dayComponent = ({ day, onPress }: CalendarDayProps) => {
    drawn.push(day);
    return <Pressable role="checkbox" aria-label={dayjs(day).format('dddd, D MMMM YYYY')} onPress={onPress} />;
  };
  open({ mode: 'select', dayComponent, onDatesPicked, onRequestClose });
  drawn.length = 0;
  tap(5, 6);
  expect(drawn).toEqual(march(5, 5, 6));
});
