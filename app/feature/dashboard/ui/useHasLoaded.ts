import { useState } from 'react';

/** Whether a load has ended since the view came. Until then, what is missing may only be late. */
export function useHasLoaded(inProgress: boolean): boolean {
  const [last, setLast] = useState({ inProgress, hasLoaded: false });
  if (inProgress !== last.inProgress) setLast({ inProgress, hasLoaded: last.hasLoaded || !inProgress });
  return last.hasLoaded;
}
