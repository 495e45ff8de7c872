import { useEffect, useRef, useState } from 'react';
import { isDeepEqual } from '@/core/isDeepEqual';

/** A list for drawing that is computed again, after a drawing, only when the input says something else than before. */
export function useDeepMemo<Item, Input>(
  compute: () => readonly Item[],
  input: Input,
  equal: (a: Input, b: Input | undefined) => boolean = isDeepEqual,
): readonly Item[] {
  const [result, setResult] = useState<readonly Item[]>([]);
  const compared = useRef<Input>(undefined);
  useEffect(() => {
    if (!equal(input, compared.current)) setResult(compute());
    compared.current = input;
  }, [compute, input, equal]);
  return result;
}
