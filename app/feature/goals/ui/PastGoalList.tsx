import { useEffect, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { usePages } from '@/base/pagedList/usePages';
import { PagedRows } from '@/base/pagedList/PagedRows';
import { useTalkingHeadSpace } from '@/base/talkingHead/TalkingHeadHold';
import { useClientID } from '@/navigation/useClientID';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { useAppSelector } from '@/ui/store';
import { nullScreen } from '@/ui/texts/nullScreens';
import { fetchAllGoals, getPastGoals } from '../actions';
import { busyGoals } from '../model';
import { countAchieved } from '../selectors';
import type { GoalTileData } from '../tileData';
import { GoalProgressTile } from './tile/GoalProgressTile';
import { useGoalTiles } from './tile/useGoalTiles';

const Row = ({ item }: { item: GoalTileData }) => (
  <View style={styles.row}>
    <GoalProgressTile goal={item} />
  </View>
);

/** What a client has achieved, below a head of its own. */
export function PastGoalList({ header }: { header?: ReactElement | undefined }) {
  const dispatch = useDispatch();
  const bottomSpace = useTalkingHeadSpace();
  const userID = useClientID();
  const isClient = useAppSelector(User.isClient);
  const { loading, failed } = usePages(busyGoals(userID));
  const total = useAppSelector((state) => countAchieved(state, userID));
  const goals = useGoalTiles(userID, true);
  const isLoaded = useAppSelector(({ goals }) => userID in goals.list.achievedById);
  // Without rows the next page would be the first one again.
  const isComplete = isLoaded && (goals.length === 0 || goals.length >= total);
  const load = () => dispatch(fetchAllGoals(userID));
  useEffect(() => void dispatch(fetchAllGoals(userID)), [dispatch, userID]);
  const text = nullScreen.noGoalHit.descriptions[isClient ? 'client' : 'trainer'];
  return (
    <PagedRows
      header={header}
      rows={goals}
      Row={Row}
      empty={<NullScreen type="noGoalHit" size={header ? 'medium' : 'large'} text={text} />}
      isComplete={isComplete}
      loading={loading}
      failed={failed}
      mayExtend={isLoaded}
      bottomSpace={bottomSpace}
      onRefresh={load}
      onExtend={() => dispatch(getPastGoals(userID))}
    />
  );
}

const styles = StyleSheet.create({ row: { paddingHorizontal: 16, paddingTop: 8 } });
