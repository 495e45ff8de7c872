import { useLayoutEffect, useRef, useState } from 'react';

type Actions = Record<string, (...args: never[]) => void>;

/**
 * The same functions for as long as the component stands; each does what it would have done in the latest drawing. Rows
 * that get them, and are wrapped in `memo`, are drawn anew only when their own data change.
 */
export function useSteady<Given extends Actions>(actions: Given): Given {
  const latest = useRef<Actions>(actions);
  useLayoutEffect(() => {
    latest.current = actions;
  });
  const [steady] = useState(() =>
    Object.fromEntries(
      Object.keys(actions).map((name) => [name, (...args: never[]) => latest.current[name]?.(...args)]),
    ),
  );
  return steady as Given;
}
