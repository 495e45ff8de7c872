import { useContext, useEffect, useEffectEvent } from 'react';
import { onBackButton } from '@/platform/backButton';
import { ScreenContext } from './screenContext';

interface Listener {
  /** When it was drawn as it listens now. */
  place: number;
  onPress: () => boolean;
}
const listeners = new Set<Listener>();

let drawn = 0;
/** What lies inside of something is drawn after it, and what becomes active later after both. */
const takePlace = (_isActive: boolean) => ++drawn;

/**
 * Who was drawn last is asked first. Who listens last is not always the same: React begins with the effects of inner
 * components, so that a sheet that is there as soon as its screen, as after a restart, listens before it.
 */
const ask = () => [...listeners].sort((a, b) => b.place - a.place).some(({ onPress }) => onPress());

let leave = () => {};
function listen(listener: Listener): () => void {
  if (listeners.size === 0) leave = onBackButton(ask);
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (listeners.size === 0) leave();
  };
}

/** While it is active, the phone's back button does this, and nothing below hears of it. */
export function useBackButton(onBack: () => void, isActive = true): void {
  // After a restart a lower screen can be there later than the upper one, and is then asked first.
  const { isCovered } = useContext(ScreenContext);
  const place = takePlace(isActive);
  const goBack = useEffectEvent(() => {
    if (!isCovered) onBack();
    return !isCovered;
  });
  const start = useEffectEvent(() => listen({ place, onPress: () => goBack() }));
  useEffect(() => (isActive ? start() : undefined), [isActive]);
}
