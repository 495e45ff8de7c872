import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PastGoalList } from '@/feature/goals/ui/PastGoalList';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { CloseButton } from '@/navigation/bar/items';
import { SideToggleButton } from '@/ui/components/SideToggleButton';
import { Slides } from '@/ui/components/Slides';
import { colors } from '@/ui/theme/colors';
import { PLAN_STATUS } from '../model';
import { HabitPlanList } from './HabitPlanList';

const PAGES = ['Habits', 'Goals'] as const;

/** The client's habits that are over, and the goals that were achieved. */
export default function PastHabitsGoals() {
  const [page, setPage] = useState(0);
  return (
    <View style={styles.page}>
      <Header {...buildHeaderProps({ headerTitle: 'Past', headerLeft: <CloseButton /> })} />
      <View role="tablist" style={styles.tabs}>
        {PAGES.map((name, index) => (
          <SideToggleButton key={name} id={name} text={name} selected={index === page} onPress={() => setPage(index)} />
        ))}
      </View>
      <Slides
        index={page}
        count={PAGES.length}
        isFixed={false}
        onTurn={setPage}
        renderSlide={(slide) => (slide === 0 ? <HabitPlanList status={PLAN_STATUS.PAST} /> : <PastGoalList />)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  tabs: { flexDirection: 'row' },
});
