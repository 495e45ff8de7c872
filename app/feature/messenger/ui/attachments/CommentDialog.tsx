import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useStore } from 'react-redux';
import { useSave } from '@/base/saving/useSave';
import { addFile } from '@/feature/files/actions';
import { isImage, isVideo } from '@/feature/files/fileTypes';
import { backTo, navigateBack } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { NavbarText, PrimaryText } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { useLeave } from '@/navigation/useLeave';
import { useKept } from '@/navigation/workflow/useKept';
import { useWorkflowRoute } from '@/navigation/workflow/useWorkflowRoute';
import { os } from '@/platform/os';
import type { RootState } from '@/root/types';
import { KeyboardSpacer } from '@/ui/components/keyboard/keyboard';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NullScreenContent } from '@/ui/components/nullscreen/NullScreenContent';
import { ScrollView } from '@/ui/components/scrolling';
import { useBackButton } from '@/ui/components/useBackButton';
import { messenger as texts } from '@/ui/texts/messenger';
import { processingVideo } from '@/ui/texts/uploads';
import { colors } from '@/ui/theme/colors';
import { postSelectedWorkout, sendFirstMessage } from '../../actions';
import { SendType } from '../../model';
import { buildPost, showPost } from '../../post';
import { getSender } from '../../selectors';
import { WorkoutOfTheDayCard } from '../workoutPost/WorkoutOfTheDayCard';
import { CaptionField, LONGEST_CAPTION } from './CaptionField';
import { PostPreview } from './PostPreview';
import { useVideoPreparation } from './useVideoPreparation';
import { Spinner } from '@/ui/components/loading/Spinner';

/** The title, and the word for it in a sentence. */
function describeKind(contentType = '') {
  if (isImage(contentType)) return { title: 'Post a photo', word: 'photo' };
  if (isVideo(contentType)) return { title: 'Post a Video', word: 'video' };
  return contentType ? { title: 'Post a File', word: 'file' } : { title: 'Post a WOD', word: 'WOD' };
}

/** Asks for a few words to what was picked, and posts it into the thread below. */
export default function CommentDialog({ params }: ScreenProps<'CommentDialog'>) {
  const { props, workout } = params;
  const { attachmentInfo: info, selectedClients = [], isGroupAdmin = false, mentionsAvailable = false } = props;
  const { threadInfo, messageSendType = 'single' } = props;
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const { threadID } = threadInfo;
  useWorkflowRoute();
  const [caption, setCaption] = useKept('caption', '');
  const close = () => dispatch(navigateBack());
  const { save, isSaving } = useSave(() => (workout ? dispatch(backTo('MessengerThread')) : close()));
  // Nothing of a message to each alone is shown below: that page has done its work, too.
  const leave = useLeave(messageSendType === 'single' && selectedClients.length > 1 ? 2 : 1);
  const isPosted = useRef(false);

  const postMedia = (uri?: string) => {
    if (isPosted.current) return;
    const { message, file, sendType } = buildPost({
      target: { threadInfo, selectedClients, messageSendType },
      info,
      uri,
      caption,
      sender: getSender(store.getState()),
      sendsStillsAlone: os === 'ios',
    });
    if (sendType === SendType.sendFirstMessage) return save(sendFirstMessage({ message, file }));
    const state = store.getState();
    if (threadID === state.messenger.threadInfo.threadID) dispatch(showPost(state, message));
    dispatch(addFile(file));
    isPosted.current = true;
    leave();
  };
  const { isPreparing, prepare, askToDiscard } = useVideoPreparation({ onReady: postMedia, onDiscard: close });
  const post = () => {
    if (workout && threadID) save(postSelectedWorkout(caption, threadID, workout));
    else if (isVideo(info.fileType ?? '')) prepare(info);
    else postMedia();
  };
  const cancel = isPreparing ? askToDiscard : close;
  useBackButton(cancel);

  const { title, word } = describeKind(info.fileType);
  return (
    <View style={styles.page}>
      <Header
        disabled={isSaving}
        {...buildHeaderProps({
          headerTitle: title,
          headerTitleReplaceable: false,
          headerLeft: <NavbarText text={texts.cancel} onPress={cancel} />,
          headerRight: <PrimaryText text="Post" disabled={isPreparing} onPress={post} />,
        })}
      />
      {isPreparing ? (
        <PreparingVideoView />
      ) : (
        <KeyboardSpacer>
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
            <CaptionField
              autoFocus
              maxLength={LONGEST_CAPTION}
              value={caption}
              onChange={setCaption}
              placeholder={`${texts.cmntDialogPlaceholder1} ${word} ${texts.cmntDialogPlaceholder2}`}
              callsEveryone={mentionsAvailable && isGroupAdmin}
            />
            {workout ? (
              <View style={styles.workout}>
                <WorkoutOfTheDayCard previewMode messageID={0} workoutID={workout.workoutID} />
              </View>
            ) : (
              <PostPreview info={info} />
            )}
          </ScrollView>
          <LoadingOverlay inProgress={isSaving} />
        </KeyboardSpacer>
      )}
    </View>
  );
}

const PreparingVideoView = () => (
  <NullScreenContent title={processingVideo.preparing.title} text={processingVideo.preparing.description}>
    <Spinner size="large" color={colors.lightBlue} style={styles.spinner} />
  </NullScreenContent>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { flexGrow: 1 },
  workout: { padding: 16 },
  spinner: { marginBottom: 32 },
});
