import { useEffect } from 'react';
import { useDispatch, useStore } from 'react-redux';
import type { RootState } from '@/root/types';
import { finishWorkflow, updateWorkflowRoute } from './actions';
import { Workflow } from './selectors';

/** Brings this screen back after the app was closed. Work that it was opened from goes on when it is left. */
export function useWorkflowRoute(): void {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  useEffect(() => {
    const isPartOfMore = Workflow.routeState(store.getState()) !== null;
    dispatch(updateWorkflowRoute());
    return () => {
      const isAboveMain = store.getState().nav.index > 0;
      // What it belonged to may have been finished before it had slid away.
      const isGoingOn = isPartOfMore && Workflow.routeState(store.getState()) !== null;
      dispatch(isGoingOn && isAboveMain ? updateWorkflowRoute() : finishWorkflow());
    };
  }, [dispatch, store]);
}
