import {
  atOtherTime,
  createForm,
  findClientProblem,
  getOfferedTypes,
  isSameForm,
  onOtherDay,
  redo,
  toForm,
  toTilePages,
  withOption,
} from './form';
import type { Appointment, AppointmentType } from './model';

const types: AppointmentType[] = [
  { appointmentTypeID: 1, name: 'Training', isActive: true, duration: 60 },
  { appointmentTypeID: 2, name: 'Call', isActive: true, duration: 15, actionInfo: { isVideoCall: true } },
  { appointmentTypeID: 3, name: 'Old', isActive: false },
  { appointmentTypeID: 4, name: 'Group', isActive: true, isGroupAppointment: true },
];
const attendents = (count: number) => Array.from({ length: count }, (_, index) => ({ id: index, userID: index }));
const appointment = (more: Partial<Appointment> = {}): Appointment => ({
  id: 5,
  startDate: '2026-03-02 14:15:00',
  endDate: '2026-03-02 14:35:00',
  appointmentType: { appointmentTypeID: 1, name: 'Training' },
  ...more,
});

test('calls are offered while the business holds them; the own type of an appointment always', () => {
  const offer = (isVideoCallEnabled: boolean, own?: number) =>
    getOfferedTypes(
      types,
      isVideoCallEnabled,
      own === undefined ? undefined : appointment({ appointmentType: { appointmentTypeID: own, name: '' } }),
    ).map(({ appointmentTypeID }) => appointmentTypeID);
  expect([offer(true), offer(false), offer(false, 2), offer(true, 3), offer(false, 9)]).toEqual([
    [1, 2, 4],
    [1, 4],
    [1, 2, 4],
    [1, 2, 3, 4],
    [1, 4, 9],
  ]);
});

test('an appointment keeps its length until it gets another type', () => {
  const form = toForm(appointment());
  expect(form.options.duration).toBe(20);
  expect(withOption(form, 'startTime', '2026-03-03 14:15:00', types).options.duration).toBe(20);
  expect(withOption(form, 'appointmentTypeID', 2, types)).toMatchObject({
    options: { duration: 15 },
    isVideoCall: true,
  });
});

test('a new one begins at five; day and time change by themselves; another repetition begins anew', () => {
  const form = createForm('2026-03-01', types);
  const { options } = form;
  expect(options).toMatchObject({ appointmentTypeID: 1, startTime: '2026-03-01 05:00:00', duration: 60 });
  expect([onOtherDay(options, '2026-03-07'), atOtherTime(options, '17:45')]).toEqual([
    '2026-03-07 05:00:00',
    '2026-03-01 17:45:00',
  ]);
  const weekly = withOption(withOption(form, 'repeat', 1, types), 'repeatOn', [6], types);
  expect(withOption(weekly, 'repeat', 2, types).options).toMatchObject({ repeat: 2, repeatOn: [] });
  expect([isSameForm(weekly, form), isSameForm(withOption(weekly, 'repeat', 0, types), form)]).toEqual([false, true]);
});

test('of two people who change an appointment at once, each change stays', () => {
  const booked = toForm(appointment({ attendents: attendents(4), notes: 'Shoes' }));
  const [first, second, third, fourth] = booked.clients;
  const [fifth] = toForm(appointment({ attendents: attendents(5) })).clients.slice(4);
  const mine = { ...booked, clients: [first, second, third, fifth].flatMap((one) => one ?? []), notes: 'Towel' };
  const moved = withOption(booked, 'startTime', '2026-03-02 15:15:00', types);
  const office = { ...moved, clients: [second, third, fourth].flatMap((one) => one ?? []) };
  expect(redo(booked, mine, office)).toEqual({ ...moved, clients: [second, third, fifth], notes: 'Towel' });
  expect(redo(booked, booked, office)).toEqual(office);
});

test.each([
  [0, 4, 'No clients selected'],
  [6, 4, undefined],
  [7, 4, 'Maximum of clients'],
  [1, 1, undefined],
  [3, 1, 'Maximum of clients'],
])('%d clients of type %d: %s', (count, id, title) => {
  const type = types.find(({ appointmentTypeID }) => appointmentTypeID === id);
  expect(findClientProblem(attendents(count), type)?.title).toBe(title);
});

test.each([
  [0, 4, []],
  [4, 4, ['0123', '+']],
  [5, 4, ['0123', '4+']],
  [6, 4, ['0123', '45']],
  [6, 6, ['012345']],
])('a group of %d has its tiles, %d a page', (count, tileSize, pages) => {
  const group = appointment({
    appointmentType: { name: 'Group', isGroupAppointment: true },
    attendents: attendents(count),
  });
  const shown = toTilePages(group, tileSize).map((tiles) => tiles.map((one) => one?.id ?? '+').join(''));
  expect(shown).toEqual(pages);
  expect(toTilePages({ ...group, appointmentType: { name: 'Training' } }, tileSize)).toEqual([]);
});
