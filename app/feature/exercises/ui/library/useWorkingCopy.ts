import { useEffect, useEffectEvent } from 'react';
import { useDispatch } from 'react-redux';
import { useIsOnTop } from '@/navigation/focusEvents';
import { useKept } from '@/navigation/workflow/useKept';
import { VideoQuality } from '@/ui/media/videoQuality';
import { useAppSelector } from '@/ui/store';
import { getExercise, resetCurrentExercise, updateCurrentExercise } from '../../editorActions';
import type { EditedExercise } from '../../editorModel';
import { currentExercise, inProgressById } from '../../selectors';

/**
 * The exercise that a screen edits: without an id the new one. A notification can open the library above it, and another
 * exercise there. When that is closed, the editor has the screen's own exercise again.
 */
export function useWorkingCopy(id?: number) {
  const dispatch = useDispatch();
  const current = useAppSelector(currentExercise);
  const isOnTop = useIsOnTop();
  const isOwn = current.id === id;
  const [own, setOwn] = useKept<EditedExercise | null>('exercise', null);
  if (isOwn && current !== own) setOwn(current);
  const isLoading = useAppSelector((state) => inProgressById(state, id));
  const takeBack = useEffectEvent(() => {
    if (isOwn) {
      // Its video may be ready since the app was closed.
      if (id !== undefined && !isLoading && VideoQuality.processingVideo(current.media)) dispatch(getExercise(id));
      return;
    }
    dispatch(resetCurrentExercise(id === undefined ? undefined : { id }));
    if (own) dispatch(updateCurrentExercise(own));
    if (id !== undefined) dispatch(getExercise(id));
  });
  useEffect(() => {
    if (isOnTop) takeBack();
  }, [isOnTop]);
  return isOwn ? current : (own ?? current);
}
