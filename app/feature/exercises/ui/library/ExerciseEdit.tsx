import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { cancelUpload, retryUpload } from '@/core/actions';
import { isSystemCardio } from '@/feature/cardio/model';
import { navbarImages } from '@/navigation/bar/barImages';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton, NavbarItem, NavbarText } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { useWorkflowRoute } from '@/navigation/workflow/useWorkflowRoute';
import { commonAlerts } from '@/ui/components/dialog/commonAlerts';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { VideoQuality } from '@/ui/media/videoQuality';
import { useAppSelector } from '@/ui/store';
import { dialogs } from '@/ui/texts/dialogs';
import { manageExercise as texts } from '@/ui/texts/workouts';
import { colors } from '@/ui/theme/colors';
import { isExerciseChosen } from '../../chooserSelectors';
import { selectSearchExercise } from '../../chooserActions';
import {
  convertExerciseVideo,
  deleteExercise,
  getExercise,
  openEditTags,
  removeVideo,
  saveExistingExercise,
} from '../../editorActions';
import { exerciseUploading, hasVelmo, inProgressById } from '../../selectors';
import { buildTagsArray, isExerciseEditable } from '../../tags';
import { ExerciseMedia } from '../ExerciseMedia';
import { ExerciseOptions } from './ExerciseOptions';
import { useExerciseEditors } from './useExerciseEditors';
import { useVideoSource } from './useVideoSource';
import { useWorkingCopy } from './useWorkingCopy';
import { AddVideoBlock, FailedVideoBlock, ProcessingVideoBlock, VideoPreviewBox } from './VideoArea';

/** Adds the exercise to the workout that is being built. */
function ChooseItem({ id, singleChoice = false }: { id: number; singleChoice?: boolean | undefined }) {
  const dispatch = useDispatch();
  const isChosen = useAppSelector((state) => isExerciseChosen(state, id));
  const [todo, done] = singleChoice ? [texts.select, texts.selected] : [texts.add, texts.added];
  return (
    <NavbarText
      text={isChosen ? done : todo}
      disabled={isChosen}
      onPress={() => dispatch(selectSearchExercise(id, singleChoice))}
    />
  );
}

/** An exercise of the library. Who may edit it saves each change by itself. */
export default function ExerciseEdit({ params: { id, selectable, singleChoice } }: ScreenProps<'ExerciseEdit'>) {
  const dispatch = useDispatch();
  const showSheet = useActionSheet();
  const exercise = useWorkingCopy(id);
  const mayEdit = useAppSelector(User.allowEditCustomExercise);
  const editable = Boolean(mayEdit) && isExerciseEditable(exercise);
  const inProgress = useAppSelector((state) => inProgressById(state, id));
  const upload = useAppSelector((state) => exerciseUploading(state, id));
  const isVelmo = useAppSelector(hasVelmo);
  useWorkflowRoute();
  const { editor, ...onPress } = useExerciseEditors(exercise, (change) => dispatch(saveExistingExercise(id, change)));
  const { choose, camera } = useVideoSource((file) => {
    // The new video takes the place of one that did not arrive.
    if (upload) dispatch(cancelUpload({ id: upload.id }));
    dispatch(convertExerciseVideo(file, id));
  });

  const { media, tags, originalTags = tags } = exercise;
  const hasVideo = VideoQuality.hasVideo(media);
  const isProcessing = VideoQuality.processingVideo(media);
  const hasFailed = upload?.failed === true;
  const canChangeVideo = hasFailed || (hasVideo && !upload && !isProcessing);
  const openMenu = buildActionSheet(
    [
      { option: texts.replaceVideo, action: choose, hide: !canChangeVideo },
      {
        option: texts.removeVideo,
        action: () => dispatch(upload ? cancelUpload({ id: upload.id }) : removeVideo(id)),
        hide: !canChangeVideo,
      },
      {
        option: texts.deleteExercise,
        action: () => commonAlerts.showDeleteAlert(() => dispatch(deleteExercise(id))),
      },
      { option: dialogs.cancel },
    ],
    showSheet,
  );

  const showVideo = () => {
    if (upload && hasFailed) return <FailedVideoBlock onRetry={() => dispatch(retryUpload({ id: upload.id }))} />;
    if (upload) return <VideoPreviewBox uri={upload.fileInfo.previewUri} />;
    if (isProcessing) return <ProcessingVideoBlock />;
    if (editable && !hasVideo && !isSystemCardio(id)) return <AddVideoBlock onAddVideo={choose} />;
    return <ExerciseMedia id={id} exercise={exercise} />;
  };
  const isKnown = exercise.name !== '';
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          disabled: inProgress,
          headerLeft: <BackButton />,
          headerRight: (
            <>
              {selectable && <ChooseItem id={id} singleChoice={singleChoice} />}
              {editable && <NavbarItem icon={navbarImages.more} label="More" onPress={openMenu} />}
            </>
          ),
        })}
      />
      <View style={styles.content}>
        {isKnown && showVideo()}
        {isKnown && (
          <ExerciseOptions
            {...onPress}
            editable={editable}
            exercise={exercise}
            tags={buildTagsArray(originalTags, isVelmo)}
            onPressTags={() => dispatch(openEditTags(id))}
          />
        )}
        {!isKnown && !inProgress && <NullScreen type="connection" onRetry={() => dispatch(getExercise(id))} />}
        <LoadingOverlay inProgress={inProgress} indicatorSize="small" />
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
