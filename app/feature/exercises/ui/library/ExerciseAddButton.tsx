import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SmallMenu } from '@/feature/home/ui/addMenu/SmallMenu';
import { useKept } from '@/navigation/workflow/useKept';
import { useFirstDialog } from '@/ui/components/dialog/useFirstDialog';
import { DoubleTapGuard } from '@/ui/components/DoubleTapGuard';
import { FloatingAddButton } from '@/ui/components/menu/FloatingAddButton';
import { MenuOverlay } from '@/ui/components/menu/MenuOverlay';
import { useBackButton } from '@/ui/components/useBackButton';
import { manageExercise as texts } from '@/ui/texts/workouts';
import { colors } from '@/ui/theme/colors';
import type { ExerciseVideoFile } from '../../editorModel';
import { libraryImages } from './libraryImages';
import { useNewExercise } from './useNewExercise';
import { useVideoSource } from './useVideoSource';

/** Begins a new exercise: with a video of the phone, with one recorded now, or with none. */
export function ExerciseAddButton() {
  const { bottom } = useSafeAreaInsets();
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  /** Of the exercise whose name is being asked for. */
  const [video, setVideo] = useKept<ExerciseVideoFile | null>('video', null);
  const exercise = useNewExercise();
  const begin = (chosen?: ExerciseVideoFile) => {
    setVideo(chosen ?? null);
    exercise.begin(chosen, () => setVideo(null));
  };
  useFirstDialog(() => {
    if (video || exercise.typed) begin(video ?? undefined);
  });
  const { pick, record, camera } = useVideoSource(begin);
  useBackButton(close, isOpen);
  const item = (title: string, icon: 'selectVideo' | 'takeVideo' | 'newBlank', action: () => void) => ({
    title,
    icon: libraryImages[icon],
    circleColor: colors.grayAluminium,
    onPress: () => {
      close();
      action();
    },
  });
  return (
    <View style={[styles.page, { paddingBottom: bottom }]}>
      <MenuOverlay isButtonActivated={isOpen} closeMenu={close} />
      <SmallMenu
        isOpen={isOpen}
        onClose={close}
        items={[
          item(texts.selectVideo, 'selectVideo', pick),
          item(texts.takeNewVideo, 'takeVideo', record),
          item(texts.newBlank, 'newBlank', () => begin()),
        ]}
      />
      <FloatingAddButton isButtonActivated={isOpen} toggleMenu={() => setOpen(!isOpen)} style={{ bottom }} />
      <DoubleTapGuard key={`${isOpen}`} />
      {camera}
    </View>
  );
}

const styles = StyleSheet.create({ page: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' } });
