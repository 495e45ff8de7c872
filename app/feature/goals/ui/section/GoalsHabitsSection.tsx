import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { getCurrentHabitsGoals, openPastHabitGoalPlans, openUpcomingHabitPlans } from '@/feature/habits/actions';
import { busyHabitPlans, PLAN_STATUS } from '@/feature/habits/model';
import { getHabitPlanNullScreen } from '@/feature/habits/planTexts';
import { getHabitPlansByStatus } from '@/feature/habits/selectors';
import { HabitTile } from '@/feature/habits/ui/tile/HabitTile';
import { useHabitMenu } from '@/feature/habits/ui/useHabitMenu';
import { openLink } from '@/platform/links';
import { Banner, bannerImages } from '@/ui/components/banner/Banner';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { useHasFailed } from '@/ui/components/useHasFailed';
import { getCurrentDate } from '@/ui/format/dateHelper';
import { useAppSelector } from '@/ui/store';
import { goals as texts, habit } from '@/ui/texts/goals';
import { plansPage } from '@/ui/texts/trainingPlans';
import { colors } from '@/ui/theme/colors';
import { openAddGoal } from '../../actions';
import { GoalProgressTile } from '../tile/GoalProgressTile';
import { useGoalTiles, useOpenGoalGraph } from '../tile/useGoalTiles';
import { ProgramSection } from './GoalsSection';

/** More habits than these are too many to keep up at a time. */
const MANY_HABITS = 3;

const openHelp = () => void openLink(habit.banner.url);
const MoreHelp = () => (
  <TextLinkButton
    text={habit.banner.moreButton}
    textColor={colors.orange1}
    textStyle={{ fontSize: 13, paddingRight: 12 }}
    onPress={openHelp}
  />
);

/** The open account's habits under way, and its goals. */
export function GoalsHabitsSection() {
  const dispatch = useDispatch();
  const userID = useAppSelector(User.openAccountId);
  const isTrainer = !useAppSelector(User.isClient);
  const clientName = useAppSelector((state) => User.firstName(User.profile(state, userID)));
  const { habits, total } = useAppSelector((state) => getHabitPlansByStatus(state, PLAN_STATUS.CURRENT));
  const inProgress = useIsBusy(busyHabitPlans(userID, PLAN_STATUS.CURRENT));
  const isLoaded = total !== null;
  const hasFailed = useHasFailed(isLoaded, inProgress);
  const goals = useGoalTiles(userID);
  const openGraph = useOpenGoalGraph();
  const { openProgress, openMenu } = useHabitMenu({ progressDate: getCurrentDate });
  const load = () => dispatch(getCurrentHabitsGoals());
  useEffect(() => void dispatch(getCurrentHabitsGoals()), [dispatch]);

  const upcoming = { text: plansPage.upcoming, onPress: () => dispatch(openUpcomingHabitPlans()) };
  const past = { text: plansPage.past, onPress: () => dispatch(openPastHabitGoalPlans()) };
  return (
    <ProgramSection
      title={plansPage.goalsHabits}
      links={isTrainer ? [upcoming, past] : [past]}
      add={isTrainer ? { text: texts.addGoalHabit, onPress: () => dispatch(openAddGoal()) } : null}
      inProgress={inProgress}
    >
      {isTrainer && habits.length > MANY_HABITS && (
        <Banner
          leftIcon={bannerImages.warning}
          text={habit.banner.text}
          color={colors.orange1}
          onBannerPress={openHelp}
          rightButtonComponent={MoreHelp}
        />
      )}
      {habits.map((plan) => (
        <HabitTile
          key={`habit ${plan.id}`}
          habit={plan}
          isTrainer={isTrainer}
          onPress={openProgress}
          onMenuPress={openMenu}
        />
      ))}
      {goals.map((goal) => (
        <GoalProgressTile key={`goal ${goal.id}`} goal={goal} onTilePress={openGraph} />
      ))}
      {hasFailed && <NullScreen size="medium" onRetry={load} />}
      {isLoaded && habits.length + goals.length === 0 && (
        <NullScreen
          type="noGoalHabitSet"
          size="medium"
          {...getHabitPlanNullScreen(PLAN_STATUS.CURRENT, clientName, isTrainer)}
        />
      )}
    </ProgramSection>
  );
}
