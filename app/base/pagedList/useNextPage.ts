import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';

/** So many pages in a row may bring nothing to show: a service can count more than it gives. */
const MOST_EMPTY_PAGES = 10;

interface NextPage {
  /** Of the rows that are there. Without any the next page is needed at once. */
  count: number;
  /** The search or filter that gave them. */
  foundBy?: unknown;
  /** There are more, and nothing is on its way or has failed. */
  mayExtend: boolean;
  onExtend: () => void;
}

/**
 * Gives a list's `onEndReached`. A list tells its end once for each length; if the next page cannot be had then, or a refresh
 * breaks it off, it is asked for as soon as it can be.
 */
export function useNextPage({ count, foundBy, mayExtend, onExtend }: NextPage) {
  const isEndInSight = useRef(false);
  const emptyPages = useRef(0);
  // Before the new rows can tell their own end. The first ones have nothing to forget: they may have told it already.
  useLayoutEffect(() => () => void (isEndInSight.current = false), [count]);
  useEffect(() => {
    emptyPages.current = 0;
  }, [count, foundBy]);
  const goOn = useEffectEvent(() => {
    if (!mayExtend || !(count === 0 || isEndInSight.current) || emptyPages.current === MOST_EMPTY_PAGES) return;
    emptyPages.current += 1;
    onExtend();
  });
  useEffect(() => goOn(), [mayExtend, count]);
  return () => {
    isEndInSight.current = true;
    if (mayExtend) onExtend();
  };
}
