import { useEffect, useEffectEvent, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { fetchGoals } from '@/feature/goals/actions';
import { findNutritionGoal } from '@/feature/goals/selectors';
import { GoalProgressTile } from '@/feature/goals/ui/tile/GoalProgressTile';
import { useGoalTiles } from '@/feature/goals/ui/tile/useGoalTiles';
import { TalkingHeadSpacer } from '@/base/talkingHead/TalkingHeadHold';
import { navbarImages } from '@/navigation/bar/barImages';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { CloseButton, NavbarItem } from '@/navigation/bar/items';
import { useClientID } from '@/navigation/useClientID';
import { ListDivider } from '@/ui/components/list/ListParts';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { PaginationControl } from '@/ui/components/pagination/PaginationControl';
import { ScrollView } from '@/ui/components/scrolling';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { getNutritionGraphData } from '../actions';
import { busyFoodGraph } from '../model';
import { nutritionDeviation } from '../selectors';
import { constructData } from '../series';
import { getCurrentStartEnd, getNextStartEnd, getPastStartEnd, getStartEndText } from '../windows';
import { MacroDistributionCard } from './graph/MacroDistributionCard';
import { NutritionBarCard } from './graph/NutritionBarCard';

const CARDS = [
  { title: 'Calories (cal)', series: 'calories', target: 'caloricGoal' },
  { title: 'Carbs (g)', series: 'carbs', target: 'carbsGrams' },
  { title: 'Fats (g)', series: 'fats', target: 'fatGrams' },
  { title: 'Proteins (g)', series: 'proteins', target: 'proteinGrams' },
] as const;

/** What a client has eaten over some weeks, against the goal. */
export default function NutritionGraph() {
  const dispatch = useDispatch();
  const userID = useClientID();
  const graph = useAppSelector((state) => state.nutritionReducer[userID]);
  const inProgress = useIsBusy(busyFoodGraph(userID));
  const deviation = useAppSelector(nutritionDeviation);
  const series = useMemo(() => constructData(graph?.nutrition ?? [], graph?.startDate ?? ''), [graph]);
  const goal = useAppSelector((state) => findNutritionGoal(state, userID));
  const tile = useGoalTiles(userID).find(({ id }) => id === goal?.id);

  const show = (window: { startDate: string; endDate: string }) =>
    dispatch(getNutritionGraphData(userID, window.startDate, window.endDate));
  const load = useEffectEvent(() => {
    dispatch(fetchGoals(userID));
    show(getCurrentStartEnd());
  });
  useEffect(() => load(), [userID]);
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: 'Nutrition Graph',
          headerLeft: <CloseButton />,
          headerRight: (
            <NavbarItem icon={navbarImages.today} label="Today" onPress={() => show(getCurrentStartEnd())} />
          ),
        })}
      />
      {tile && <GoalProgressTile goal={tile} noBackground />}
      <ListDivider />
      {graph && (
        <>
          <PaginationControl
            title={getStartEndText(graph.startDate, graph.endDate)}
            onPressLeft={() => show(getPastStartEnd(graph.startDate))}
            onPressRight={() => show(getNextStartEnd(graph.endDate))}
          />
          <ListDivider />
        </>
      )}
      <View style={styles.page}>
        {graph?.nutrition === null && !inProgress && <NullScreen onRetry={() => show(graph)} />}
        {graph?.nutrition?.length === 0 && !inProgress && <NullScreen type="nutritionGraphData" />}
        {graph?.nutrition && graph.nutrition.length > 0 && (
          <ScrollView>
            {CARDS.map(({ title, series: name, target }) => (
              <NutritionBarCard
                key={name}
                title={title}
                bars={series[name]}
                goal={goal?.[target]}
                deviation={deviation}
                startDate={graph.startDate}
              />
            ))}
            <MacroDistributionCard bars={series.macros} startDate={graph.startDate} />
            <TalkingHeadSpacer />
          </ScrollView>
        )}
        <LoadingOverlay inProgress={inProgress} overlayColor={colors.activityOverlayColor} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
