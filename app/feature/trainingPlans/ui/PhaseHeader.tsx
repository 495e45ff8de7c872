import { Image, StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { LinkedText } from '@/ui/components/LinkedText';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { PureSectionTitle } from '@/ui/components/texts';
import { Touchable } from '@/ui/components/Touchable';
import { trainingPlanImages } from '@/ui/media/trainingPlanImages';
import { plansPage, trainingPlanStrings as texts } from '@/ui/texts/trainingPlans';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { convertPlanForRendering } from '../display';
import type { TrainingPlan } from '../model';

interface Props {
  plan: TrainingPlan;
  /** For trainers. */
  onAll?: (() => void) | undefined;
  onEdit?: (() => void) | undefined;
}

/** What the shown phase is about, above its workouts. */
export function PhaseHeader({ plan, onAll, onEdit }: Props) {
  const { accentColor } = useTheme();
  const { headerText, durationText } = convertPlanForRendering(plan);
  return (
    <View style={styles.header}>
      <PureSectionTitle>{headerText}</PureSectionTitle>
      <View style={[styles.line, styles.title]}>
        <Label numberOfLines={2} fontWeight="bold" style={styles.name}>
          {plan.name}
        </Label>
        {onAll && <TextLinkButton text={plansPage.showAll} textStyle={styles.all} onPress={onAll} />}
      </View>
      <View style={styles.line}>
        <Label style={styles.duration}>{durationText}</Label>
        {onEdit && (
          <Touchable accessibilityLabel="Edit phase" onPress={onEdit} style={styles.edit}>
            <Image source={trainingPlanImages.edit} tintColor={accentColor} style={styles.icon} />
          </Touchable>
        )}
      </View>
      {Boolean(plan.instruction) && <LinkedText style={styles.instruction}>{plan.instruction ?? ''}</LinkedText>}
      <Label role="heading" fontWeight="bold" style={styles.workouts}>
        {texts.onDemandWorkout}
      </Label>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { paddingTop: 24 },
  title: { minHeight: 44, marginTop: 2 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  name: { flexShrink: 1, fontSize: 20, lineHeight: 26, color: colors.dark },
  all: { fontSize: 14, lineHeight: 44, fontWeight: 'bold' },
  duration: { flexShrink: 1, fontSize: 13, lineHeight: 18, color: colors.gray3 },
  edit: { width: 44, height: 44, marginRight: -10, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 24, height: 24 },
  instruction: { marginTop: 8, fontSize: 15, lineHeight: 20, color: colors.gray2 },
  workouts: { marginTop: 24, marginBottom: 8, fontSize: 17, lineHeight: 22, color: colors.dark },
});
