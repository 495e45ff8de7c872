import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { showInfo } from '@/base/alerts/actions';
import { pickVideo } from '@/feature/trainerVideos/pickVideo';
import { PageModal } from '@/ui/components/overlay/PageModal';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { useIsOpen } from '@/ui/components/useIsOpen';
import { VideoRecorder } from '@/ui/components/videoRecorder/VideoRecorder';
import { requestPermission } from '@/ui/permissions';
import { dialogs } from '@/ui/texts/dialogs';
import { manageExercise as texts } from '@/ui/texts/workouts';
import type { ExerciseVideoFile } from '../../editorModel';

/** Lets the user pick or record the video of an exercise. The screen draws `camera` on top while there is one. */
export function useVideoSource(onVideo: (file: ExerciseVideoFile) => void) {
  const dispatch = useDispatch();
  const showSheet = useActionSheet();
  const [isRecording, setRecording] = useState(false);
  const isOpen = useIsOpen();
  const take = (file: { uri?: string | undefined }) => {
    setRecording(false);
    // The screen may have closed meanwhile, and its exercise with it.
    if (isOpen.current && file.uri) onVideo({ ...file, uri: file.uri });
  };
  const pick = () =>
    requestPermission.request('photo', () =>
      pickVideo(texts.limits, take, () => dispatch(showInfo('', dialogs.errorAdd))),
    );
  const record = () =>
    requestPermission.request('camera', () =>
      requestPermission.request('microphone', () => requestPermission.request('photo', () => setRecording(true))),
    );
  const choose = () =>
    buildActionSheet(
      [
        { option: texts.takeVideo, action: record },
        { option: texts.pickVideo, action: pick },
        { option: dialogs.cancel },
      ],
      showSheet,
    )();
  const camera = (
    <PageModal label="Record a video" visible={isRecording} onRequestClose={() => setRecording(false)}>
      <VideoRecorder
        recording
        cameraType="back"
        videoLimits={texts.limits}
        onFinish={take}
        onCancel={() => setRecording(false)}
      />
    </PageModal>
  );
  return { pick, record, choose, camera };
}
