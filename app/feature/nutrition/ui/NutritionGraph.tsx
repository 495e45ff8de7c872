import { useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { fetchGoals } from '@/feature/goals/actions';
import { findNutritionGoal } from '@/feature/goals/selectors';
import { GoalProgressTile } from '@/feature/goals/ui/tile/GoalProgressTile';
import { useGoalTiles } from '@/feature/goals/ui/tile/useGoalTiles';
import { TalkingHeadSpacer } from '@/feature/messenger/ui/TalkingHeadHold';
import { navbarImages } from '@/navigation/bar/barImages';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { CloseButton, NavbarItem } from '@/navigation/bar/items';
import { ListDivider } from '@/ui/components/list/ListParts';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { PaginationControl } from '@/ui/components/pagination/PaginationControl';
import { ScrollView } from '@/ui/components/scrolling';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { getNutritionGraphData } from '../actions';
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
  const { startDate, endDate, nutrition, error, inProgress } = useAppSelector((state) => state.nutritionReducer);
  const deviation = useAppSelector(nutritionDeviation);
  const series = useMemo(() => constructData(nutrition, startDate), [nutrition, startDate]);
  const userID = useAppSelector(User.getClientContext);
  const goal = useAppSelector((state) => findNutritionGoal(state, userID));
  const tile = useGoalTiles(userID).find(({ id }) => id === goal?.id);
  useEffect(() => void dispatch(fetchGoals(userID)), [dispatch, userID]);

  const show = (window: { startDate: string; endDate: string }) =>
    dispatch(getNutritionGraphData(window.startDate, window.endDate));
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
      {inProgress ? (
        <View style={styles.page}>
          <NullScreen type="nutritionGraph" />
          <LoadingOverlay inProgress />
        </View>
      ) : (
        <>
          {tile && <GoalProgressTile goal={tile} noBackground />}
          <ListDivider />
          <PaginationControl
            title={getStartEndText(startDate, endDate)}
            onPressLeft={() => show(getPastStartEnd(startDate))}
            onPressRight={() => show(getNextStartEnd(endDate))}
          />
          <ListDivider />
          {error ? (
            <NullScreen onRetry={() => show({ startDate, endDate })} />
          ) : nutrition.length === 0 ? (
            <NullScreen type="nutritionGraphData" />
          ) : (
            <ScrollView>
              {CARDS.map(({ title, series: name, target }) => (
                <NutritionBarCard
                  key={name}
                  title={title}
                  bars={series[name]}
                  goal={goal?.[target]}
                  deviation={deviation}
                  startDate={startDate}
                />
              ))}
              <MacroDistributionCard bars={series.macros} startDate={startDate} />
              <TalkingHeadSpacer />
            </ScrollView>
          )}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
