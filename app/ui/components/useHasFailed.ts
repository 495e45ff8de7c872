import { useState } from 'react';

/** Whether a first load has ended without bringing anything. Before it has begun, nothing has failed. */
export function useHasFailed(isLoaded: boolean, inProgress: boolean): boolean {
  const [hasBegun, setBegun] = useState(inProgress);
  if (inProgress && !hasBegun) setBegun(true);
  return hasBegun && !inProgress && !isLoaded;
}
