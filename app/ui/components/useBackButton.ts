import { useEffect, useEffectEvent } from 'react';
import { onBackButton } from '@/platform/backButton';

/** While it is active, the phone's back button does this, and nothing below hears of it. */
export function useBackButton(onBack: () => void, isActive = true): void {
  const goBack = useEffectEvent(() => {
    onBack();
    return true;
  });
  useEffect(() => (isActive ? onBackButton(() => goBack()) : undefined), [isActive]);
}
