import { useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { usePages } from '@/base/pagedList/usePages';
import { PagedRows } from '@/base/pagedList/PagedRows';
import { useTalkingHeadSpace } from '@/base/talkingHead/TalkingHeadHold';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { appendHabitsListByStatus, getHabitsListByStatus } from '../actions';
import { busyHabitPlans, PLAN_STATUS, type Habit, type PlanStatus } from '../model';
import { getHabitPlanNullScreen } from '../planTexts';
import { getHabitPlansByStatus } from '../selectors';
import { HabitTile } from './tile/HabitTile';
import { useHabitMenu } from './useHabitMenu';

/** The open account's habit plans that have one status. */
export function HabitPlanList({ status }: { status: PlanStatus }) {
  const dispatch = useDispatch();
  const bottomSpace = useTalkingHeadSpace();
  const userID = useAppSelector(User.openAccountId);
  const { habits, total } = useAppSelector((state) => getHabitPlansByStatus(state, status));
  const { loading, failed } = usePages(busyHabitPlans(userID, status));
  const isTrainer = useAppSelector(User.isTrainer);
  const clientName = useAppSelector((state) => User.firstName(User.profile(state, userID)));
  const isPast = status === PLAN_STATUS.PAST;
  const { openProgress, openMenu } = useHabitMenu({
    isPast,
    progressDate: ({ startDate, endDate }) => (isPast && endDate) || startDate,
  });
  const load = () => dispatch(getHabitsListByStatus(status));
  useEffect(() => void dispatch(getHabitsListByStatus(status)), [dispatch, status]);

  const Row = useMemo(
    () =>
      ({ item }: { item: Habit }) => (
        <View style={styles.row}>
          <HabitTile
            habit={item}
            isTrainer={isTrainer}
            isPast={isPast}
            isUpcoming={status === PLAN_STATUS.UPCOMING}
            onPress={openProgress}
            onMenuPress={openMenu}
          />
        </View>
      ),
    [isTrainer, isPast, status, openProgress, openMenu],
  );
  // Without rows the next page would be the first one again.
  const isComplete = total !== null && (habits.length === 0 || habits.length >= total);
  return (
    <View style={styles.page}>
      <PagedRows
        rows={habits}
        Row={Row}
        empty={<NullScreen type="habit" size="medium" {...getHabitPlanNullScreen(status, clientName, isTrainer)} />}
        isComplete={isComplete}
        loading={loading}
        failed={failed}
        mayExtend={total !== null}
        bottomSpace={bottomSpace}
        onRefresh={load}
        onExtend={() => dispatch(appendHabitsListByStatus(status))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  row: { paddingHorizontal: 16, paddingTop: 8 },
});
