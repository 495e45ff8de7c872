import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { ignoreTouch } from '@/feature/calendar/itemActions';
import type { ItemOnDay } from '@/feature/calendar/model';
import { CalendarList } from '@/feature/calendar/ui/CalendarList';
import { useIsOnTop } from '@/navigation/focusEvents';
import { selectedTab } from '@/navigation/tabs/selectors';
import { FloatingAddButton } from '@/ui/components/menu/FloatingAddButton';
import { getCurrentDate } from '@/ui/format/dateHelper';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { openAppointment } from '../actions';

/** The header of a day books on that day. */
function getClickAction(item: ItemOnDay) {
  const { type, id, date } = item;
  if (type === 'header') return openAppointment(null, date);
  return type === 'appointment' ? openAppointment(id, date) : ignoreTouch('click', item);
}

/** A trainer's appointments, day by day. */
export default function ApptsTab() {
  const dispatch = useDispatch();
  const isOnTop = useIsOnTop();
  const isTabOpen = useAppSelector((state) => selectedTab(state) === 'Appts');
  return (
    <View style={styles.page}>
      <CalendarList getClickAction={getClickAction} isFocused={isOnTop && isTabOpen} />
      <FloatingAddButton toggleMenu={() => dispatch(openAppointment(null, getCurrentDate()))} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
