import { StyleSheet, View } from 'react-native';
import * as User from '@/base/account/selectors';
import { GoalEditorHeader } from '@/feature/goals/ui/GoalEditorHeader';
import type { ScreenProps } from '@/navigation/model';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { ScrollView } from '@/ui/components/scrolling';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { saveQuellorandHabit } from '../actions';
import * as habitHelpers from '../habitHelpers';
import { getHabitByType } from '../library';
import { PracticeSchedule } from './editor/PracticeSchedule';
import { useHabitEditor } from './editor/useHabitEditor';
import { LessonMediaView } from './LessonMediaView';

/** Schedules a built-in habit that comes with a short lesson. */
export default function QuellorandHabit({ params: { habitType, habit } }: ScreenProps<'QuellorandHabit'>) {
  const { title, summaryTrainer, summaryClient, media } = getHabitByType(habitType);
  const { plan, change, save, isSaving, close } = useHabitEditor(() => ({ ...habit, type: habitType, name: title }));
  const isTrainer = useAppSelector(User.isTrainer);
  const submit = () => save(saveQuellorandHabit(habit?.id ?? null, habitHelpers.format(plan)));
  return (
    <View style={styles.page}>
      <GoalEditorHeader
        isNew={!habit?.id}
        disabled={plan.name === ''}
        isSaving={isSaving}
        onSave={submit}
        onBack={close}
      />
      <View style={styles.page}>
        <ScrollView>
          <LessonMediaView
            title={title}
            description={isTrainer ? summaryTrainer : summaryClient}
            videoUrl={media?.videoUrl.hls}
            thumbnailUrl={media?.thumbnailUrl.sd}
          />
          <PracticeSchedule schedule={plan} onChange={change} />
        </ScrollView>
        <LoadingOverlay inProgress={isSaving} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.settingsBackground } });
