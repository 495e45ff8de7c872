import { useContext, useEffect, useEffectEvent, useId, useRef } from 'react';
import { useStore } from 'react-redux';
import type { Action } from '@/base/effects/epic';
import type { RootState } from '@/root/types';
import { ScreenContext } from '@/ui/components/screenContext';
import { useBackButton } from '@/ui/components/useBackButton';
import { useAppSelector } from '@/ui/store';
import { saveProgress } from './actions';

/** Milliseconds in which a form that was saved slides away. A late second tap must not save it again. */
const LEAVING = 1000;

/**
 * For a form that keeps its text until it is saved. `save` dispatches the action, whose effect answers with
 * `saveAtService`; meanwhile further taps do nothing, and nobody leaves: the service may still refuse, and the text is only
 * here. `onSaved` is called once it has succeeded, and the form shows; at once if it does not matter what shows.
 */
export function useSave(onSaved: () => void, isAtOnce = false) {
  const store = useStore<RootState>();
  const id = useId();
  const step = useAppSelector(({ saving }) => saving[id]);
  const { isCovered } = useContext(ScreenContext);
  const end = useEffectEvent(onSaved);
  const savedAt = useRef(-LEAVING);
  const isDone = step === 'saved' && (isAtOnce || !isCovered);
  useEffect(() => {
    if (!isDone) return;
    savedAt.current = performance.now();
    end();
    store.dispatch(saveProgress(id, null));
  }, [store, id, isDone]);
  useEffect(() => () => void store.dispatch(saveProgress(id, null)), [store, id]);
  const isSaving = step !== undefined;
  useBackButton(() => undefined, isSaving);
  return {
    isSaving,
    save: (action: Action) => {
      const isLeaving = performance.now() - savedAt.current < LEAVING;
      if (!isLeaving && !store.getState().saving[id]) store.dispatch({ ...action, meta: { form: id } });
    },
  };
}
