import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch } from 'react-redux';
import { navigateBack } from './actions';
import { useIsOnTop } from './focusEvents';

/**
 * For a screen whose work ends later than a tap: it closes once it is on top, so never what was opened over it meanwhile.
 * With `pages` the ones below that have done their work, too, close with it.
 */
export function useLeave(pages = 1): () => void {
  const dispatch = useDispatch();
  const isOnTop = useIsOnTop();
  const [isDone, setDone] = useState(false);
  const leave = useEffectEvent(() => {
    for (let page = 0; page < pages; page++) dispatch(navigateBack());
  });
  useEffect(() => {
    if (isDone && isOnTop) leave();
  }, [isDone, isOnTop]);
  return () => setDone(true);
}
