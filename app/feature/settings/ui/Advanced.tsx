/*
 * Draws a page with one switch, which turns a feature setting of the user on or off. The page
 * keeps no state of its own: the switch shows what the store holds, off when nothing is set, and a
 * toggle dispatches setFeature with the new value.
 */
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { ListDivider } from '@/ui/components/list/ListParts';
import { SettingsListItem } from '@/ui/components/settingsList/SettingsListItem';
import { useAppSelector } from '@/ui/store';
import { setFeature } from '../actions';
import { SettingsPage } from './SettingsPage';

export default function Advanced() {
  const dispatch = useDispatch();
  const { newWorkoutTracker = false } = useAppSelector(User.featureSettings);
  return (
    <SettingsPage title="Advanced">
      <View>
        <ListDivider />
        <SettingsListItem
          title="Enable New Workout Tracker"
          switchType
          value={newWorkoutTracker}
          onToggleSwitch={(value) => dispatch(setFeature({ newWorkoutTracker: value }))}
        />
        <ListDivider />
      </View>
    </SettingsPage>
  );
}
