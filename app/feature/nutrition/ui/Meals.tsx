import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { openComment } from '@/feature/comments/actions';
import { CommentButton } from '@/feature/comments/CommentButton';
import { numberOfComments } from '@/feature/comments/selectors';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { CloseButton } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { useClientID } from '@/navigation/useClientID';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { PageIndicator } from '@/ui/components/pageIndicator/PageIndicator';
import { Slides } from '@/ui/components/Slides';
import { dayjs, DisplayDateFormat } from '@/ui/format/day';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { openNutrition } from '../actions';
import { busyFood, type NutritionDay } from '../model';
import { findDay } from '../selectors';
import { MealListPage } from './day/MealListPage';
import { MealsSummaryPage } from './day/MealsSummaryPage';

/** A day of food: what was eaten towards the goal, and meal by meal. */
export default function Meals({ params }: ScreenProps<'Meals'>) {
  const dispatch = useDispatch();
  const userID = useClientID();
  const { id, transition } = params;
  const day = useAppSelector((state) => findDay(state, userID, params));
  const inProgress = useIsBusy(busyFood(userID, params));
  const date = params.date ?? day?.date;
  // A day that came without an id takes no comments.
  const attachTo = (id ?? day?.id) || undefined;
  const comments = useAppSelector((state) =>
    attachTo === undefined ? 0 : numberOfComments(state, attachTo, 'dailyNutrition'),
  );

  const comment = () =>
    attachTo !== undefined && dispatch(openComment({ attachToUser: userID, commentType: 'dailyNutrition', attachTo }));
  const load = () =>
    dispatch(openNutrition({ date: params.date, id, userID, openVertical: transition?.type === 'slideVertical' }));
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: date === undefined ? '' : dayjs(date).format(DisplayDateFormat),
          headerLeft: <CloseButton />,
          headerRight: attachTo !== undefined && <CommentButton count={comments} onPress={comment} />,
        })}
      />
      {inProgress ? (
        <View style={styles.page}>
          <LoadingOverlay inProgress overlayColor={colors.activityOverlayColor} />
        </View>
      ) : day ? (
        <Pages day={day} userID={userID} />
      ) : (
        <NullScreen onRetry={load} />
      )}
    </View>
  );
}

function Pages({ day, userID }: { day: NutritionDay; userID: number }) {
  const [page, setPage] = useState(0);
  return (
    <>
      <Slides
        index={page}
        count={2}
        isFixed={false}
        onTurn={setPage}
        renderSlide={(slide) =>
          slide === 0 ? <MealsSummaryPage day={day} /> : <MealListPage day={day} userID={userID} />
        }
      />
      <PageIndicator number={2} active={page} onTurn={setPage} style={styles.dots} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  dots: { paddingVertical: 4 },
});
