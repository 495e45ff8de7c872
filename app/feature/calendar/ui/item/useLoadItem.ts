import { useEffect, useEffectEvent, useRef } from 'react';

/**
 * The screen of an item loads it when it opens, also after a restart, and again if the app forgets it meanwhile. `isMissing`
 * says that there is nothing to show and that nothing is under way; `isCurrent`, that what there is need not come anew.
 */
export function useLoadItem(isMissing: boolean, load: () => void, isCurrent = false): void {
  const isLoaded = useRef(isCurrent);
  const loadItem = useEffectEvent(load);
  useEffect(() => {
    if (isMissing || !isLoaded.current) loadItem();
    isLoaded.current = true;
  }, [isMissing]);
}
