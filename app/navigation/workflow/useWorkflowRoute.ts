import { useContext, useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { ScreenContext } from '@/ui/components/screenContext';
import { updateWorkflowRoute } from './actions';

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
