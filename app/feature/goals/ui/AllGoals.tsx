import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { usePages } from '@/base/pagedList/usePages';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { PureSectionTitle } from '@/ui/components/texts';
import { useAppSelector } from '@/ui/store';
import { goals as texts } from '@/ui/texts/goals';
import { nullScreen } from '@/ui/texts/nullScreens';
import { colors } from '@/ui/theme/colors';
import { navigateBack } from '@/navigation/actions';
import { useClientID } from '@/navigation/useClientID';
import { openAddGoal } from '../actions';
import { busyGoals } from '../model';
import { GoalEditorHeader } from './GoalEditorHeader';
import { PastGoalList } from './PastGoalList';
import { GoalProgressTile } from './tile/GoalProgressTile';
import { useGoalTiles, useOpenGoalGraph } from './tile/useGoalTiles';

/** What a client works towards, and what was achieved. */
export default function AllGoals() {
  const dispatch = useDispatch();
  const userID = useClientID();
  const isClient = useAppSelector(User.isClient);
  const name = useAppSelector((state) => User.firstName(User.profile(state, userID)));
  const { byId, achievedById } = useAppSelector(({ goals }) => goals.list);
  const { loading } = usePages(busyGoals(userID));
  const isLoaded = userID in byId && userID in achievedById;
  const current = useGoalTiles(userID);
  const openGraph = useOpenGoalGraph();
  const role = isClient ? 'client' : 'trainer';
  const title = isClient ? 'My Goals' : name ? `${name}'s Goals` : texts.allGoals.title;
  const add = () => dispatch(openAddGoal());
  const head = (
    <View style={styles.head}>
      <PureSectionTitle>CURRENT GOALS</PureSectionTitle>
      {current.map((goal) => (
        <GoalProgressTile key={goal.id} goal={goal} onTilePress={openGraph} />
      ))}
      {current.length === 0 && (
        <View style={styles.empty}>
          <NullScreen
            type="noGoalSet"
            size="medium"
            text={nullScreen.noGoalSet.descriptions[role]}
            {...(!isClient && { onRetry: add })}
          />
        </View>
      )}
      <View style={styles.past}>
        <PureSectionTitle>PAST GOALS</PureSectionTitle>
      </View>
    </View>
  );
  return (
    <View style={styles.page}>
      <GoalEditorHeader
        title={title}
        isNew
        disabled={loading === 'first'}
        hideHeaderRight={isClient}
        onBack={() => dispatch(navigateBack())}
        onSave={add}
      />
      <PastGoalList header={isLoaded ? head : undefined} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  head: { gap: 8, padding: 16, paddingTop: 24, paddingBottom: 0 },
  past: { marginTop: 16 },
  empty: { paddingVertical: 24 },
});
