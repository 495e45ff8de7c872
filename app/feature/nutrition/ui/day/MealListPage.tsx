import { StyleSheet, View } from 'react-native';
import { TalkingHeadSpacer } from '@/base/talkingHead/TalkingHeadHold';
import { Label } from '@/ui/components/Label';
import { SectionList } from '@/ui/components/scrolling';
import { mealsDetail as texts } from '@/ui/texts/nutrition';
import { colors } from '@/ui/theme/colors';
import { convertMealsDetailForRendering, type MealSection } from '../../day';
import type { NutritionDay } from '../../model';
import { MealDetailsNullScreen } from './MealDetailsNullScreen';
import { MealListTitle } from './MealListTitle';

const MealSectionHeader = ({ title, totalCalories }: MealSection) => (
  <View style={styles.header}>
    <Label role="heading" numberOfLines={1} fontWeight="bold" style={styles.title}>
      {title}
    </Label>
    <Label style={styles.total}>{`${totalCalories} ${texts.caloriesUnit}`}</Label>
  </View>
);

type Food = MealSection['data'][number];
const MealListItem = ({ food: { name, calories, description } }: { food: Food }) => (
  <View style={styles.row}>
    <View style={styles.line}>
      <Label numberOfLines={1} ellipsizeMode="tail" style={styles.name}>
        {name}
      </Label>
      <Label style={styles.calories}>{calories}</Label>
    </View>
    <Label numberOfLines={1} style={styles.description}>
      {description}
    </Label>
  </View>
);

/** What was eaten, meal by meal. */
export function MealListPage({ day, userID }: { day: NutritionDay; userID: number }) {
  const sections = convertMealsDetailForRendering(day.meals);
  if (sections.length === 0) return <MealDetailsNullScreen day={day} userID={userID} />;
  return (
    <SectionList
      sections={sections}
      keyExtractor={({ key }) => key}
      ListHeaderComponent={MealListTitle}
      ListFooterComponent={TalkingHeadSpacer}
      renderSectionHeader={({ section }) => <MealSectionHeader {...section} />}
      renderItem={({ item }) => <MealListItem food={item} />}
    />
  );
}

const styles = StyleSheet.create({
  header: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    gap: 12,
    backgroundColor: colors.dashboardBg,
  },
  title: { flex: 1, fontSize: 17, lineHeight: 22, color: colors.dark },
  total: { fontSize: 15, lineHeight: 20, color: colors.gray2 },
  row: { height: 60, justifyContent: 'center', paddingHorizontal: 16 },
  line: { flexDirection: 'row', gap: 12 },
  name: { flex: 1, fontSize: 16, lineHeight: 22, color: colors.dark },
  calories: { fontSize: 16, lineHeight: 22, color: colors.dark },
  description: { fontSize: 13, lineHeight: 18, color: colors.gray3 },
});
