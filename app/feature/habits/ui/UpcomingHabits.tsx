import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { CloseButton, PrimaryText } from '@/navigation/bar/items';
import { useAppSelector } from '@/ui/store';
import { navbar } from '@/ui/texts/dialogs';
import { colors } from '@/ui/theme/colors';
import { openHabitList } from '../actions';
import { PLAN_STATUS } from '../model';
import { HabitPlanList } from './HabitPlanList';

/** The client's plans that have not begun yet. */
export default function UpcomingHabits() {
  const dispatch = useDispatch();
  const isTrainer = useAppSelector(User.isTrainer);
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: 'Upcoming Habits',
          headerLeft: <CloseButton />,
          headerRight: isTrainer && <PrimaryText text={navbar.add} onPress={() => dispatch(openHabitList())} />,
        })}
      />
      <HabitPlanList status={PLAN_STATUS.UPCOMING} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
