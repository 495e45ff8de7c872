import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { usePages } from '@/base/pagedList/usePages';
import { TalkingHeadSpacer } from '@/base/talkingHead/TalkingHeadHold';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { RefreshIndicator, ThemedRefreshControl } from '@/ui/components/motion/RefreshIndicator';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { FlatList } from '@/ui/components/scrolling';
import { PureSectionTitle } from '@/ui/components/texts';
import { useAppSelector } from '@/ui/store';
import { goals as texts } from '@/ui/texts/goals';
import { nullScreen } from '@/ui/texts/nullScreens';
import { colors } from '@/ui/theme/colors';
import { navigateBack } from '@/navigation/actions';
import { useClientID } from '@/navigation/useClientID';
import { fetchAllGoals, getPastGoals, openAddGoal } from '../actions';
import { busyGoals } from '../model';
import { GoalEditorHeader } from './GoalEditorHeader';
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
  const inProgress = loading === 'first';
  const isLoaded = userID in byId && userID in achievedById;
  const current = useGoalTiles(userID);
  const past = useGoalTiles(userID, true);
  const openGraph = useOpenGoalGraph();
  const role = isClient ? 'client' : 'trainer';
  const title = isClient ? 'My Goals' : name ? `${name}'s Goals` : texts.allGoals.title;
  const refresh = () => dispatch(fetchAllGoals(userID));
  const add = () => dispatch(openAddGoal());

  return (
    <View style={styles.page}>
      <GoalEditorHeader
        title={title}
        isNew
        disabled={inProgress}
        hideHeaderRight={isClient}
        onBack={() => dispatch(navigateBack())}
        onSave={add}
      />
      {isLoaded ? (
        <RefreshIndicator refreshingUp={inProgress} refreshingDown={loading === 'next'}>
          <FlatList
            data={past}
            keyExtractor={({ id }) => String(id)}
            renderItem={({ item }) => <GoalProgressTile goal={item} />}
            ListHeaderComponent={
              <View style={styles.tiles}>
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
            }
            ListEmptyComponent={
              <View style={styles.empty}>
                <NullScreen type="noGoalHit" size="medium" text={nullScreen.noGoalHit.descriptions[role]} />
              </View>
            }
            ItemSeparatorComponent={Gap}
            ListFooterComponent={TalkingHeadSpacer}
            onEndReachedThreshold={0.5}
            onEndReached={() => dispatch(getPastGoals(userID))}
            refreshControl={<ThemedRefreshControl refreshing={false} onRefresh={refresh} />}
            contentContainerStyle={styles.content}
          />
        </RefreshIndicator>
      ) : (
        <View style={styles.page}>
          {!inProgress && <NullScreen onRetry={refresh} />}
          <LoadingOverlay inProgress={inProgress} overlayColor={colors.white} />
        </View>
      )}
    </View>
  );
}

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { padding: 16, paddingTop: 24 },
  tiles: { gap: 8, paddingBottom: 8 },
  past: { marginTop: 16 },
  empty: { paddingVertical: 24 },
  gap: { height: 8 },
});
