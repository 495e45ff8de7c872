import { useEffect, useRef, type RefObject } from 'react';

/** For what comes later than a tap: whether the component still stands there. */
export function useIsOpen(): Readonly<RefObject<boolean>> {
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  return isOpen;
}
