import { buildActionSheet, type ShowActionSheet } from '@/ui/components/sheet/actionSheet';
import { moreMenu } from '@/ui/texts/moreMenu';
import { workoutBuilder } from '@/ui/texts/workouts';
import type { BuiltWorkoutType } from './model';

const TYPES: Record<string, BuiltWorkoutType> = {
  Regular: 'workoutRegular',
  Circuit: 'workoutCircuit',
  Interval: 'workoutInterval',
};

/** Asks for the kind of a workout that is to be built. */
export const buildTypeSheet = (show: ShowActionSheet, onChoice: (type: BuiltWorkoutType) => void) =>
  buildActionSheet(
    [
      ...Object.entries(TYPES).map(([option, type]) => ({ option, action: () => onChoice(type) })),
      { option: moreMenu.cancel },
    ],
    show,
    workoutBuilder.actionSheet.title,
  );
