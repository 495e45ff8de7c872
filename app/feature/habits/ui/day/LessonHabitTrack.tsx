import * as User from '@/base/account/selectors';
import { useAppSelector } from '@/ui/store';
import { getHabitByType } from '../../library';
import type { HabitDailyItem } from '../../model';
import { LessonMediaView } from '../LessonMediaView';
import { DailyItemStatus } from './DailyItemStatus';
import { MainContainer } from './MainContainer';

/** A day of a habit that comes with a short lesson. */
export function LessonHabitTrack({ type, status, habit }: HabitDailyItem) {
  const isTrainer = useAppSelector(User.isTrainer);
  const { title, summaryTrainer, summaryClient, media } = getHabitByType(type);
  return (
    <MainContainer
      lower={
        <LessonMediaView
          trackingScreen
          title={title}
          description={isTrainer ? summaryTrainer : summaryClient}
          videoUrl={media?.videoUrl.hls}
          thumbnailUrl={media?.thumbnailUrl.sd}
        />
      }
    >
      <DailyItemStatus type={type} title={habit.name} tracked={status !== 'scheduled'} />
    </MainContainer>
  );
}
