import { Subject } from 'rxjs';
import { runEpics } from '@/testing/epics';
import { trainerAccount } from '@/testing/state';
import { saveCertifications, toggleService } from './actions';
import { trainerListsEpic } from './trainerListsEpic';

const ME = trainerAccount.userid;

/** The service answers when the test says so. */
function start() {
  const asked: { sent: object; answer$: Subject<object> }[] = [];
  const setProfile$ = (sent: object) => {
    const answer$ = new Subject<object>();
    asked.push({ sent, answer$ });
    return answer$;
  };
  const app = runEpics([trainerListsEpic], {
    state: { user: trainerAccount, userProfile: { [ME]: { certificates: ['Old'], services: [1, 3] } } },
    services: { userService: { setProfile$: setProfile$ as never } },
  });
  const answer = (isAccepted = true) => {
    const { answer$ } = asked.at(-1)!;
    if (!isAccepted) return answer$.error(new Error('Refused'));
    answer$.next({ code: 0 });
    answer$.complete();
  };
  return { ...app, answer, sent: () => asked.map(({ sent }) => sent), mine: () => app.getState().userProfile[ME] };
}

/** Whether there is a connection is known a moment later. */
const settle = () => new Promise(setImmediate);

test('two quick certificates are both kept, each marked once it is saved', async () => {
  const { dispatch, answer, sent, mine } = start();
  dispatch(saveCertifications(ME, 'New'));
  dispatch(saveCertifications(ME, 'Old'));
  await settle();
  expect([sent(), mine()?.certificates]).toEqual([[{ id: ME, certificates: ['Old', 'New'] }], ['Old']]);
  answer();
  await settle();
  expect(sent().at(-1)).toEqual({ id: ME, certificates: ['New'] });
  answer(false);
  expect(mine()?.certificates).toEqual(['Old', 'New']);
});

test('a certificate that is tapped again before it is marked stays', async () => {
  const { dispatch, answer, mine } = start();
  dispatch(saveCertifications(ME, 'New'));
  dispatch(saveCertifications(ME, 'New'));
  for (let taps = 0; taps < 2; taps++) {
    await settle();
    answer();
  }
  expect(mine()?.certificates).toEqual(['Old', 'New']);
});

test('services tapped quickly are marked at once and saved together', () => {
  const { dispatch, answer, sent, mine } = start();
  for (const service of [3, 7, 8]) dispatch(toggleService(ME, service));
  expect(mine()?.services).toEqual([1, 7, 8]);
  answer();
  answer();
  expect(sent()).toEqual([
    { id: ME, services: [1] },
    { id: ME, services: [1, 7, 8] },
  ]);
  expect(mine()?.services).toEqual([1, 7, 8]);
});

test('a service that is not saved loses its mark, and can be tapped again', () => {
  const { dispatch, answer, mine } = start();
  dispatch(toggleService(ME, 7));
  dispatch(toggleService(ME, 8));
  answer();
  answer(false);
  expect(mine()?.services).toEqual([1, 3, 7]);
  dispatch(toggleService(ME, 8));
  expect(mine()?.services).toEqual([1, 3, 7, 8]);
  // What was tapped after it is saved all the same.
  dispatch(toggleService(ME, 1));
  answer(false);
  answer();
  expect(mine()?.services).toEqual([3, 7, 8]);
});
