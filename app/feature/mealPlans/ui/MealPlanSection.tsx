import { Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { openingDocument } from '../model';
import { useIsBusy } from '@/base/busy/useIsBusy';
import * as User from '@/base/account/selectors';
import { Label } from '@/ui/components/Label';
import { PureSectionTitle } from '@/ui/components/texts';
import { Touchable } from '@/ui/components/Touchable';
import { trainingPlanImages } from '@/ui/media/trainingPlanImages';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { openPdfDoc } from '../actions';

/** The shown client's meal plan, which opens as a document. Nothing where there is none. */
export function MealPlanSection() {
  const dispatch = useDispatch();
  const { accentColor } = useTheme();
  const plan = useAppSelector((state) => state.mealPlans.data[User.openAccountId(state)]);
  const isOpening = useIsBusy(openingDocument(useAppSelector(User.openAccountId)));
  if (!plan?.mealPlanID || plan.mealPlanID < 0) return null;
  const { mealPlanName, caloricGoal } = plan;
  return (
    <View style={styles.section}>
      <PureSectionTitle>MEAL PLAN</PureSectionTitle>
      <Touchable disabled={isOpening} onPress={() => dispatch(openPdfDoc())} style={styles.tile}>
        <Image source={trainingPlanImages.document} tintColor={accentColor} style={styles.icon} />
        <View style={styles.texts}>
          <Label numberOfLines={2} fontWeight="medium" style={styles.name}>
            {mealPlanName}
          </Label>
          {Boolean(caloricGoal) && <Label style={styles.goal}>{`${caloricGoal} calories`}</Label>}
        </View>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12, paddingTop: 24 },
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderRadius: 10,
    backgroundColor: colors.dashboardBg,
    overflow: 'hidden',
  },
  icon: { width: 24, height: 24 },
  texts: { flex: 1 },
  name: { fontSize: 17, lineHeight: 22, color: colors.dark },
  goal: { fontSize: 13, lineHeight: 18, color: colors.gray3 },
});
