import { StyleSheet, View } from 'react-native';
import { units } from '@/base/settings/units';
import { findWeightGoal } from '@/feature/goals/selectors';
import { GoalProgressTile } from '@/feature/goals/ui/tile/GoalProgressTile';
import { getTileData } from '@/feature/goals/tileData';
import { useClientID } from '@/navigation/useClientID';
import type { Limit } from '@/ui/components/charts/model';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';

/** The client's weight goal, above the graph of the body weight, and as a line in it. */
export function useWeightGoal() {
  const userID = useClientID();
  const goal = useAppSelector((state) =>
    state.graphs.type === 'bodyweight' ? findWeightGoal(state, userID) : undefined,
  );
  const { unitWeight } = useAppSelector(units);
  const value = goal?.weightGoal;
  const line: Limit | undefined =
    typeof value === 'number' && Number.isInteger(value)
      ? { value, color: colors.orange3, label: `Goal: ${value} ${unitWeight}` }
      : undefined;
  const [data] = goal ? getTileData([goal], unitWeight) : [];
  const tile = data && (
    <View style={styles.tile}>
      <GoalProgressTile noBackground goal={data} />
    </View>
  );
  return { line, tile };
}

const styles = StyleSheet.create({ tile: { paddingTop: 8 } });
