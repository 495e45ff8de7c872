import { useDispatch } from 'react-redux';
import { FullScreenVideoPlayer } from '@/feature/videos/ui/FullScreenVideoPlayer';
import { showAlert } from '@/platform/alert';
import { useAppSelector } from '@/ui/store';
import { messenger as texts } from '@/ui/texts/messenger';
import { storeCurrentVideoUrl } from '../../actions';

interface Props {
  /** Null while none is open. Opened once more, the same video goes on from where it was left. */
  videoID: string | number | null;
  onClose: () => void;
}

/** Plays the video that was asked for last, as soon as its address is there. */
export function VideoOfMessage({ videoID, onClose }: Props) {
  const dispatch = useDispatch();
  const videoUrl = useAppSelector(({ messenger }) => messenger.currentVideoUrl);
  const hasFailed = useAppSelector(({ messenger }) => messenger.videoUrlFetchErrState);
  const isOnline = useAppSelector(({ connectivityState }) => connectivityState.connectivityInfo);
  const hasError = hasFailed || !isOnline;
  const exit = () => {
    onClose();
    dispatch(storeCurrentVideoUrl(null));
    if (hasError)
      showAlert(texts.videoPlaybackErrTitle, texts.videoPlaybackErrDescription, [
        { text: texts.videoPlaybackErrBtnText },
      ]);
  };
  return (
    <FullScreenVideoPlayer
      visible={videoID !== null}
      hasError={hasError}
      videoUrl={videoUrl}
      videoID={videoID}
      eventFrom="messenger"
      nativeControls
      onExit={exit}
    />
  );
}
