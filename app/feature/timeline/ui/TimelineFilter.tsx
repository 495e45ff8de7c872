import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { navigateBack } from '@/navigation/actions';
import { Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ListSection } from '@/ui/components/list/ListSection';
import { SelectableItem } from '@/ui/components/list/SelectableItem';
import { useBackButton } from '@/ui/components/useBackButton';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { setTimelineFilter } from '../actions';
import { views } from '../model';

/** Whose activities a trainer sees. The choice counts when the screen is left. */
export default function TimelineFilter() {
  const dispatch = useDispatch();
  const stored = useAppSelector((state) => state.timelineFilter.view);
  const isRegular = useAppSelector(User.own.isRegularTrainer);
  const [view, setView] = useState(stored);
  const leave = () => {
    if (view !== stored) dispatch(setTimelineFilter({ view }));
    dispatch(navigateBack());
  };
  useBackButton(leave);
  return (
    <View style={styles.page}>
      <Header headerTitle="Timeline Filter" headerLeft={<BackButton onPress={leave} />} />
      <ListSection title="Select Filter" />
      {(isRegular ? [views.trainer] : [views.all, views.trainer]).map(({ name, value }) => (
        <View key={value}>
          <SelectableItem size="settings" text={name} selected={value === view} onPress={() => setView(value)} />
          <ListDivider />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.settingsBackground } });
