import { useEffect, useState } from 'react';
import { timing, useAnimatedValue } from '@/ui/components/animate';

/** A value from 0, closed, to 1, that follows a menu. A closed menu is still to be drawn until it has faded out. */
export function useReveal(isOpen: boolean) {
  const reveal = useAnimatedValue(0);
  const [isVisible, setVisible] = useState(isOpen);
  if (isOpen && !isVisible) setVisible(true);
  useEffect(() => {
    timing(reveal, isOpen ? 1 : 0, 250).start(({ finished }) => {
      if (finished && !isOpen) setVisible(false);
    });
  }, [isOpen, reveal]);
  return { reveal, isVisible };
}
