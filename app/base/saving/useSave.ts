import { useContext, useEffect, useEffectEvent, useId } from 'react';
import { useStore } from 'react-redux';
import type { Action } from '@/base/effects/epic';
import type { RootState } from '@/root/types';
import { CoveredContext } from '@/ui/components/useBackButton';
import { useAppSelector } from '@/ui/store';
import { saveProgress } from './actions';

/**
 * For a form that keeps its text until it is saved. `save` dispatches the action, whose effect answers with
 * `saveAtService`; meanwhile further taps do nothing. `onSaved` is called once it has succeeded, and the form shows.
 */
export function useSave(onSaved: () => void) {
  const store = useStore<RootState>();
  const id = useId();
  const step = useAppSelector(({ saving }) => saving[id]);
  const isCovered = useContext(CoveredContext);
  const end = useEffectEvent(onSaved);
  const isDone = step === 'saved' && !isCovered;
  useEffect(() => {
    if (!isDone) return;
    end();
    store.dispatch(saveProgress(id, null));
  }, [store, id, isDone]);
  useEffect(() => () => void store.dispatch(saveProgress(id, null)), [store, id]);
  return {
    isSaving: step !== undefined,
    save: (action: Action) => {
      if (!store.getState().saving[id]) store.dispatch({ ...action, meta: { form: id } });
    },
  };
}
