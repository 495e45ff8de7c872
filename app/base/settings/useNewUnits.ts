import { useEffect, useEffectEvent, useRef } from 'react';
import { isDeepEqual } from '@/core/isDeepEqual';
import type { UnitsChange } from '@/core/units';
import { useAppSelector } from '@/ui/store';
import { units } from './units';

/**
 * For a form that holds weights or lengths: the user's units may change on another device meanwhile. `convert` then makes
 * the figures mean what they meant.
 */
export function useNewUnits(convert: (change: UnitsChange) => void): void {
  const now = useAppSelector((state) => units(state), isDeepEqual);
  const old = useRef(now);
  const onUnits = useEffectEvent(() => {
    const change = { old: old.current, now };
    old.current = now;
    if (!isDeepEqual(change.old, now)) convert(change);
  });
  useEffect(() => onUnits(), [now]);
}
