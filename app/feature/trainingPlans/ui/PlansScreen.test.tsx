import { act, fireEvent, screen } from '@testing-library/react-native';
import { showBusy } from '@/base/busy/actions';
import { clientAccount } from '@/testing/state';
import { renderWithStore } from '@/testing/render';
import { FlatList } from '@/ui/components/scrolling';
import { fetchTrainingPlanWorkouts } from '../actions';
import { loadingPlans, PAGE, type TrainingPlan } from '../model';
import PlansScreen from './PlansScreen';

test('who reaches the end of a phase while it is refreshed gets the next page afterwards', () => {
  const ME = clientAccount.userid;
  const phase: TrainingPlan = { id: 1, name: 'Base', startDate: null, endDate: null, order: 'Current' };
  const workouts = Array.from({ length: PAGE }, (_, i) => ({ id: i + 1, name: `Day ${i + 1}` }));
  const { store, actions } = renderWithStore(<PlansScreen />, {
    user: clientAccount,
    trainingPlans: { selectedPlanType: 0, failed: null, [ME]: { plans: [phase], selectedPlanId: 1 } },
    planWorkouts: { 1: workouts },
  });
  const refresh = (isBusy: boolean) => act(() => void store.dispatch(showBusy(loadingPlans(ME), 1, isBusy)));
  const pages = () => actions.filter(fetchTrainingPlanWorkouts.match).length;
  refresh(true);
  fireEvent(screen.UNSAFE_getByType(FlatList), 'endReached');
  expect(pages()).toBe(0);
  refresh(false);
  expect(pages()).toBe(1);
});

test('the first phase that was just added is not said to be missing when the list of phases does not come', () => {
  const ME = clientAccount.userid;
  renderWithStore(<PlansScreen />, {
    user: clientAccount,
    trainingPlans: { selectedPlanType: 0, failed: ME, [ME]: { plans: [], selectedPlanId: 1 } },
  });
  expect(screen.queryByText(/No Training Phase/)).toBeNull();
  expect(screen.getByRole('button', { name: /retry/i })).toBeOnTheScreen();
});
