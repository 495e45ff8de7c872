import { useEffect, useEffectEvent, useState } from 'react';
import { showAlert } from '@/platform/alert';
import { VideoRecording } from '@/ui/media/videoRecording';
import { messenger as texts } from '@/ui/texts/messenger';
import type { AttachmentInfo } from '../../model';

interface Options {
  /** The smaller file is there. */
  onReady: (uri: string) => void;
  onDiscard: () => void;
}

/** Makes a video smaller before it is sent. While the user is asked whether to discard it, the result waits. */
export function useVideoPreparation({ onReady, onDiscard }: Options) {
  const [isPreparing, setPreparing] = useState(false);
  /** Stays after "Discard": nothing follows any more. */
  const [isAsking, setAsking] = useState(false);
  const [result, setResult] = useState<string>();
  const finish = useEffectEvent(onReady);
  useEffect(() => {
    if (result !== undefined && !isAsking) finish(result);
  }, [result, isAsking]);

  const prepare = ({ uri = '', width = 0, height = 0 }: AttachmentInfo) => {
    // It is there already when it could not be sent.
    if (result !== undefined) return onReady(result);
    setPreparing(true);
    VideoRecording.compressingVideo({ uri, width, height }).then(setResult, () => {
      setPreparing(false);
      showAlert(texts.unableToUpload);
    });
  };
  const askToDiscard = () => {
    setAsking(true);
    showAlert(texts.discardTitle, texts.discardText, [
      { text: texts.cancelButton, style: 'cancel', onPress: () => setAsking(false) },
      { text: texts.discardButton, style: 'destructive', onPress: onDiscard },
    ]);
  };
  return { isPreparing: isPreparing && (result === undefined || isAsking), prepare, askToDiscard };
}
