import { sendVideo } from '@/feature/files/sendVideo';
import type { SendFile } from '@/feature/files/uploadModel';
import { VideoQuality } from '@/ui/media/videoQuality';
import { videoFinishUpload } from './editorActions';
import { updateExercise } from './searchActions';

export const sendExerciseVideo: SendFile = (file, _store, services) => {
  const { exerciseId = NaN } = file;
  const follow = () => [
    // The service says the same, if it can be asked.
    updateExercise(exerciseId, { media: { type: 'awss3', status: VideoQuality.VIDEO_STATUSES.PROCESSING } }),
    videoFinishUpload(exerciseId),
  ];
  return sendVideo(file, { attachType: 'exerciseVideo', owner: exerciseId, follow }, services);
};
