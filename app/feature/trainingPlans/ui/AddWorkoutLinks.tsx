import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import {
  openImportMasterProgram,
  openImportMasterWorkouts,
  workoutBuilderAddWorkoutDef,
} from '@/feature/workoutBuilder/actions';
import type { BuiltWorkoutType } from '@/feature/workoutBuilder/model';
import { buildTypeSheet } from '@/feature/workoutBuilder/typeSheet';
import type { useAskForText } from '@/navigation/workflow/useAskForText';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { dialogs } from '@/ui/texts/dialogs';
import { trainingPlanStrings as texts } from '@/ui/texts/trainingPlans';
import { workoutBuilder } from '@/ui/texts/workouts';

interface Props {
  planId: number;
  askForName: ReturnType<typeof useAskForText>['ask'];
}

/** The trainer's ways to more workouts in a phase. */
export function AddWorkoutLinks({ planId, askForName }: Props) {
  const dispatch = useDispatch();
  const showSheet = useActionSheet();
  const build = (type: BuiltWorkoutType) =>
    askForName(dialogs.build, (name) => workoutBuilderAddWorkoutDef({ type, name, trainingPlanID: planId }));
  const chooseSource = buildActionSheet(
    [
      { option: 'Master Program', action: () => dispatch(openImportMasterProgram()) },
      { option: 'Master Workouts', action: () => dispatch(openImportMasterWorkouts()) },
      { option: dialogs.cancel },
    ],
    showSheet,
    workoutBuilder.importActionSheet.title,
  );
  return (
    <View style={styles.links}>
      <TextLinkButton
        text={texts.nullScreen.noWorkouts.cta}
        textStyle={styles.link}
        onPress={buildTypeSheet(showSheet, build)}
      />
      <TextLinkButton text="IMPORT" textStyle={styles.link} onPress={chooseSource} />
    </View>
  );
}

const styles = StyleSheet.create({
  links: { flexDirection: 'row', justifyContent: 'space-between' },
  link: { fontSize: 14, lineHeight: 44, fontWeight: 'bold' },
});
