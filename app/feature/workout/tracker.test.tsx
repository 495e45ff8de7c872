import { act, fireEvent, screen } from '@testing-library/react-native';
import type { DailyExercise, DailyWorkout } from '@/api/workoutRecord';
import { userSettingsDocument } from '@/base/settings/actions';
import { units } from '@/base/settings/units';
import { unitsChanged } from '@/core/actions';
import { workoutBuilderLocalData } from '@/feature/workoutBuilder/actions';
import { navigateBack } from '@/navigation/actions';
import { ScreenContext } from '@/ui/components/screenContext';
import { renderWithStore } from '@/testing/render';
import { clientAccount } from '@/testing/state';
import {
  discardDailyWorkoutFromWOD,
  getPastStats,
  retryPastStats,
  savePastStats,
  updateFromBuilderAction,
  workoutEndEdit,
  workoutStartEdit,
} from './actions';
import { toTracker, trackerKey } from './routes';
import { WorkoutTrackerPreview } from './ui/preview/WorkoutPreview';
import Rating from './ui/Rating';
import WorkoutTracker from './ui/WorkoutTracker';
import { TrackerForm } from './ui/tracker/TrackerForm';
import { selectWorkout } from './selectors';
import { useAppSelector } from '@/ui/store';

const group = { superSetID: 1, supersetType: 'superset', sets: 2 } as const;
const workout: DailyWorkout = {
  id: 7,
  workoutID: 2,
  userID: 21,
  date: '2026-03-01',
  name: 'Legs',
  type: 'workoutRegular',
  status: 'scheduled',
  exercises: [
    { dailyExerciseID: 1, def: { id: 10, name: 'Squat', recordType: 'strength', sets: 2, target: '8', restTime: 90 } },
    { dailyExerciseID: 2, def: { id: 11, name: 'Plank', recordType: 'timedLongerBetter', ...group } },
    { dailyExerciseID: 3, def: { id: 12, name: 'Lunge', recordType: 'endurance', ...group } },
  ],
};
const ignore = () => undefined;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function Form() {
  const tracked = useAppSelector((state) => selectWorkout(state, 7).workout);
  return tracked ? (
    <TrackerForm
      {...{ workout: tracked, userAge: null, isStrict: true, isTimerOn: false }}
      {...{ onTimer: ignore, onInsert: ignore, onMore: ignore, onOpenDetails: ignore, onSave: ignore }}
    />
  ) : null;
}

test('what is typed reaches the tracked copy, set by set, and more sets can be added', () => {
  const { store, actions } = renderWithStore(<Form />, { user: clientAccount });
  act(() => void store.dispatch(workoutStartEdit(7, [workout])));
  expect(actions.at(-1)).toEqual(getPastStats(7, [10, 11, 12]));
  const past = [
    { exerciseID: 10, done: true as const, failed: false, stats: [{ id: 1, setID: 1, reps: 8, weight: 60 }] },
    { exerciseID: 12, done: true as const, failed: true },
  ];
  act(() => void store.dispatch(savePastStats(past, 7)));
  const stats = (i: number) => selectWorkout(store.getState(), 7).workout?.exercises[i]?.stats;
  expect(screen.getByText('8 x 60 kg')).toBeTruthy();
  fireEvent.press(screen.getByText('Retry'));
  expect(actions.at(-1)).toEqual(retryPastStats(7));
  fireEvent.changeText(screen.getByLabelText('Squat, set 2, reps'), '10');
  fireEvent.changeText(screen.getByLabelText('Squat, set 2, weight'), '42,5');
  expect(stats(0)).toMatchObject([{ setID: 1 }, { setID: 2, reps: '10', weight: '42.5' }]);
  fireEvent.changeText(screen.getByLabelText('Plank, set 2, minutes'), '1');
  fireEvent.changeText(screen.getByLabelText('Plank, set 2, seconds'), '30');
  expect(stats(1)?.[1]).toMatchObject({ time: '90' });
  fireEvent.press(screen.getAllByText('+ ADD NEW SET')[0]!);
  expect(screen.getByText('Set 3')).toBeTruthy();
});

test('earlier results are asked for as far as low blocks are in sight, before anybody scrolls', () => {
  const { store, actions } = renderWithStore(<Form />, { user: clientAccount });
  const exercises = [1, 2, 3, 4, 5].map((id): DailyExercise => {
    return { dailyExerciseID: id, def: { id, name: `Exercise ${id}`, recordType: 'endurance', intervalTime: 40 } };
  });
  act(() => void store.dispatch(workoutStartEdit(7, [{ ...workout, type: 'workoutInterval', exercises }])));
  expect(actions.at(-1)).toEqual(getPastStats(7, [1, 2, 3]));
  for (const { def } of exercises)
    fireEvent(screen.getByText(def.name), 'layout', { nativeEvent: { layout: { height: 120 } } });
  expect(actions.at(-1)).toEqual(getPastStats(7, [1, 2, 3, 4, 5]));
});

test('what was typed, and what was done before, keeps its weight when the units change', () => {
  const { store } = renderWithStore(<WorkoutTracker params={toTracker(7)} routeKey={trackerKey(7)} />, {
    user: clientAccount,
  });
  act(() => void store.dispatch(workoutStartEdit(7, [workout])));
  const stats = [{ id: 1, setID: 1, reps: 8, weight: 60 }];
  act(() => void store.dispatch(savePastStats([{ exerciseID: 10, done: true, failed: false, stats }], 7)));
  fireEvent.changeText(screen.getByLabelText('Squat, set 1, weight'), '62.5');
  const old = units(store.getState());
  act(() => {
    store.dispatch(userSettingsDocument(clientAccount.userid, { unitWeight: 'lbs' }));
    store.dispatch(unitsChanged({ old, now: units(store.getState()) }));
  });
  expect(screen.getByLabelText('Squat, set 1, weight').props.value).toBe('137.79');
  screen.getByText('8 x 132.28 lbs');
});

test('an exercise that is done twice keeps its own figures when the first one goes', () => {
  const { store } = renderWithStore(<Form />, { user: clientAccount });
  const [squat] = workout.exercises as [DailyExercise];
  const twice = [squat, { ...squat, dailyExerciseID: 9, stats: [{ id: 1, setID: 1, reps: 5 }] }];
  act(() => void store.dispatch(workoutStartEdit(7, [{ ...workout, exercises: twice }])));
  fireEvent.changeText(screen.getAllByLabelText('Squat, set 1, reps')[0]!, '12');
  const localStateWorkout = { exercises: twice.slice(1), instructions: '', rounds: null };
  act(() => void store.dispatch(updateFromBuilderAction({ id: 7, localStateWorkout })));
  expect(screen.getByLabelText('Squat, set 1, reps').props.value).toBe('5');
});

test('each round of a group keeps its own figures when something comes before the group', () => {
  const { store } = renderWithStore(<Form />, { user: clientAccount });
  const [squat, , lunge] = workout.exercises as [DailyExercise, DailyExercise, DailyExercise];
  const done = { ...lunge, stats: [5, 6].map((reps, i) => ({ id: i, setID: i + 1, reps })) };
  act(() => void store.dispatch(workoutStartEdit(7, [{ ...workout, exercises: [done] }])));
  const localStateWorkout = { exercises: [squat, done], instructions: '', rounds: null };
  act(() => void store.dispatch(updateFromBuilderAction({ id: 7, localStateWorkout })));
  const shown = [1, 2].map((set) => screen.getByLabelText(`Lunge, set ${set}, reps`).props.value as string);
  expect(shown).toEqual(['5', '6']);
});

test('what the builder hands back is for the workout on top, not for one that is tracked below it', () => {
  const routes = [7, 8].map((id) => ({
    key: trackerKey(id),
    routeName: 'WorkoutTracker' as const,
    params: { ...toTracker(id) },
  }));
  const { store } = renderWithStore(
    <>
      {routes.map(({ key, params }) => (
        <ScreenContext key={key} value={{ key, isCovered: false }}>
          <WorkoutTracker params={params} routeKey={key} />
        </ScreenContext>
      ))}
    </>,
    { user: clientAccount, nav: { index: 1, routes } },
  );
  for (const id of [7, 8]) act(() => void store.dispatch(workoutStartEdit(id, [{ ...workout, id }])));
  const exercises = workout.exercises.slice(0, 1);
  act(() => void store.dispatch(workoutBuilderLocalData({ exercises, instructions: '', rounds: null })));
  expect([7, 8].map((id) => selectWorkout(store.getState(), id).workout?.exercises.length)).toEqual([3, 1]);
});

test.each([
  ['goes again', {}, discardDailyWorkoutFromWOD(7, 3, 'scheduled')],
  ['stays when it was known before', { 7: [workout] }, navigateBack()],
])('a workout of the day that was to begin and never came %s', (_what, data, closed) => {
  const params = toTracker(7, { messageID: 3, autoStart: true });
  const { actions } = renderWithStore(<WorkoutTracker params={params} routeKey={trackerKey(7)} />, {
    user: clientAccount,
    workout: { data, error: { 7: 'CONNECTION_ERROR' } },
  });
  fireEvent.press(screen.getByLabelText('Close'));
  expect(actions.at(-1)).toEqual(closed);
});

test('a posted workout that was opened from the calendar stays there when its page closes before it has loaded', () => {
  const { actions } = renderWithStore(<WorkoutTracker params={toTracker(7)} routeKey={trackerKey(7)} />, {
    user: clientAccount,
    workout: { data: { 7: [{ ...workout, messageID: 3 }] } },
  });
  fireEvent.press(screen.getByLabelText('Close'));
  expect(actions.at(-1)).toEqual(navigateBack());
});

test('a preview frames a group, and tells rests where they are', () => {
  renderWithStore(<WorkoutTrackerPreview workout={workout} userAge={null} action={{}} onOpenDetails={ignore} />);
  for (const text of ['2 sets x 8', '90s rest between sets', 'Superset of 2 sets', 'Repeat new set'])
    expect(screen.getByText(text)).toBeTruthy();
});

test('what was said of a workout stays on its page while that closes', () => {
  const { store } = renderWithStore(<Rating params={{ attachTo: 7 }} routeKey="RPE" />, {
    rpe: { 7: { value: 4, comment: 'Puh' } },
  });
  fireEvent.press(screen.getByText('Edit comment'));
  fireEvent.changeText(screen.getByDisplayValue('Puh'), 'Phew');
  expect(store.getState().rpe[7]).toEqual({ value: 4, comment: 'Phew' });
  act(() => void store.dispatch(workoutEndEdit(7)));
  screen.getByDisplayValue('Phew');
});
