import { ScreenContext } from '@/ui/components/screenContext';
import { navigateTo } from '@/navigation/actions';
import { nav } from '@/navigation/reducer';
import { renderWithStore } from '@/testing/render';
import { clientAccount } from '@/testing/state';
import { updateExerciseDetails } from '../../actions';
import ExerciseDetailsScreen from './ExerciseDetailsScreen';

test('an exercise that was left by a swipe is loaded anew: there may be new results', () => {
  const { userid } = clientAccount;
  const { actions } = renderWithStore(
    <ScreenContext value={{ key: 'ExerciseDetails', isCovered: false }}>
      <ExerciseDetailsScreen params={{ id: 1 }} routeKey="ExerciseDetails" />
    </ScreenContext>,
    {
      user: clientAccount,
      nav: nav(undefined, navigateTo('ExerciseDetails', { id: 1 })),
      exerciseDetails: { userID: userid, exercise: { id: 1, name: 'Row', recordType: 'strength' } },
    },
  );
  expect(actions).toEqual([updateExerciseDetails(1, userid)]);
});
