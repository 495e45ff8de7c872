import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useWindowDimensions, type ScrollViewProps } from 'react-native';
import { useDispatch } from 'react-redux';
import type { DailyWorkout } from '@/api/workoutRecord';
import { useAppSelector } from '@/ui/store';
import { getPastStats } from '../../actions';
import { trackedIDs, type FormBlock } from '../../composition';
import { selectWorkout } from '../../selectors';

/** Asks for the last results of the exercises that come into sight: the service tells those of one at a time. */
export function useEarlierResults({ id }: Pick<DailyWorkout, 'id'>, blocks: readonly FormBlock[], first: number) {
  const dispatch = useDispatch();
  const { height } = useWindowDimensions();
  const heights = useRef(new Map<number, number>());
  const scrolled = useRef(0);
  /** So many blocks were in sight so far. */
  const [seen, setSeen] = useState(first);
  const pastStats = useAppSelector((state) => selectWorkout(state, id).pastStats);
  const wanted = trackedIDs(blocks.slice(0, seen));
  const ask = useEffectEvent(() => {
    const isKnown = (exerciseID: number) => pastStats?.some((entry) => entry.exerciseID === exerciseID);
    if (!wanted.every(isKnown)) dispatch(getPastStats(id, wanted));
  });
  const names = wanted.join();
  useEffect(() => ask(), [names]);
  const look = () => {
    // What comes next is asked for before it is there.
    let below = scrolled.current + 1.5 * height;
    let count = 0;
    while (below > 0 && heights.current.has(count)) {
      below -= heights.current.get(count) ?? 0;
      count += 1;
    }
    if (count > seen) setSeen(count);
  };
  const onScroll: ScrollViewProps['onScroll'] = ({ nativeEvent }) => {
    scrolled.current = nativeEvent.contentOffset.y;
    look();
  };
  return {
    pastStats,
    scrolled,
    onScroll,
    // Low blocks are in sight by the half dozen before anybody scrolls.
    measureBlock: (index: number, blockHeight: number) => {
      heights.current.set(index, blockHeight);
      look();
    },
  };
}
