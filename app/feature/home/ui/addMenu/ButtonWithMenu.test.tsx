import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigateTo } from '@/navigation/actions';
import type { Route } from '@/navigation/model';
import { photos } from '@/platform/mediaPicker/index.scripted';
import type { PickedMedia } from '@/platform/mediaPicker/types';
import { PortalHost } from '@/ui/components/overlay/portal';
import { renderWithStore } from '@/testing/render';
import { clientAccount, trainerAccount, type StateParts } from '@/testing/state';
import { showInfo } from '@/base/alerts/actions';
import { menuClose } from '@/feature/calendar/actions';
import { addCardio } from '@/feature/cardio/actions';
import { schedulePhoto } from '@/feature/photos/actions';
import { fetchTrainingPlanWorkouts } from '@/feature/trainingPlans/actions';
import { addDailyWorkouts } from '@/feature/workout/actions';
import ButtonWithMenu from './ButtonWithMenu';

const AT_ONCE = { transition: { type: 'none' } } as const;
const TODAY = '2025-03-12';
beforeEach(() => void jest.useFakeTimers({ now: new Date(`${TODAY}T12:00:00`) }));
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

const draw = (state: StateParts) =>
  renderWithStore(
    <>
      <ButtonWithMenu />
      <PortalHost />
    </>,
    state,
  );
function openList(state: StateParts, item: string) {
  const { actions } = draw(state);
  press('Add');
  wait(300);
  press(item);
  return actions;
}
const isGone = (name: string) => expect(screen.queryByRole('button', { name })).toBeNull();

test('a client adds a walk with one touch, but not while the list still slides in', () => {
  const actions = openList({ user: clientAccount }, 'ACTIVITY');
  press('Walk');
  expect(actions.filter(addCardio.match)).toEqual([]);
  wait(400);
  press('Walk');
  expect(actions.filter(addCardio.match)).toEqual([addCardio([TODAY], 136)]);
  wait(400);
  isGone('ACTIVITY');
});

test('a double touch plans one reminder of photos', () => {
  const actions = openList({ user: clientAccount }, 'PHOTOS');
  press('PHOTOS');
  expect(actions.filter(schedulePhoto.match)).toEqual([schedulePhoto([TODAY], 21)]);
});

test('a trainer is asked for a target first', () => {
  const session: StateParts = { user: trainerAccount, session: { userid: 21 } };
  const actions = openList(session, 'ACTIVITY');
  wait(400);
  press('Walk');
  wait(400);
  expect(screen.getByText('Set a target for this cardio session?')).toBeVisible();
  press('Close');
  wait(400);
  isGone('Distance');
  expect(actions.filter(addCardio.match)).toEqual([]);
  press('Add');
  press('ACTIVITY');
  wait(400);
  press('Walk');
  press('None');
  expect(actions.filter(addCardio.match)).toEqual([addCardio([TODAY], 136, { type: 0 })]);
});

const phase = { id: 5, name: 'Base', startDate: '2025-03-01', endDate: '2025-03-31', order: 'Current' } as const;
const program = (id: number, workouts: { id: number; name: string }[]): StateParts => ({
  trainingPlans: { [id]: { plans: [phase], selectedPlanId: 5 } },
  planWorkouts: { 5: workouts },
});

test("the day's phase offers its workouts, or says why it has none", () => {
  const actions = openList({ user: clientAccount, ...program(21, [{ id: 8, name: 'Legs' }]) }, 'WORKOUT');
  wait(400);
  isGone('New Freestyle');
  press('Legs');
  expect(actions.filter(addDailyWorkouts.match)).toEqual([addDailyWorkouts(8, [TODAY])]);
});

test('a day of another phase than the selected one gets the workouts of its own', () => {
  const next = { id: 6, name: 'Peak', startDate: '2025-04-01', endDate: '2025-04-30', order: 'Next' } as const;
  const { actions } = draw({
    user: clientAccount,
    trainingPlans: { 21: { plans: [phase, next], selectedPlanId: 5 } },
    menu: { isButtonActivated: true, dates: ['2025-04-02'] },
  });
  press('WORKOUT');
  expect(actions.filter(fetchTrainingPlanWorkouts.match)).toEqual([fetchTrainingPlanWorkouts(true, 6)]);
});

test('what explains an empty list cannot be chosen', () => {
  const actions = openList({ user: trainerAccount, session: { userid: 21 }, ...program(21, []) }, 'WORKOUT');
  wait(400);
  fireEvent.press(screen.getByText('There are no workouts within this training plan on the selected date.'));
  expect(actions.filter(addDailyWorkouts.match)).toEqual([]);
  expect(screen.getByRole('button', { name: 'New Freestyle' })).toBeVisible();
});

const settle = () => act(async () => {});
const at = (routeName: 'Profile' | 'TrainerMain', params: Route['params']): StateParts => ({
  user: trainerAccount,
  groupSettings: { 1: { permission: { allowManageClient: true } } },
  mainScreenNav: { trainer: { index: 0, routes: [{ key: 'Clients', routeName: 'Clients' }] } },
  nav: { index: 0, routes: [{ key: routeName, routeName, params }] },
});
const picture = { uri: 'file:///push-up.jpg' } as PickedMedia;

test.each([
  ['a chosen picture', picture, [navigateTo('AttachmentPhotoDialog', { id: 21, uri: picture.uri, ...AT_ONCE })]],
  ['no picture', null, []],
  ['an unreadable picture', new Error(), [showInfo('', 'Unable to add')]],
])("attaches %s to the client's profile", async (_name, chosen, expected) => {
  photos.next = chosen;
  const actions = openList(at('Profile', { id: 21, tab: 'Attachments' }), 'PICK FROM GALLERY');
  await settle();
  expect(actions.slice(1)).toEqual([...expected, menuClose()]);
});
