import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageIndicator } from '@/ui/components/pageIndicator/PageIndicator';
import { Slides } from '@/ui/components/Slides';
import { displayHabitPortionTitle, getPortionTypeByHabitType } from '../../display';
import type { HabitDailyItem } from '../../model';
import { DailyItemStatus } from './DailyItemStatus';
import { MainContainer } from './MainContainer';
import { PortionExamplesPage } from './PortionExamplesPage';
import { PortionHandsView } from './PortionHandsView';

/** A day of a habit that counts portions; pages beside it tell what counts. */
export function PortionGuideHabitTrack({ type, status, habit }: HabitDailyItem) {
  const [page, setPage] = useState(0);
  const portions = habit.habitsDetail.nutritionPortion;
  const hasGuide = portions?.showHandPortionGuide === true;
  const examples = hasGuide ? getPortionTypeByHabitType(type) : [];
  const count = 1 + examples.length;
  const day = (
    <MainContainer lower={hasGuide ? <PortionHandsView {...portions} type={type} /> : undefined}>
      <DailyItemStatus type={type} title={displayHabitPortionTitle(habit)} tracked={status !== 'scheduled'} />
    </MainContainer>
  );
  return (
    <View style={styles.pages}>
      <Slides
        index={Math.min(page, count - 1)}
        count={count}
        isFixed={count === 1}
        onTurn={setPage}
        renderSlide={(slide) => {
          const group = examples[slide - 1];
          return group ? <PortionExamplesPage {...group} /> : day;
        }}
      />
      {count > 1 && <PageIndicator number={count} active={page} onTurn={setPage} style={styles.dots} />}
    </View>
  );
}

const styles = StyleSheet.create({
  pages: { flex: 1 },
  dots: { position: 'absolute', bottom: 10, alignSelf: 'center' },
});
