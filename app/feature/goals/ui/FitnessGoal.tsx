import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import { useClientID } from '@/navigation/useClientID';
import { showAlert } from '@/platform/alert';
import { SettingsSectionList } from '@/ui/components/settingsList/SettingsSectionList';
import { useAppSelector } from '@/ui/store';
import { goals as texts } from '@/ui/texts/goals';
import { colors } from '@/ui/theme/colors';
import { openCustomGoal, openWeightGoal } from '../actions';
import { findCustomGoals, findWeightGoal } from '../selectors';
import { goalImages } from './goalImages';

/** More than these at a time are too many to work towards. */
const MAX_CUSTOM_GOALS = 5;

/** The choice between a goal in words and a body weight. */
export default function FitnessGoal() {
  const dispatch = useDispatch();
  const userID = useClientID();
  const customGoals = useAppSelector((state) => findCustomGoals(state, userID).length);
  const hasWeightGoal = useAppSelector((state) => findWeightGoal(state, userID) !== undefined);
  const addCustom = () => {
    if (customGoals < MAX_CUSTOM_GOALS) return dispatch(openCustomGoal(userID));
    const { moreThanFiveGoalsTitle, moreThanFiveGoalsContent } = texts.custom;
    return showAlert(moreThanFiveGoalsTitle, moreThanFiveGoalsContent, [{ text: 'OK' }]);
  };
  const rows = [
    { id: 'textGoal', name: texts.addNew.textGoal.title, icon: goalImages.textGoal, onPress: addCustom },
    {
      id: 'weightGoal',
      name: texts.addNew.weightGoal.title,
      icon: goalImages.weightGoal,
      disabled: hasWeightGoal,
      onPress: () => dispatch(openWeightGoal(userID)),
    },
  ];
  return (
    <View style={styles.page}>
      <Header {...buildHeaderProps({ headerTitle: 'Add New Goal', headerLeft: <BackButton /> })} />
      <SettingsSectionList
        data={[{ hideHeaderSection: true, data: rows.map((row) => ({ ...row, tintColor: colors.dark })) }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.settingsBackground } });
