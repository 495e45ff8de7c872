import { useContext, useEffect, useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import type { RootState } from '@/root/types';
import { ScreenContext } from '@/ui/components/screenContext';
import { updateWorkflowRoute, updateWorkflowState } from './actions';
import { Workflow } from './selectors';

/**
 * Brings this screen back after the app was closed. `saved` is what it held then, `save` keeps what it holds now; who
 * ends the work dispatches `finishWorkflow`.
 */
export function useWorkflow<State extends object>() {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const [saved] = useState(() => Workflow.state(store.getState()) as Partial<State> | null);
  const { key } = useContext(ScreenContext);
  useEffect(() => {
    dispatch(updateWorkflowRoute(key));
  }, [dispatch, key]);
  return { saved, save: (state: State) => dispatch(updateWorkflowState(state)) };
}
