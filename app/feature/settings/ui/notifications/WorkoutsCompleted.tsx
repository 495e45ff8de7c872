import { useDispatch } from 'react-redux';
import { setWorkoutChannel } from '../../actions';
import { activeWorkoutKind, channelOf, channels, toWorkoutKind, workoutKinds } from '../../model';
import { Choices, SettingsPage } from '../SettingsPage';
import { useOwnSettings } from '../useOwnSettings';

/** Of which completed workouts a trainer hears, and how. */
export default function WorkoutsCompleted() {
  const dispatch = useDispatch();
  const { settings, save } = useOwnSettings();
  return (
    <SettingsPage title="Notifications">
      <Choices
        title="NOTIFY ON"
        choices={workoutKinds}
        isChosen={(kind) => settings.notification?.[kind] ?? false}
        onChoose={(kind) => save(toWorkoutKind(kind))}
      />
      <Choices
        title="NOTIFICATIONS"
        choices={channels}
        isChosen={(channel) => channel === channelOf(settings, activeWorkoutKind(settings))}
        onChoose={(channel) => dispatch(setWorkoutChannel(channel))}
      />
    </SettingsPage>
  );
}
