import { StyleSheet, View } from 'react-native';
import * as User from '@/base/account/selectors';
import { useIsOnTop } from '@/navigation/focusEvents';
import { selectedTab } from '@/navigation/tabs/selectors';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { getClickAction } from '../itemActions';
import { CalendarList } from './CalendarList';

/** A client's days. For another client it starts anew. */
export default function CalendarScreen() {
  const isOnTop = useIsOnTop();
  const isTabOpen = useAppSelector((state) => selectedTab(state) === 'Calendar');
  const userID = useAppSelector((state) => User.openAccountId(state));
  return (
    <View style={styles.page}>
      <CalendarList key={userID} getClickAction={getClickAction} isFocused={isOnTop && isTabOpen} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
