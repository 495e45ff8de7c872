import { useMemo } from 'react';
import { useDispatch } from 'react-redux';
import { units } from '@/base/settings/units';
import { openBodystatsGraphByType } from '@/feature/graphs/actions';
import { openNutritionGraphScreen } from '@/feature/nutrition/actions';
import { useSteady } from '@/ui/components/useSteady';
import { useAppSelector } from '@/ui/store';
import { goalTypes } from '../../model';
import { getGoalsFromState } from '../../selectors';
import { getTileData, type GoalTileData } from '../../tileData';

/** The user's goals as their tiles show them, in the units of whoever looks. */
export function useGoalTiles(userID: number, achieved = false): GoalTileData[] {
  const goals = useAppSelector((state) => getGoalsFromState(state, userID, achieved));
  const { unitWeight } = useAppSelector(units);
  return useMemo(() => getTileData(goals, unitWeight), [goals, unitWeight]);
}

/** Leads from the tile of a weight or nutrition goal to its graph. The same function always. */
export function useOpenGoalGraph() {
  const dispatch = useDispatch();
  const { openGraph } = useSteady({
    openGraph: ({ type }: GoalTileData) => {
      if (type === goalTypes.weight) dispatch(openBodystatsGraphByType('bodyweight'));
      if (type === goalTypes.nutrition) dispatch(openNutritionGraphScreen());
    },
  });
  return openGraph;
}
