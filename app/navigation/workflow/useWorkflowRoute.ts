import { useContext, useEffect } from 'react';
import { useDispatch, useStore } from 'react-redux';
import type { RootState } from '@/root/types';
import { ScreenContext } from '@/ui/components/screenContext';
import { finishWorkflow, updateWorkflowRoute } from './actions';
import { Workflow } from './selectors';

/** Brings this screen back after the app was closed. Work that it was opened from goes on when it is left. */
export function useWorkflowRoute(): void {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const { key: own } = useContext(ScreenContext);
  useEffect(() => {
    const isPartOfMore = Workflow.routeState(store.getState()) !== null;
    const { routes } = store.getState().nav;
    const below = routes[routes.findIndex(({ key }) => key === own) - 1]?.key;
    dispatch(updateWorkflowRoute(own));
    return () => {
      const isAboveMain = store.getState().nav.index > 0;
      // What it belonged to may have been finished before it had slid away.
      const isGoingOn = isPartOfMore && Workflow.routeState(store.getState()) !== null;
      dispatch(isGoingOn && isAboveMain ? updateWorkflowRoute(below) : finishWorkflow());
    };
  }, [dispatch, store, own]);
}
