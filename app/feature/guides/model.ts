import { Dimensions, type ImageSourcePropType } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { APPBAR_HEIGHT, STATUSBAR_HEIGHT } from '@/navigation/bar/measures';
import { guideImages } from '@/ui/components/guide/guideImages';
import type { Rect } from '@/ui/components/guide/placePopover';

export const GUIDE_GRAPH = 'graph';
export const GUIDE_TIMELINE_FIRST_ENTER = 'timelineFirstEnter';
export const GUIDE_TIMELINE_ITEM = 'timelineItem';
export const GUIDE_TIMELINE_SWIPE_ITEM = 'timelineSwipeItem';
export const GUIDE_WORKOUT_TRACKER = 'workoutTracker';
export const GUIDE_WORKOUT_TRACKER_SUBSTITUTE = 'workoutTrackerSubstitute';
export const GUIDE_WORKOUT_TRACKER_STATS = 'workoutTrackerStats';
export const GUIDE_WORKOUT_BUILDER = 'workoutBuilder';

export interface GuideConfig {
  /** What to point at, in the window. Some guides use the place on the page, where it was measured. */
  triggerLayout?: Rect & { pageX?: number; pageY?: number };
  onOpen?: () => void;
  onClose?: () => void;
  buttonLabel?: string;
  /** The guide may be asked for again in this run. */
  wait?: boolean;
}

/** One bubble of a guide. */
export interface GuideRule {
  triggerLayout: Rect;
  text: string;
  buttonLabel: string;
  icon?: ImageSourcePropType;
  onOpen?: (() => void) | undefined;
  /** After the bubble has gone. */
  onClose?: (() => void) | undefined;
}

const { swipeLeft, swipeUpDown } = guideImages;
const GOT_IT = 'Got it!';
const SUBSTITUTE = 'Tap here to substitute the exercise';
const STATS = 'Tap here to see the previous stats';

const SOMEWHERE: Rect = { x: 200, y: 200, width: 1, height: 1 };

const topBar = (): Rect => ({
  x: 0,
  y: 0,
  width: Dimensions.get('window').width,
  height: APPBAR_HEIGHT + (initialWindowMetrics?.insets.top ?? STATUSBAR_HEIGHT),
});

const onPage = ({ triggerLayout = SOMEWHERE }: GuideConfig): Rect => {
  const { pageX = triggerLayout.x, pageY = triggerLayout.y } = triggerLayout;
  return { ...triggerLayout, x: pageX, y: pageY };
};

const guides = {
  [GUIDE_GRAPH]: () => [{ triggerLayout: topBar(), text: 'Tap here to see other graphs', buttonLabel: GOT_IT }],
  [GUIDE_TIMELINE_FIRST_ENTER]: ({ triggerLayout = SOMEWHERE, onOpen, onClose }) => [
    { triggerLayout, text: 'Tap on any date to add an event', buttonLabel: GOT_IT, onOpen, onClose },
  ],
  [GUIDE_TIMELINE_ITEM]: ({ triggerLayout = SOMEWHERE }) => [
    {
      triggerLayout,
      text: 'Tap and hold to unlock, then drag to reschedule',
      buttonLabel: 'Next',
      icon: swipeUpDown,
    },
  ],
  [GUIDE_TIMELINE_SWIPE_ITEM]: ({ triggerLayout = SOMEWHERE, onOpen, onClose }) => [
    {
      triggerLayout,
      text: 'Swipe left to reveal more options',
      buttonLabel: GOT_IT,
      icon: swipeLeft,
      onOpen,
      onClose,
    },
  ],
  [GUIDE_WORKOUT_TRACKER]: ({ triggerLayout = SOMEWHERE }) => [
    { triggerLayout, text: SUBSTITUTE, buttonLabel: 'Next' },
    {
      triggerLayout: { ...triggerLayout, x: triggerLayout.x - 30, y: triggerLayout.y + 55 },
      text: STATS,
      buttonLabel: GOT_IT,
    },
  ],
  [GUIDE_WORKOUT_TRACKER_SUBSTITUTE]: (config) => [
    {
      triggerLayout: onPage(config),
      text: SUBSTITUTE,
      buttonLabel: config.buttonLabel ?? GOT_IT,
      onClose: config.onClose,
    },
  ],
  [GUIDE_WORKOUT_TRACKER_STATS]: (config) => [{ triggerLayout: onPage(config), text: STATS, buttonLabel: GOT_IT }],
  [GUIDE_WORKOUT_BUILDER]: ({ triggerLayout = SOMEWHERE }) => [
    {
      triggerLayout,
      text: 'Tap and hold to unlock, then drag to rearrange exercises',
      buttonLabel: GOT_IT,
      icon: swipeUpDown,
    },
  ],
} satisfies Record<string, (config: GuideConfig) => GuideRule[]>;

export type GuideName = keyof typeof guides;

export const getGuide = (name: GuideName, config: GuideConfig = {}): GuideRule[] => guides[name](config);
