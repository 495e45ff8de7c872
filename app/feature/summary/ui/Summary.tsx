import { AchievementSummary, type SummaryScreenProps } from './AchievementSummary';
import { CompletedSummary } from './CompletedSummary';

/** The views, which most starts of the app never need. */
export default function Summary(props: SummaryScreenProps) {
  const Screen = props.model.summaryType === 'completedWorkout' ? CompletedSummary : AchievementSummary;
  return <Screen {...props} />;
}
