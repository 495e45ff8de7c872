import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { navigateBack } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ListSection } from '@/ui/components/list/ListSection';
import { SelectableItem } from '@/ui/components/list/SelectableItem';
import { useBackButton } from '@/ui/components/useBackButton';
import { useAppSelector } from '@/ui/store';
import { notificationCenterStrings } from '@/ui/texts/activity';
import { colors } from '@/ui/theme/colors';
import { SetNotificationFilter } from './actions';
import { views } from './model';
import { shownView } from './selectors';

const { headerTitle, sectionTitle } = notificationCenterStrings.filter;

/** Which notifications are listed. The choice counts when the user leaves. */
export default function NotificationFilter() {
  const dispatch = useDispatch();
  const current = useAppSelector(shownView);
  const [marked, setMarked] = useState(current);
  const goBack = () => {
    if (marked !== current) dispatch(SetNotificationFilter(marked));
    dispatch(navigateBack());
  };
  useBackButton(goBack);
  return (
    <View style={styles.page}>
      <Header {...buildHeaderProps({ headerTitle, headerLeft: <BackButton onPress={goBack} /> })} />
      <ListSection title={sectionTitle} />
      {views.map(({ name, value }) => (
        <View key={value}>
          <SelectableItem text={name} selected={marked === value} onPress={() => setMarked(value)} />
          <ListDivider offset={16} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
