import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { PagedRows } from '@/base/pagedList/PagedRows';
import { useTalkingHeadSpace } from '@/feature/messenger/ui/TalkingHeadHold';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { useHasFailed } from '@/ui/components/useHasFailed';
import { useAppSelector } from '@/ui/store';
import { nullScreen } from '@/ui/texts/nullScreens';
import { fetchAllGoals, getPastGoals } from '../actions';
import type { GoalTileData } from '../tileData';
import { GoalProgressTile } from './tile/GoalProgressTile';
import { useGoalTiles } from './tile/useGoalTiles';

const Row = ({ item }: { item: GoalTileData }) => (
  <View style={styles.row}>
    <GoalProgressTile goal={item} />
  </View>
);

/** What the client in context has achieved. */
export function PastGoalList() {
  const dispatch = useDispatch();
  const bottomSpace = useTalkingHeadSpace();
  const userID = useAppSelector(User.getClientContext);
  const isClient = useAppSelector(User.isClient);
  const { achievedById, total, inProgress, bottomInProgress } = useAppSelector(({ goals }) => goals.list);
  const goals = useGoalTiles(userID, true);
  const isLoaded = userID in achievedById;
  const hasFailed = useHasFailed(isLoaded, inProgress);
  const isComplete = isLoaded && goals.length >= total;
  const load = () => dispatch(fetchAllGoals(userID));
  useEffect(() => void dispatch(fetchAllGoals(userID)), [dispatch, userID]);
  return (
    <PagedRows
      rows={goals}
      Row={Row}
      empty={<NullScreen type="noGoalHit" text={nullScreen.noGoalHit.descriptions[isClient ? 'client' : 'trainer']} />}
      isComplete={isComplete}
      loading={inProgress ? 'first' : bottomInProgress ? 'next' : null}
      failed={hasFailed ? 'first' : null}
      mayExtend={isLoaded && !isComplete && !inProgress && !bottomInProgress}
      bottomSpace={bottomSpace}
      onRefresh={load}
      onExtend={() => dispatch(getPastGoals())}
      onRetry={load}
    />
  );
}

const styles = StyleSheet.create({ row: { paddingHorizontal: 16, paddingTop: 8 } });
