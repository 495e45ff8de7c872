import { Dimensions } from 'react-native';
import { APPBAR_HEIGHT } from '@/navigation/bar/measures';
import type { SummaryModel } from '../model';

const { width, height } = Dimensions.get('window');
const isTablet = Math.min(width, height) >= 600;
const isBigScreen = width >= 375;

export const summaryLayout = {
  HEADER_HEIGHT: APPBAR_HEIGHT,
  /** To which the animation shrinks when the summary is scrolled up. */
  RATIO: 0.5,
  CIRCLE_SIZE: isTablet ? 340 : isBigScreen ? 320 : 260,
  /** Of the circle's area. */
  BACKGROUND_HEIGHT: isTablet ? 687 : 458,
} as const;

type Kind = SummaryModel['summaryType'];

/** The number stands inside what the animation draws. */
export function fontSizeToFit(number: number, kind: Kind): number {
  const factor = isBigScreen ? 1 : 0.8;
  if (kind === 'milestone') return factor * (number > 999 ? 100 : number > 99 ? 110 : number > 9 ? 130 : 135);
  return factor * (kind === 'milestoneStreak' && number <= 99 ? 110 : 100);
}
export const heightToFit = (kind: Kind) =>
  kind === 'milestone' ? '47.5%' : kind === 'milestoneStreak' ? '72.5%' : '100%';
