/** What an exercise trains and needs, as the editor holds it: keys of the library's vocabularies. */
export interface ExerciseTagMap {
  mainMuscle: string[];
  otherMuscle?: string[];
  equipment: string[];
  movement: string[];
  /** One key, or empty. */
  level: string;
  mechanics: string;
}

/** The exercise that is being made or changed. Further members travel as the service sent them. */
export interface EditedExercise {
  /** Absent while the exercise is new. */
  id?: number;
  name: string;
  description: string;
  /** How its results are recorded. */
  recordType: string;
  tags: ExerciseTagMap;
  /** As last loaded. */
  originalTags?: ExerciseTagMap;
  /** The video that the user chose for a new exercise. */
  fileInfo?: { uri: string; fileName: string; previewUri?: string };
}
