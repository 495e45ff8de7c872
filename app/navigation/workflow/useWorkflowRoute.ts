import { useContext, useEffect, useRef, useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { units } from '@/base/settings/units';
import type { UnitsChange, UserUnits } from '@/core/units';
import type { RootState } from '@/root/types';
import { ScreenContext } from '@/ui/components/screenContext';
import { updateWorkflowRoute, updateWorkflowState } from './actions';
import { Workflow } from './selectors';

/** Brings this screen back when the phone has ended the app, as long as there is work on it. */
export function useWorkflowRoute(hasWork = true): void {
  const dispatch = useDispatch();
  const { key } = useContext(ScreenContext);
  const hadWork = useRef(false);
  useEffect(() => {
    if (key === null || hasWork === hadWork.current) return;
    hadWork.current = hasWork;
    dispatch(updateWorkflowRoute(key, hasWork));
  }, [dispatch, key, hasWork]);
}

/**
 * `saved` is what the screen held when the phone ended the app, `save` keeps what it holds now: then it comes back, too.
 * `units` are those in which the last of it was entered, `sinceSaved` says how they have changed.
 */
export function useScreenState<State extends object>() {
  const store = useStore<RootState>();
  const { key } = useContext(ScreenContext);
  const [saved] = useState(() => {
    const screens = Workflow.screens(store.getState());
    return (key === null ? null : (screens?.[key] ?? null)) as (Partial<State> & { units?: UserUnits }) | null;
  });
  const [sinceSaved] = useState<UnitsChange>(() => {
    const now = units(store.getState());
    return { old: saved?.units ?? now, now };
  });
  return {
    saved,
    sinceSaved,
    save: (state: Partial<State>) => {
      if (key !== null) store.dispatch(updateWorkflowState({ ...state, units: units(store.getState()) }, key));
    },
  };
}

/** For work that comes back even if nothing was entered yet. */
export function useWorkflow<State extends object>() {
  useWorkflowRoute();
  return useScreenState<State>();
}
