import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { PureSectionTitle } from '@/ui/components/texts';
import { useHasFailed } from '@/ui/components/useHasFailed';
import { useAppSelector } from '@/ui/store';
import { goals as texts } from '@/ui/texts/goals';
import { nullScreen } from '@/ui/texts/nullScreens';
import { plansPage } from '@/ui/texts/trainingPlans';
import { colors } from '@/ui/theme/colors';
import { fetchGoals, openAddGoal, openAllGoals } from '../../actions';
import { busyGoals } from '../../model';
import { GoalProgressTile } from '../tile/GoalProgressTile';
import { useGoalTiles, useOpenGoalGraph } from '../tile/useGoalTiles';

interface SectionProps {
  title: string;
  links: { text: string; onPress: () => void }[];
  /** For trainers. */
  add: { text: string; onPress: () => void } | null;
  inProgress: boolean;
  children: ReactNode;
}

/** What a client works towards, at the head of the program. */
export const ProgramSection = ({ title, links, add, inProgress, children }: SectionProps) => (
  <View style={styles.section}>
    <View style={styles.head}>
      <View style={styles.title}>
        <PureSectionTitle>{title}</PureSectionTitle>
      </View>
      {links.map(({ text, onPress }) => (
        <TextLinkButton key={text} text={text} textStyle={styles.link} onPress={onPress} />
      ))}
    </View>
    <View style={styles.tiles}>{children}</View>
    {add && (
      <View style={styles.add}>
        <TextLinkButton text={add.text} textStyle={styles.link} onPress={add.onPress} />
      </View>
    )}
    <LoadingOverlay inProgress={inProgress} overlayColor={colors.activityOverlayColor} />
  </View>
);

/** The open account's goals, where the business has no habits. */
export function GoalsSection() {
  const dispatch = useDispatch();
  const userID = useAppSelector(User.openAccountId);
  const isClient = useAppSelector(User.isClient);
  const inProgress = useIsBusy(busyGoals(userID));
  const isLoaded = useAppSelector(({ goals }) => userID in goals.list.byId);
  const hasFailed = useHasFailed(isLoaded, inProgress);
  const goals = useGoalTiles(userID);
  const openGraph = useOpenGoalGraph();
  useEffect(() => void dispatch(fetchGoals(userID, false)), [dispatch, userID]);
  return (
    <ProgramSection
      title="GOALS"
      links={[{ text: plansPage.showAll, onPress: () => dispatch(openAllGoals(userID)) }]}
      add={isClient ? null : { text: texts.addGoalAction.toUpperCase(), onPress: () => dispatch(openAddGoal()) }}
      inProgress={inProgress}
    >
      {goals.map((goal) => (
        <GoalProgressTile key={goal.id} goal={goal} onTilePress={openGraph} />
      ))}
      {hasFailed && <NullScreen size="medium" onRetry={() => dispatch(fetchGoals(userID, false))} />}
      {isLoaded && goals.length === 0 && (
        <NullScreen
          type="noGoalSet"
          size="medium"
          text={nullScreen.noGoalSet.descriptions[isClient ? 'client' : 'trainer']}
        />
      )}
    </ProgramSection>
  );
}

const styles = StyleSheet.create({
  section: { minHeight: 120, paddingTop: 8 },
  head: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 20 },
  title: { flex: 1 },
  link: { fontSize: 14, lineHeight: 44, fontWeight: 'bold' },
  tiles: { gap: 8 },
  add: { alignItems: 'flex-start' },
});
