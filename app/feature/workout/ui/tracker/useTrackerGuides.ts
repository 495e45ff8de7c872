import { useRef } from 'react';
import { useShowGuide } from '@/feature/guides/guideEvents';
import { GUIDE_WORKOUT_TRACKER_STATS, GUIDE_WORKOUT_TRACKER_SUBSTITUTE } from '@/feature/guides/model';
import { isShowGuide } from '@/feature/guides/selectors';
import type { MeasuredLayout } from '@/ui/components/measure';
import { useAppSelector } from '@/ui/store';

/** Milliseconds between the two hints. */
const PAUSE = 200;

/** Points out what can be touched beside the first exercise: its options, then its last results. */
export function useTrackerGuides(hasOptions: boolean) {
  const showGuide = useShowGuide();
  const isStatsNext = useAppSelector((state) => isShowGuide(state)(GUIDE_WORKOUT_TRACKER_STATS));
  const places = useRef<{ options?: MeasuredLayout; past?: MeasuredLayout }>({});
  const showStats = () => {
    const { past } = places.current;
    if (past) showGuide({ name: GUIDE_WORKOUT_TRACKER_STATS, config: { triggerLayout: past } });
  };
  const measure = (what: 'options' | 'past') => (layout: MeasuredLayout) => {
    places.current[what] = layout;
    const { options, past } = places.current;
    if (!past) return;
    if (!hasOptions) return showStats();
    if (!options) return;
    const onClose = () => void setTimeout(showStats, PAUSE);
    showGuide({
      name: GUIDE_WORKOUT_TRACKER_SUBSTITUTE,
      config: { triggerLayout: options, onClose, ...(isStatsNext && { buttonLabel: 'Next' }) },
    });
  };
  return { measureOptions: measure('options'), measurePast: measure('past') };
}
