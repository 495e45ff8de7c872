import { useContext, useEffect, useEffectEvent } from 'react';
import { onBackButton } from '@/platform/backButton';
import { ScreenContext } from './screenContext';

/** While it is active, the phone's back button does this, and nothing below hears of it. */
export function useBackButton(onBack: () => void, isActive = true): void {
  // After a restart a lower screen can be there later than the upper one, and is then asked first.
  const { isCovered } = useContext(ScreenContext);
  const goBack = useEffectEvent(() => {
    if (!isCovered) onBack();
    return !isCovered;
  });
  useEffect(() => (isActive ? onBackButton(() => goBack()) : undefined), [isActive]);
}
