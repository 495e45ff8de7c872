import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { openingDocument } from '@/feature/mealPlans/model';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { RetryRow } from '@/base/pagedList/RetryRow';
import { useNextPage } from '@/base/pagedList/useNextPage';
import { usePages } from '@/base/pagedList/usePages';
import * as User from '@/base/account/selectors';
import { fetchGoals } from '@/feature/goals/actions';
import { GoalsHabitsSection } from '@/feature/goals/ui/section/GoalsHabitsSection';
import { GoalsSection } from '@/feature/goals/ui/section/GoalsSection';
import { getCurrentHabitsGoals } from '@/feature/habits/actions';
import { getIsHabitsEnabled } from '@/feature/habits/selectors';
import { MealPlanSection } from '@/feature/mealPlans/ui/MealPlanSection';
import { TalkingHeadSpacer } from '@/base/talkingHead/TalkingHeadHold';
import { navigateTo } from '@/navigation/actions';
import { useAskForText } from '@/navigation/workflow/useAskForText';
import { ListDivider } from '@/ui/components/list/ListParts';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { RefreshIndicator, ThemedRefreshControl } from '@/ui/components/motion/RefreshIndicator';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { FlatList } from '@/ui/components/scrolling';
import { PureSectionTitle } from '@/ui/components/texts';
import { useAllSlices, useAppSelector } from '@/ui/store';
import { workoutBuilder } from '@/ui/texts/workouts';
import { colors } from '@/ui/theme/colors';
import { fetchTrainingPlanWorkouts, refreshTrainingAndMealPlan } from '../actions';
import { loadingPlans, PAGE, workoutsOfPhase, type WorkoutDefinition } from '../model';
import { AddWorkoutLinks } from './AddWorkoutLinks';
import { NoPhase, NoWorkouts } from './EmptyProgram';
import { PhaseHeader } from './PhaseHeader';
import { TrainingPhasesDrawer } from './TrainingPhasesDrawer';
import { WorkoutRow } from './WorkoutRow';
import { openWorkoutDef } from '@/feature/workoutDef/actions';

const NONE: WorkoutDefinition[] = [];

function Program() {
  const dispatch = useDispatch();
  const [isDrawerOpen, setDrawerOpen] = useState(false);
  const user = useAppSelector(User.openAccountId);
  const isTrainer = useAppSelector(User.isTrainer);
  const fromProgram = useAppSelector((state) => state.program.fromProgram);
  const { plans, selectedPlanId } = useAppSelector((state) => state.trainingPlans[user]) ?? {};
  const plan = plans?.find(({ id }) => id === selectedPlanId);
  const loaded = useAppSelector((state) => state.planWorkouts[plan?.id ?? 0]);
  const workouts = loaded ?? NONE;
  const isLoading = useIsBusy(loadingPlans(user));
  const pages = usePages(workoutsOfPhase(plan?.id ?? 0));
  const isLoadingMore = pages.loading !== null;
  const didNotCome = useAppSelector((state) => state.trainingPlans.failed === user);
  /** A phase that was just added is not among those that are there, either. */
  const isMissing = didNotCome && !plan && (plans?.length !== 0 || Boolean(selectedPlanId));
  const isOpeningDocument = useIsBusy(openingDocument(user));
  const hasHabits = useAppSelector(getIsHabitsEnabled);
  const mayEdit = isTrainer && !fromProgram;
  const { ask } = useAskForText(workoutBuilder.dialog.title);

  // The row to try again makes the list longer, which then tells its end once more.
  const mayExtend = workouts.length >= PAGE && !isLoading && pages.loading !== 'first' && !pages.failed;
  const onEndReached = useNextPage({
    count: workouts.length,
    foundBy: plan?.id,
    mayExtend,
    onExtend: () => dispatch(fetchTrainingPlanWorkouts()),
  });

  const refresh = () => {
    dispatch(refreshTrainingAndMealPlan());
    dispatch(fetchGoals(user, false));
    dispatch(getCurrentHabitsGoals());
  };
  const edit = (id: number) =>
    dispatch(navigateTo('editPlan', { saveAsPlanId: id, transition: { type: 'slideVertical' } }));
  const open = ({ id, type = '' }: WorkoutDefinition) =>
    dispatch(openWorkoutDef({ id, planId: plan?.id, qdUsageInfo: { from: 'trainingPhase', type } }));

  const hasFailed = isMissing || pages.failed !== null;
  /** Nothing is said to be missing before it is certain. */
  const instead =
    isLoading || isLoadingMore ? null : hasFailed || (plan && plan.id > 0 && !loaded) ? (
      <NullScreen
        size="medium"
        onRetry={() => dispatch(isMissing ? refreshTrainingAndMealPlan() : fetchTrainingPlanWorkouts())}
      />
    ) : plan ? (
      <NoWorkouts />
    ) : null;
  return (
    <View style={styles.page}>
      {/* Who has changed a phase may be further down. */}
      {didNotCome && !isMissing && !isLoading && <RetryRow onPress={refresh} />}
      <RefreshIndicator refreshingDown={isLoadingMore && !isLoading}>
        <FlatList
          data={workouts}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => <WorkoutRow workout={item} onPress={open} />}
          ItemSeparatorComponent={ListDivider}
          onEndReachedThreshold={0.5}
          onEndReached={onEndReached}
          refreshControl={<ThemedRefreshControl refreshing={false} onRefresh={refresh} />}
          ListHeaderComponent={
            <View style={styles.head}>
              {hasHabits ? <GoalsHabitsSection /> : <GoalsSection />}
              <MealPlanSection />
              {plan ? (
                <>
                  <PhaseHeader
                    plan={plan}
                    onAll={isTrainer ? () => setDrawerOpen(true) : undefined}
                    onEdit={mayEdit ? () => edit(plan.id) : undefined}
                  />
                  {!isLoading && <ListDivider />}
                  {!isLoading && mayEdit && <AddWorkoutLinks planId={plan.id} askForName={ask} />}
                </>
              ) : (
                plans &&
                !isMissing && (
                  <View style={styles.noPhase}>
                    <PureSectionTitle>TRAINING PHASE</PureSectionTitle>
                    <NoPhase />
                  </View>
                )
              )}
              <LoadingOverlay
                inProgress={isLoading || (!plans && !hasFailed)}
                overlayColor={colors.activityOverlayColor}
              />
            </View>
          }
          ListEmptyComponent={<View style={styles.empty}>{instead}</View>}
          ListFooterComponent={
            <>
              {pages.failed && workouts.length > 0 && (
                <RetryRow onPress={() => dispatch(fetchTrainingPlanWorkouts(pages.failed === 'first'))} />
              )}
              <TalkingHeadSpacer />
            </>
          }
          contentContainerStyle={styles.content}
        />
      </RefreshIndicator>
      <LoadingOverlay inProgress={isOpeningDocument} overlayColor={colors.activityOverlayColor} />
      {isDrawerOpen && <TrainingPhasesDrawer hide={() => setDrawerOpen(false)} />}
    </View>
  );
}

/** What is prescribed to a client. For another client it starts anew. */
export default function PlansScreen() {
  const user = useAppSelector(User.openAccountId);
  // A start may open on this tab before all that it shows is there.
  return useAllSlices() ? <Program key={user} /> : null;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  /** Room for the button that adds things. */
  content: { flexGrow: 1, paddingHorizontal: 16, paddingBottom: 88 },
  head: { minHeight: 120 },
  noPhase: { gap: 24, paddingTop: 24 },
  empty: { paddingVertical: 24 },
});
