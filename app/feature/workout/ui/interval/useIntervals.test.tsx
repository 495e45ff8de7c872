import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import type { DailyExercise } from '@/api/workoutRecord';
import { renderWithStore } from '@/testing/render';
import { clientAccount } from '@/testing/state';
import { ScreenContext } from '@/ui/components/screenContext';
import { modifyExercise } from '../../player';
import { useIntervals } from './useIntervals';

const row = (name: string, intervalTime: number, recordType: 'endurance' | 'rest' = 'endurance'): DailyExercise => ({
  def: { id: 1, name, recordType, intervalTime },
});
const finish = jest.fn();

function Player({ exercises }: { exercises: DailyExercise[] }) {
  const player = useIntervals({ rows: modifyExercise(exercises), progress: 0, onFinish: finish });
  return (
    <>
      <Text>{`${player.index}: ${player.left} s, ${player.status}`}</Text>
      <Text onPress={player.begin}>Begin</Text>
      <Text onPress={player.pause}>Pause</Text>
      <Text onPress={player.resume}>Resume</Text>
      <Text onPress={() => player.goTo(player.index + 1)}>Next</Text>
    </>
  );
}
const press = (name: string) => fireEvent.press(screen.getByText(name));
const seconds = (count: number) => act(() => jest.advanceTimersByTime(count * 1000));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  finish.mockClear();
});

test('runs on from an interval without a length, and ends after the last exercise', () => {
  const exercises = [row('Explain', 0), row('Jump', 10), row('Rest', 5, 'rest')];
  renderWithStore(<Player exercises={exercises} />, { user: clientAccount });
  press('Begin');
  seconds(4);
  expect(screen.getByText('1: 6 s, inProgress')).toBeTruthy();
  seconds(6);
  expect(screen.getByText('3: 0 s, completed')).toBeTruthy();
  seconds(2);
  expect(finish).toHaveBeenCalledWith(15);
});

test('whoever swipes on while it is paused stays paused, and does not land on the last rest', () => {
  const exercises = [row('Jump', 10), row('Run', 20), row('Rest', 5, 'rest')];
  renderWithStore(<Player exercises={exercises} />, { user: clientAccount });
  press('Begin');
  seconds(3);
  press('Pause');
  press('Next');
  seconds(3);
  expect(screen.getByText('1: 20 s, paused')).toBeTruthy();
  press('Next');
  seconds(2);
  expect(finish).toHaveBeenCalledWith(35);
});

test('the end waits below a page that was opened above the player', () => {
  function Page() {
    const [isCovered, setCovered] = useState(true);
    return (
      <ScreenContext value={{ key: 'WorkoutInterval', isCovered }}>
        <Player exercises={[row('Jump', 10)]} />
        <Text onPress={() => setCovered(false)}>Back</Text>
      </ScreenContext>
    );
  }
  renderWithStore(<Page />, { user: clientAccount });
  press('Begin');
  seconds(10);
  seconds(2);
  expect(finish).not.toHaveBeenCalled();
  press('Back');
  seconds(2);
  expect(finish).toHaveBeenCalledWith(10);
});
