import { NEVER, of, Subject, throwError } from 'rxjs';
import { fireEvent, screen } from '@testing-library/react-native';
import { isBusy } from '@/base/busy/useIsBusy';
import { runEpics } from '@/testing/epics';
import { renderOnPhone } from '@/testing/render';
import { clientAccount, trainerAccount } from '@/testing/state';
import type { ServiceRegistry } from '@/root/types';
import { saveSessionUser } from '@/base/session/actions';
import * as actions from './actions';
import { LOADING_PROGRAMS } from './model';
import { programEpics } from './epics';
import { NullProgram } from './ui/NullProgram';
import { ProgramList } from './ui/ProgramList';

const workouts = (from: number, count: number) =>
  Array.from({ length: count }, (_, index) => ({ id: from + index, name: '' }));
const answer = <Data,>(data: Data) => of({ data }) as never;

test('a phase of a program is loaded page by page, and begins anew only when its length has changed', () => {
  let total = 45;
  const getWorkoutDefList$ = jest.fn((_user: number, _plan: number, start = 0) =>
    answer({ workouts: workouts(start, Math.min(20, total - start)), total }),
  );
  const { dispatch, getState } = runEpics([programEpics], {
    state: { user: trainerAccount },
    services: { trainingPlanService: { getWorkoutDefList$ } },
  });
  const more = () => dispatch(actions.fetchMoreDataForMasterProgram('masterProgram', 5));
  const loaded = () => getState().program.workoutList[5]?.workoutList.length;

  more();
  expect(getWorkoutDefList$).not.toHaveBeenCalled();
  dispatch(actions.getWorkoutList(5));
  const lengths = [loaded()];
  for (let page = 0; page < 3; page++) {
    more();
    lengths.push(loaded());
  }
  expect(lengths).toEqual([20, 40, 45, 45]);
  expect(getWorkoutDefList$).toHaveBeenCalledTimes(3);

  dispatch(actions.getWorkoutList(5));
  expect(loaded()).toBe(45);
  total = 46;
  dispatch(actions.getWorkoutList(5));
  expect(loaded()).toBe(20);
  expect(isBusy(getState(), LOADING_PROGRAMS)).toBe(false);
});

test('two phases go on at the same time', () => {
  const getWorkoutDefList$ = jest.fn(() => NEVER as never);
  const first = { workoutList: workouts(1, 20), total: 45 };
  const { dispatch } = runEpics([programEpics], {
    state: { user: trainerAccount, program: { workoutList: { 5: first, 6: first } } },
    services: { trainingPlanService: { getWorkoutDefList$ } },
  });
  for (const phase of [5, 5, 6]) dispatch(actions.fetchMoreDataForMasterProgram('masterProgram', phase));
  expect(getWorkoutDefList$.mock.calls).toEqual([5, 6].map((phase) => [trainerAccount.userid, phase, 20]));
});

test('whether a client follows a program counts only while that client is shown', () => {
  const answers: Subject<{ data: boolean }>[] = [];
  const programService = {
    getUserProgram$: () => {
      answers.push(new Subject());
      return answers.at(-1);
    },
  } as unknown as ServiceRegistry['programService'];
  const { dispatch, getState } = runEpics([programEpics], {
    state: { user: trainerAccount, session: { userid: 21 } },
    services: { programService },
  });
  dispatch(actions.getUserProgramFlag());
  answers[0]?.next({ data: false });
  expect(getState().program.fromProgram).toBe(false);
  dispatch(actions.getUserProgramFlag());
  dispatch(saveSessionUser(null, null));
  answers[1]?.next({ data: true });
  expect(getState().program.fromProgram).toBe(false);
  // Of the next client nothing is known yet.
  dispatch(saveSessionUser(22, 'client'));
  expect(getState().program.fromProgram).toBe(true);
});

test('a list of programs that cannot be loaded stays as it was', () => {
  const programs = [{ id: 1, name: 'Strong Start' }];
  const getList$ = (_user: number, type: string) =>
    type === 'mine' ? throwError(() => new Error('refused')) : answer({ programs });
  const { dispatch, getState } = runEpics([programEpics], {
    state: { user: clientAccount, program: { programs: { mine: programs } } },
    services: { programService: { getList$ } },
  });
  dispatch(actions.getPrograms());
  expect(getState().program.programs).toEqual({ mine: programs, shared: programs });
});

test('one program can be chosen from both lists', () => {
  const onSelect = jest.fn();
  const mine = { title: 'My Programs', data: [{ id: 1, name: 'Strong Start' }], nullScreen: <NullProgram /> };
  const shared = { title: 'Shared Programs', data: [], nullScreen: <NullProgram type="shared" /> };
  renderOnPhone(<ProgramList {...{ mine, shared, onSelect }} selected={1} />);
  expect(screen.getAllByText('No programs')).toHaveLength(1);
  const row = screen.getByRole('checkbox', { name: 'Strong Start', checked: true });
  fireEvent.press(row);
  expect(onSelect).toHaveBeenCalledWith(1);
});
