import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import { useClientID } from '@/navigation/useClientID';
import { SettingsSectionList, type SettingsSection } from '@/ui/components/settingsList/SettingsSectionList';
import { useAppSelector } from '@/ui/store';
import { habit as texts } from '@/ui/texts/goals';
import { colors } from '@/ui/theme/colors';
import { openAddPortionGuides, openCustomHabit, openQuellorandHabit } from '../actions';
import { HABIT_CATEGORIES, LIST, type HabitCategory } from '../library';
import { getHabitIcon } from './habitImages';

/** Where a trainer chooses the habit to schedule. */
export default function HabitList() {
  const dispatch = useDispatch();
  const userID = useClientID();
  const hasLibrary = useAppSelector(
    (state) => User.own.groupSettings(state).permission?.showSystemHabitsLibrary === true,
  );
  const open = (category: HabitCategory, type: string) => {
    if (category === HABIT_CATEGORIES.customHabit) return openCustomHabit(userID);
    return category === HABIT_CATEGORIES.nutritionPortionGuides
      ? openAddPortionGuides({ type })
      : openQuellorandHabit(type);
  };
  const sections = LIST.map(({ category, title, items }): SettingsSection => ({
    title: title?.toUpperCase() ?? '',
    hideHeaderSection: title === undefined,
    hide: category !== HABIT_CATEGORIES.customHabit && !hasLibrary,
    data: items.map((item) => ({
      id: item.type,
      name: item.title,
      icon: getHabitIcon(item.type),
      tintColor: colors.dark,
      onPress: () => dispatch(open(category, item.type)),
    })),
  }));
  return (
    <View style={styles.page}>
      <Header {...buildHeaderProps({ headerTitle: texts.title.headerTitle, headerLeft: <BackButton /> })} />
      <SettingsSectionList data={sections} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.settingsBackground } });
