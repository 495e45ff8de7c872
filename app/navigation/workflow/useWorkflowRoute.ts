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
    const topKey = () => Workflow.routeState(store.getState())?.routes.at(-1)?.key;
    const { routes } = store.getState().nav;
    const place = routes.findIndex(({ key }) => key === own);
    // After a restart it is this screen's own work that is stored, or that of one above it.
    const storedPlace = routes.findIndex(({ key }) => key === topKey());
    const isPartOfMore = storedPlace !== -1 && storedPlace < place;
    dispatch(updateWorkflowRoute(own));
    return () => {
      // Another's by now, or finished before this one had slid away.
      if (topKey() !== own) return;
      const isAboveMain = store.getState().nav.index > 0;
      dispatch(isPartOfMore && isAboveMain ? updateWorkflowRoute(routes[place - 1]?.key) : finishWorkflow());
    };
  }, [dispatch, store, own]);
}
