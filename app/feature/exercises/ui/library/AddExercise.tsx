import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useSave } from '@/base/saving/useSave';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { NavbarText, PrimaryText } from '@/navigation/bar/items';
import { useWorkflowRoute } from '@/navigation/workflow/useWorkflowRoute';
import { showAlert } from '@/platform/alert';
import { commonAlerts } from '@/ui/components/dialog/commonAlerts';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { useBackButton } from '@/ui/components/useBackButton';
import { useAppSelector } from '@/ui/store';
import { dialogs } from '@/ui/texts/dialogs';
import { manageExercise as texts } from '@/ui/texts/workouts';
import { colors } from '@/ui/theme/colors';
import { addNewExercise, updateCurrentExercise } from '../../editorActions';
import { hasVelmo } from '../../selectors';
import { buildTagsArray } from '../../tags';
import { ExerciseOptions } from './ExerciseOptions';
import { useExerciseEditors } from './useExerciseEditors';
import { useVideoSource } from './useVideoSource';
import { useWorkingCopy } from './useWorkingCopy';
import { AddVideoBlock, VideoPreviewBox } from './VideoArea';

/** A new exercise, which is saved in one step. */
export default function AddExercise() {
  const dispatch = useDispatch();
  const exercise = useWorkingCopy();
  const { save, isSaving } = useSave(() => dispatch(navigateBack()));
  const isVelmo = useAppSelector(hasVelmo);
  useWorkflowRoute();
  const { name, description, recordType, fileInfo } = exercise;
  const tags = buildTagsArray(exercise.tags, isVelmo);
  const cancel = () => commonAlerts.showDiscardAlert(() => dispatch(navigateBack()));
  useBackButton(cancel);
  const { editor, ...onPress } = useExerciseEditors(exercise, (change) => dispatch(updateCurrentExercise(change)));
  const { choose, camera } = useVideoSource((file) => dispatch(updateCurrentExercise({ fileInfo: file })));
  const checkAndSave = () => {
    if (name.trim() === '') showAlert(texts.emptyNameAlertTitle, texts.emptyNameAlertText, [{ text: dialogs.ok }]);
    else save(addNewExercise({ name, description, recordType, tags, fileInfo }));
  };
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          disabled: isSaving,
          headerLeft: <NavbarText text={texts.cancelHeader} disableInteraction={false} onPress={cancel} />,
          headerRight: <PrimaryText text={texts.saveHeader} onPress={checkAndSave} />,
        })}
      />
      <View style={styles.content}>
        {fileInfo?.uri ? <VideoPreviewBox uri={fileInfo.previewUri} /> : <AddVideoBlock onAddVideo={choose} />}
        <ExerciseOptions
          {...onPress}
          editable
          exercise={exercise}
          tags={tags}
          onPressTags={() => dispatch(navigateTo('ExerciseTags'))}
        />
        <LoadingOverlay inProgress={isSaving} indicatorSize="small" />
      </View>
      {editor}
      {camera}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: colors.white },
  content: { flex: 1 },
});
