import { act, fireEvent, screen } from '@testing-library/react-native';
import { dateDialogs } from '@/platform/dateDialog/index.scripted';
import * as platform from '@/platform/os';
import { renderWithStore } from '@/testing/render';
import { APIDateTimeFormat } from '../../format/day';
import { PortalHost } from '../overlay/portal';
import { DatePickerProvider } from './DatePickerProvider';
import { DATE_MODE, DATE_TIME_MODE, picker, TIME_MODE, type PickerConfig } from './nativeDatePicker';

const chosen: string[] = [];
const ask = (mode: PickerConfig['mode'], value = '2021-05-05 09:30:20') =>
  picker(value, (choice) => void chosen.push(choice.format(APIDateTimeFormat)), { mode });

beforeEach(() => {
  chosen.length = 0;
  dateDialogs.length = 0;
});

describe('on Android', () => {
  beforeEach(() => void jest.replaceProperty(platform, 'os', 'android'));

  test.each([
    [TIME_MODE, 'time', '2021-05-05 14:15:00'],
    [DATE_MODE, 'date', '2021-06-07 09:30:00'],
    [DATE_TIME_MODE, 'date', '2021-06-07 09:30:00'],
  ] as const)('%s opens the %s dialog and keeps what it does not choose', async (mode, dialog, result) => {
    ask(mode);
    expect(dateDialogs).toMatchObject([{ mode: dialog }]);
    dateDialogs[0]?.answer(new Date(2021, 5, 7, 14, 15));
    await Promise.resolve();
    expect(chosen).toEqual([result]);
  });

  test('nothing is chosen when the dialog is left or does not open', async () => {
    const warn = jest.spyOn(console, 'warn').mockReturnValue();
    ask(DATE_MODE);
    ask(DATE_MODE);
    dateDialogs[0]?.answer(null);
    dateDialogs[1]?.answer(Object.assign(new Error('No activity'), { code: 'E_NULL' }));
    await Promise.resolve();
    expect(chosen).toEqual([]);
    expect(warn.mock.calls).toEqual([[expect.stringMatching(/E_NULL.*No activity/)]]);
  });
});

describe('on iOS', () => {
  const press = (name: string) => fireEvent.press(screen.getByText(name));
  const finish = () => act(() => jest.runAllTimers());

  beforeEach(() => {
    jest.useFakeTimers();
    renderWithStore(
      <>
        <DatePickerProvider />
        <PortalHost />
      </>,
    );
  });

  test('the wheels keep to days that exist, and tell the choice once', () => {
    act(() => ask(DATE_TIME_MODE, '2021-08-31 00:10:00'));
    press('Cancel');
    finish();
    act(() => ask(DATE_TIME_MODE, '2021-08-31 00:10:00'));
    press('September');
    press('PM');
    press('45');
    press('Apply');
    press('Apply');
    finish();
    expect(chosen).toEqual(['2021-09-30 12:45:00']);
  });

  test('who has chosen a day can be asked for a time at once', () => {
    act(() => picker('2021-08-31 00:10:00', () => ask(TIME_MODE, '2021-08-31 09:37:00'), { mode: DATE_MODE }));
    press('Apply');
    finish();
    expect(screen.getByRole('radio', { name: '37' })).toBeChecked();
    press('Apply');
    finish();
    expect(chosen).toEqual(['2021-08-31 09:37:00']);
    expect(screen.queryByText('Apply')).toBeNull();
  });
});
