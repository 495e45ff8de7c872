import { Subject } from 'rxjs';
import { runEpics } from '@/testing/epics';
import { trainerAccount } from '@/testing/state';
import * as actions from './actions';
import type { TrainerListEntry, UserTrainersState } from './model';
import { userTrainersEpic } from './epics';

interface Answer {
  users: TrainerListEntry[];
  total: number;
}
const people = (first: number, count: number) => Array.from({ length: count }, (_, i) => ({ id: first + i }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function start(userTrainers: Partial<UserTrainersState> = {}) {
  const asked: { question: unknown; answer: Subject<Answer> }[] = [];
  const ask = (...question: unknown[]) => {
    const answer = new Subject<Answer>();
    asked.push({ question, answer });
    return answer;
  };
  const app = runEpics([userTrainersEpic], {
    state: { user: trainerAccount, userTrainers },
    services: { userService: { getTrainers$: ask, find$: ask as never } },
  });
  const answer = (index: number, users: TrainerListEntry[], total = users.length) => {
    asked[index]?.answer.next({ users, total });
    asked[index]?.answer.complete();
  };
  return { ...app, asked, answer, trainers: () => app.getState().userTrainers };
}

test('the business’s trainers come page by page', () => {
  const { dispatch, asked, answer, trainers } = start({ onSearch: true });
  dispatch(actions.fetchMoreTrainers());
  expect(asked).toEqual([]);
  dispatch(actions.getTrainers());
  answer(0, people(1, 20), 45);
  expect(trainers()).toMatchObject({ total: 45, onSearch: false });
  dispatch(actions.fetchMoreTrainers());
  dispatch(actions.fetchMoreTrainers());
  expect(asked.map(({ question }) => question)).toEqual([
    [null, 'name', 0, 20],
    [null, 'name', 20, 20],
  ]);
  answer(1, people(21, 20), 45);
  expect(trainers().data).toHaveLength(40);
});

test('trainers found by name are those of the last text', () => {
  const { dispatch, asked, answer, trainers } = start();
  const type = (name: string) => {
    dispatch(actions.searchTrainerByName(name));
    jest.advanceTimersByTime(500);
  };
  dispatch(actions.searchTrainerByName('a'));
  type('an');
  expect(asked).toHaveLength(1);
  type('ann');
  answer(0, [{ id: 1 }]);
  expect(trainers()).toMatchObject({ searchList: [], onSearch: true });
  answer(1, [{ id: 2 }]);
  expect(trainers()).toMatchObject({ searchList: [{ id: 2 }] });
  type('');
  expect(trainers()).toMatchObject({ searchList: [], onSearch: false });
  // The search had broken off the first load of them all.
  expect(asked.at(-1)?.question).toEqual([null, 'name', 0, 20]);
  // The filter was left and opened again before the search began.
  dispatch(actions.searchTrainerByName('bo'));
  dispatch(actions.getTrainers());
  jest.advanceTimersByTime(500);
  expect(trainers().onSearch).toBe(false);
});

test('a location has its own list, which a failure leaves as it was', () => {
  const { dispatch, asked, answer, trainers } = start();
  const load = (locationID: number | null) => {
    dispatch(actions.getTrainersByLocation(locationID));
    jest.advanceTimersByTime(200);
  };
  const more = () => {
    dispatch(actions.fetchMoreTrainersByLocation(3));
    jest.advanceTimersByTime(200);
  };
  more();
  load(3);
  answer(0, people(1, 50), 51);
  more();
  answer(1, people(51, 1), 51);
  more();
  expect(asked.map(({ question }) => question)).toEqual([
    [3, 'name', 0, 50],
    [3, 'name', 50, 20],
  ]);
  load(3);
  asked[2]?.answer.error(new Error('refused'));
  expect(trainers()).toMatchObject({ byLocation: { 3: { total: 51 } } });
  expect(trainers().byLocation[3]?.data).toHaveLength(51);
  load(null);
  expect(asked[3]?.question).toEqual([null, 'name', 0, 20]);
});
