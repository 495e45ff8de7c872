import { createContext, useContext, useEffect, useEffectEvent } from 'react';
import { onBackButton } from '@/platform/backButton';

/** Whether another screen lies over the one around a component. */
export const CoveredContext = createContext(false);

/** While it is active, the phone's back button does this, and nothing below hears of it. */
export function useBackButton(onBack: () => void, isActive = true): void {
  // After a restart a lower screen can be there later than the upper one, and is then asked first.
  const isCovered = useContext(CoveredContext);
  useUncoveredBackButton(onBack, isActive, isCovered);
}

/** The same for what lies above all screens, whichever of them has opened it. */
export function useUncoveredBackButton(onBack: () => void, isActive: boolean, isCovered = false): void {
  const goBack = useEffectEvent(() => {
    if (!isCovered) onBack();
    return !isCovered;
  });
  useEffect(() => (isActive ? onBackButton(() => goBack()) : undefined), [isActive]);
}
