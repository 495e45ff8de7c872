import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { unitsShort } from '@/base/settings/units';
import { busyGoals } from '@/feature/goals/model';
import { openBodyStats } from '@/feature/bodyStats/actions';
import { openFMS } from '@/feature/fms/actions';
import { useShowGuide } from '@/feature/guides/guideEvents';
import { GUIDE_GRAPH } from '@/feature/guides/model';
import { useFocusEvents, useIsOnTop } from '@/navigation/focusEvents';
import { useClientID } from '@/navigation/useClientID';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { useAppSelector } from '@/ui/store';
import { graphView as texts } from '@/ui/texts/body';
import { colors } from '@/ui/theme/colors';
import { getGraphData, saveDateFilter, startGraph } from '../actions';
import { BUSY_GRAPH, isFMS } from '../model';
import { DateList } from './DateList';
import { GraphChart } from './GraphChart';
import { PeriodChips } from './PeriodChips';
import { useWeightGoal } from './useWeightGoal';

const PERIODS = [
  { text: '3 month', months: 3 },
  { text: '6 months', months: 6 },
  { text: '1 year', months: 12 },
  { text: '2 years', months: 24 },
  { text: '3 years', months: 36 },
];

/** A body stat or a movement over time. Each value leads to the entry that it comes from. */
export function BodyStatsFmsGraph({ title }: { title: string }) {
  const dispatch = useDispatch();
  const graph = useAppSelector((state) => state.graphs);
  const { graphData, dateListData, settings, dateFilter, type, selectedTab, choice } = graph;
  const inProgress = useIsBusy(BUSY_GRAPH);
  const userID = useClientID();
  const isLoadingGoals = useIsBusy(busyGoals(userID));
  const weightGoal = useWeightGoal();
  const load = () => dispatch(getGraphData(userID));
  const showGuide = useShowGuide();
  const isOnTop = useIsOnTop();
  const { unitWeight, unitBodystats } = useAppSelector(unitsShort);
  const loadShown = useEffectEvent(load);
  // Also on the way back: entries may have changed, and another client's graph may have been opened above.
  useEffect(() => {
    if (isOnTop) loadShown();
  }, [isOnTop, choice, unitWeight, unitBodystats]);
  /** The graph that stood here when something was opened above. */
  const left = useRef<{ type: string; selectedTab: string }>(null);
  useFocusEvents(({ type: event }) => {
    if (event === 'willBlur') left.current = { type, selectedTab };
    if (event === 'willFocus' && left.current && left.current.type !== type)
      dispatch(startGraph(left.current.type, left.current.selectedTab));
    if (event === 'didFocus') showGuide({ name: GUIDE_GRAPH });
  });

  const openEntry = ({ id }: { id: number | string }) => {
    const date = dateListData.flatMap(({ data }) => data).find((entry) => entry.id === id)?.date;
    dispatch(
      isFMS(selectedTab)
        ? openFMS({ id: Number(id), userID, date, transitionType: 'slideHorizontal', isNavigatedFromGraph: true })
        : openBodyStats({
            id: Number(id),
            userID,
            date,
            transitionType: 'slideHorizontal',
            isNavigatedFromGraph: true,
            isCreatedFromGraph: true,
          }),
    );
  };
  const head = (
    <>
      {weightGoal.tile}
      <PeriodChips options={PERIODS} selected={dateFilter} onPress={(months) => dispatch(saveDateFilter(months))} />
    </>
  );
  return (
    <View style={styles.page}>
      {settings && graphData.length > 0 ? (
        <DateList
          header={
            <>
              {head}
              <GraphChart
                title={title}
                series={[graphData]}
                settings={settings}
                months={dateFilter}
                goal={weightGoal.line}
                onMarkerPress={openEntry}
              />
            </>
          }
          sections={dateListData}
          onPress={openEntry}
        />
      ) : (
        <>
          {head}
          {!inProgress && settings && (
            <NullScreen type="nutritionGraph" title={texts.graphNullTitle} text={texts.graphNullText} />
          )}
          {!inProgress && !settings && <NullScreen type="connection" onRetry={load} />}
        </>
      )}
      <LoadingOverlay inProgress={inProgress || isLoadingGoals} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
