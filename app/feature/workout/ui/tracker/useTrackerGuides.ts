import { useRef, type RefObject } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useShowGuide } from '@/feature/guides/guideEvents';
import { GUIDE_WORKOUT_TRACKER_STATS, GUIDE_WORKOUT_TRACKER_SUBSTITUTE } from '@/feature/guides/model';
import { isShowGuide } from '@/feature/guides/selectors';
import { APPBAR_HEIGHT } from '@/navigation/bar/measures';
import type { MeasuredLayout } from '@/ui/components/measure';
import { useAppSelector } from '@/ui/store';

/** Milliseconds between the two hints. */
const PAUSE = 200;

/**
 * Points out what can be touched beside the first exercise: its options, then its last results. Who has scrolled away from
 * them before the last results came is told another time.
 */
export function useTrackerGuides(hasOptions: boolean, scrolled: RefObject<number>) {
  const showGuide = useShowGuide();
  const bottom = useWindowDimensions().height;
  const top = APPBAR_HEIGHT + useSafeAreaInsets().top;
  const isStatsNext = useAppSelector((state) => isShowGuide(state)(GUIDE_WORKOUT_TRACKER_STATS));
  /** On the page as it is before anybody scrolls. */
  const places = useRef<{ options?: MeasuredLayout; past?: MeasuredLayout }>({});
  const findInSight = (what: 'options' | 'past') => {
    const place = places.current[what];
    const pageY = (place?.pageY ?? 0) - scrolled.current;
    return place && pageY >= top && pageY + place.height <= bottom ? { ...place, pageY } : undefined;
  };
  const showStats = () => {
    const past = findInSight('past');
    if (past) showGuide({ name: GUIDE_WORKOUT_TRACKER_STATS, config: { triggerLayout: past } });
  };
  const measure = (what: 'options' | 'past') => (layout: MeasuredLayout) => {
    places.current[what] = { ...layout, pageY: layout.pageY + scrolled.current };
    if (!hasOptions) return showStats();
    const options = findInSight('options');
    if (!options || !findInSight('past')) return;
    const onClose = () => void setTimeout(showStats, PAUSE);
    showGuide({
      name: GUIDE_WORKOUT_TRACKER_SUBSTITUTE,
      config: { triggerLayout: options, onClose, ...(isStatsNext && { buttonLabel: 'Next' }) },
    });
  };
  return { measureOptions: measure('options'), measurePast: measure('past') };
}
