import { showAlert } from '@/platform/alert';
import { pickMedia } from '@/platform/mediaPicker';
import type { PickedMedia } from '@/platform/mediaPicker/types';
import { VideoRecording, type VideoLimits } from '@/ui/media/videoRecording';
import { videoUpload as texts } from '@/ui/texts/videos';

/** Lets the user choose a video of the phone until one keeps the limits. */
export function pickVideo(limits: VideoLimits, onPick: (file: PickedMedia) => void, onFailure: () => void): void {
  const pick = async () => {
    const file = await pickMedia(VideoRecording.getGalleryOptions('video'));
    if (!file) return;
    const check = await VideoRecording.checkVideoLimits(file, limits.maxDuration, limits.orientation);
    if (check.supported) return onPick(file);
    showAlert(check.message.title, check.message.text, [
      { text: texts.cancel, style: 'cancel' },
      { text: texts.pickAgain, onPress: () => pickVideo(limits, onPick, onFailure) },
    ]);
  };
  pick().catch(onFailure);
}
