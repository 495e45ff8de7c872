import type { LibraryExercise } from '@/api/workoutRecord';
import type { UploadFileInfo } from '@/feature/files/uploadModel';

/** What an exercise trains and needs, as the editor holds it: keys of the library's vocabularies. */
export type ExerciseTagMap = {
  mainMuscle: string[];
  otherMuscle?: string[];
  equipment: string[];
  movement: string[];
  /** One key, or empty. */
  level: string;
  mechanics: string;
};

/** A video that was picked or recorded. */
export type ExerciseVideoFile = UploadFileInfo & { uri: string };

/** The exercise that is being made or changed. */
export interface EditedExercise extends Omit<LibraryExercise, 'id' | 'tags' | 'description'> {
  /** Absent while the exercise is new. */
  id?: number;
  description: string;
  tags: ExerciseTagMap;
  /** As last loaded. */
  originalTags?: ExerciseTagMap;
  /** The video that the user chose for a new exercise. */
  fileInfo?: Partial<ExerciseVideoFile>;
}
