import { Image, StyleSheet } from 'react-native';
import type { DailyExercise } from '@/api/workoutRecord';
import { isSystemCardio } from '@/feature/cardio/model';
import { CachedImage } from '@/ui/media/CachedImage';
import { cardioThumbIcons } from '@/ui/media/cardioImages';
import { imageTable } from '@/ui/media/imageTable';
import { buildSource } from '@/ui/media/thumbnail';
import { useAppSelector } from '@/ui/store';
import { buildExercisePath } from '../thumbnails';

const images = imageTable({ rest: require('./images/rest.png') });

/** Those of the plan's workouts are on the phone already. */
function ExerciseStill({ def: { id, version, media } }: Pick<DailyExercise, 'def'>) {
  const isStored = useAppSelector(
    ({ exerciseImageDownloaded: { exercises } }) => version !== undefined && exercises[id] === version,
  );
  const { source, ...others } = buildSource(media ?? {});
  const path = isStored ? { path: buildExercisePath(id) } : {};
  return <CachedImage {...others} source={source && { ...source, ...path }} style={styles.image} />;
}

export function ExerciseImage({ def }: Pick<DailyExercise, 'def'>) {
  if (def.recordType === 'rest') return <Image source={images.rest} style={styles.image} />;
  if (isSystemCardio(def.id)) return <Image source={cardioThumbIcons[def.id]} style={styles.image} />;
  return <ExerciseStill def={def} />;
}

const styles = StyleSheet.create({ image: { width: 52, height: 40, borderRadius: 4 } });
