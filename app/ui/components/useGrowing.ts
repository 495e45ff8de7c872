import { startTransition, useEffect, useState } from 'react';

/**
 * How many parts of a long form to draw: at first those in sight, then one more after the other, whenever the user wants
 * nothing else. For what cannot be a list, since all of its fields must stay.
 */
export function useGrowing(first: number, count: number): number {
  const [drawn, setDrawn] = useState(first);
  const isWhole = drawn >= count;
  useEffect(() => {
    if (!isWhole) startTransition(() => setDrawn(drawn + 1));
  }, [drawn, isWhole]);
  return drawn;
}
