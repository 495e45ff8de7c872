import { StyleSheet, View } from 'react-native';
import * as User from '@/base/account/selectors';
import { TalkingHeadSpacer } from '@/base/talkingHead/TalkingHeadHold';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ScrollView } from '@/ui/components/scrolling';
import { PureSectionTitle } from '@/ui/components/texts';
import { useAppSelector } from '@/ui/store';
import { meals as texts } from '@/ui/texts/nutrition';
import { colors } from '@/ui/theme/colors';
import { convertDataForRendering, isSource } from '../../day';
import type { NutritionDay } from '../../model';
import { MacrosPieChart } from './MacrosPieChart';
import { MealTrackerSource } from './MealTrackerSource';
import { NutrientRow } from './NutrientRow';

const { protein, fat, carbs } = colors.macroColors;
const ROWS = [
  { substance: 'protein', label: texts.proteinText, color: protein },
  { substance: 'fat', label: texts.fatText, color: fat },
  { substance: 'carbs', label: texts.carbsText, color: carbs },
  { substance: 'fiber', label: texts.fiberText },
  { substance: 'sodium', label: texts.sodiumText },
  { substance: 'sugar', label: texts.sugarText },
] as const;

/** What was eaten on the day, beside its goal. */
export function MealsSummaryPage({ day }: { day: NutritionDay }) {
  const isClient = useAppSelector(User.isClient);
  const { source, isNullData = false } = day;
  const data = convertDataForRendering(day);
  return (
    <ScrollView>
      {isSource(source) && (!isNullData || isClient) && <MealTrackerSource source={source} isSynced={!isNullData} />}
      <ListDivider />
      <View style={styles.section}>
        <PureSectionTitle>{texts.caloriesText}</PureSectionTitle>
      </View>
      <NutrientRow info={data.calories} valueSize={28} />
      <ListDivider />
      <View style={styles.section}>
        <PureSectionTitle>{texts.macrosText}</PureSectionTitle>
        <MacrosPieChart day={day} />
      </View>
      {ROWS.map(({ substance, ...row }) => (
        <NutrientRow key={substance} info={data[substance]} valueSize={20} {...row} />
      ))}
      <TalkingHeadSpacer />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ section: { paddingHorizontal: 16, paddingTop: 16 } });
