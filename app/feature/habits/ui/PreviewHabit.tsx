import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { navbarImages } from '@/navigation/bar/barImages';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { CloseButton, NavbarItem } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { useClientID } from '@/navigation/useClientID';
import { BottomFloatingContainer } from '@/ui/components/BottomFloatingContainer';
import { PrimaryButton } from '@/ui/components/Button';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { useHasFailed } from '@/ui/components/useHasFailed';
import { useToday } from '@/ui/components/useToday';
import { getDayLabel } from '@/ui/format/datetime';
import { useAppSelector } from '@/ui/store';
import { habit as texts } from '@/ui/texts/goals';
import { moreMenu } from '@/ui/texts/moreMenu';
import { colors } from '@/ui/theme/colors';
import {
  completeHabit,
  deleteDailyHabitItem,
  getDailyItemHabitByID,
  openEditHabit,
  openProgressCalendar,
  reverToScheduledHabit,
} from '../actions';
import { HABIT_TYPES, isPortionGuide } from '../library';
import { busyHabitDay, type HabitDailyItem } from '../model';
import { getWholeDay, isHabitDayGone } from '../selectors';
import { DailyItemStatus } from './day/DailyItemStatus';
import { LessonHabitTrack } from './day/LessonHabitTrack';
import { MainContainer } from './day/MainContainer';
import { PortionGuideHabitTrack } from './day/PortionGuideHabitTrack';

function DayView(day: HabitDailyItem) {
  const { type, status, habit } = day;
  if (type === HABIT_TYPES.customHabit)
    return (
      <MainContainer>
        <DailyItemStatus type={type} title={habit.name} tracked={status !== 'scheduled'} />
      </MainContainer>
    );
  return isPortionGuide(type) ? <PortionGuideHabitTrack {...day} /> : <LessonHabitTrack {...day} />;
}

/** One day of a habit, to be checked off. */
export default function PreviewHabit({ params: { id, date } }: ScreenProps<'PreviewHabit'>) {
  const dispatch = useDispatch();
  const showSheet = useActionSheet();
  const today = useToday();
  const isTrainer = useAppSelector(User.isTrainer);
  const day = useAppSelector((state) => getWholeDay(state, id));
  const isGone = useAppSelector((state) => isHabitDayGone(state, id));
  const userID = useClientID();
  const inProgress = useIsBusy(busyHabitDay(id));
  const hasFailed = useHasFailed(day !== null, inProgress);

  const load = () => dispatch(getDailyItemHabitByID(userID, id));
  const loadFirst = useEffectEvent(load);
  useEffect(() => void loadFirst(), [id]);

  const isTracked = day?.status === 'tracked';
  const shownDate = day?.date ?? date;
  const showMenu = buildActionSheet(
    [
      { option: moreMenu.edit, hide: !isTrainer, action: () => day && dispatch(openEditHabit(day.habit)) },
      {
        option: moreMenu.revertToScheduled,
        hide: !isTracked,
        action: () => dispatch(reverToScheduledHabit(id, userID)),
      },
      { option: moreMenu.delete, hide: !isTrainer, action: () => dispatch(deleteDailyHabitItem(id, userID)) },
      { option: moreMenu.cancel },
    ],
    showSheet,
  );
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: inProgress || !shownDate ? '' : getDayLabel(shownDate, today),
          headerLeft: <CloseButton />,
          headerRight: (
            <>
              <NavbarItem
                icon={navbarImages.graph}
                label="Progress"
                onPress={() => day && dispatch(openProgressCalendar(day.habit, day.date))}
              />
              {(isTrainer || isTracked) && <NavbarItem icon={navbarImages.more} label="More" onPress={showMenu} />}
            </>
          ),
          disabled: inProgress || !day,
        })}
      />
      <View style={styles.page}>
        {day && <DayView key={id} {...day} />}
        {isGone && <NullScreen type="deletedEntry" />}
        {hasFailed && !isGone && <NullScreen onRetry={load} />}
        {day?.status === 'scheduled' && (date ?? day.date) <= today && (
          <BottomFloatingContainer>
            <PrimaryButton text={texts.complete} onPress={() => dispatch(completeHabit(id, userID))} />
          </BottomFloatingContainer>
        )}
        <LoadingOverlay inProgress={inProgress} overlayColor={colors.activityOverlayColor} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
