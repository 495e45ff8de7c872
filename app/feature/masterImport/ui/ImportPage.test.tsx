import { screen } from '@testing-library/react-native';
import { renderWithStore } from '@/testing/render';
import { ImportPage } from './ImportPage';

test('a workout can be chosen for a post after others were imported', () => {
  const importWorkout = {
    workoutsByType: {},
    selectedWorkoutList: [{ id: '3', title: 'Engine Circuit' }],
    showProgressBar: true,
  };
  renderWithStore(<ImportPage from="masterWorkout" shared={[]} personal={[]} onNext={() => undefined} />, {
    videoWorkout: { importWorkout },
  });
  expect(screen.queryByText('Importing workouts')).toBeNull();
  expect(screen.getByRole('button', { name: 'Next' })).toBeEnabled();
});
