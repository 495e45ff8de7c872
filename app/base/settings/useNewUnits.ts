import { useEffect, useEffectEvent, useRef } from 'react';
import { isDeepEqual } from '@/core/isDeepEqual';
import type { UnitsChange, UserUnits } from '@/core/units';
import { useAppSelector } from '@/ui/store';
import { units } from './units';

/**
 * For a form that holds weights or lengths: the user's units may change on another device meanwhile. `convert` then makes
 * the figures mean what they meant. A draft that outlives the app keeps the units, too, and hands them in as `typedIn`.
 */
export function useNewUnits(convert: (change: UnitsChange) => void, typedIn?: UserUnits): UserUnits {
  const now = useAppSelector((state) => units(state), isDeepEqual);
  const old = useRef(typedIn ?? now);
  const onUnits = useEffectEvent(() => {
    const change = { old: old.current, now };
    old.current = now;
    if (!isDeepEqual(change.old, now)) convert(change);
  });
  useEffect(() => onUnits(), [now]);
  return now;
}
