import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { openHabitList } from '@/feature/habits/actions';
import { PLAN_STATUS } from '@/feature/habits/model';
import { getIsHabitsEnabled } from '@/feature/habits/selectors';
import { navigateTo } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { CloseButton } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { useClientID } from '@/navigation/useClientID';
import { Icon } from '@/platform/icon';
import { Label } from '@/ui/components/Label';
import { ListItem } from '@/ui/components/list/ListItem';
import { ListDivider, ListRightArrow, ListTitle } from '@/ui/components/list/ListParts';
import { ListTouchable } from '@/ui/components/list/ListTouchable';
import { ScrollView } from '@/ui/components/scrolling';
import { useAppSelector } from '@/ui/store';
import { goals as texts } from '@/ui/texts/goals';
import { colors } from '@/ui/theme/colors';
import { openNutritionGoal } from '../actions';
import { addNewGoalMenu, goalTypes } from '../model';
import { getGoalsFromState } from '../selectors';
import { goalImages } from './goalImages';

type Kind = (typeof addNewGoalMenu)[number];

const OPENERS: Record<Kind, (userID: number) => Parameters<ReturnType<typeof useDispatch>>[0]> = {
  fitnessGoal: () => navigateTo('FitnessGoal'),
  habitGoal: () => openHabitList(),
  nutritionGoal: (userID) => openNutritionGoal(userID),
};

interface RowProps {
  type: Kind;
  disabled: boolean;
  onPress: () => void;
}

const AddGoalRow = ({ type, disabled, onPress }: RowProps) => (
  <ListTouchable disabled={disabled} onPress={onPress}>
    <ListItem size="dynamic">
      <View style={[styles.row, disabled && styles.disabled]}>
        <Icon source={goalImages[type]} color={colors.dark} style={styles.icon} />
        <View style={styles.texts}>
          <ListTitle>{texts.addNew[type].title}</ListTitle>
          <Label style={styles.description}>{texts.addNew[type].description}</Label>
        </View>
        <ListRightArrow />
      </View>
    </ListItem>
  </ListTouchable>
);

/** What a trainer can add for a client. A client has one nutrition goal at most. */
export default function AddGoal({ params: { planStatus } }: ScreenProps<'AddGoal'>) {
  const dispatch = useDispatch();
  const hasHabits = useAppSelector(getIsHabitsEnabled);
  const userID = useClientID();
  const goals = useAppSelector((state) => getGoalsFromState(state, userID));
  const kinds = addNewGoalMenu.filter((kind) => kind !== goalTypes.habit || hasHabits);
  const isOff = (kind: Kind) =>
    goals.some(({ type }) => type === kind) || (kind === goalTypes.fitness && planStatus === PLAN_STATUS.UPCOMING);
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({ headerTitle: hasHabits ? 'Add New' : 'Add New Goal', headerLeft: <CloseButton /> })}
      />
      <ScrollView>
        {kinds.map((kind) => (
          <View key={kind}>
            <AddGoalRow type={kind} disabled={isOff(kind)} onPress={() => dispatch(OPENERS[kind](userID))} />
            <ListDivider offset={52} />
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  disabled: { opacity: 0.5 },
  icon: { width: 24, height: 24 },
  texts: { flex: 1, gap: 2 },
  description: { fontSize: 13, lineHeight: 18, color: colors.gray3 },
});
