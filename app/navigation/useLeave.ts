import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch } from 'react-redux';
import { navigateBack } from './actions';
import { useIsOnTop } from './focusEvents';

/**
 * For a screen whose work ends later than a tap: it closes once it is on top, so never what was opened over it meanwhile.
 */
export function useLeave(): () => void {
  const dispatch = useDispatch();
  const isOnTop = useIsOnTop();
  const [isDone, setDone] = useState(false);
  const leave = useEffectEvent(() => void dispatch(navigateBack()));
  useEffect(() => {
    if (isDone && isOnTop) leave();
  }, [isDone, isOnTop]);
  return () => setDone(true);
}
