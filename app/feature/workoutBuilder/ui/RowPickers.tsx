import { useDispatch } from 'react-redux';
import { useAge } from '@/feature/profile/ui/useProfileOf';
import { units as longUnits } from '@/base/settings/units';
import { inUnitOf } from '@/feature/cardio/targets';
import { CardioTarget } from '@/feature/cardio/ui/target/CardioTarget';
import { IntervalPicker, SetPicker, TextTarget } from '@/feature/cardio/ui/target/pickers';
import { useAppSelector } from '@/ui/store';
import { workoutBuilder as texts } from '@/ui/texts/workouts';
import { workoutBuilderCircuitRounds, workoutBuilderUpdateItem } from '../actions';
import { isSet, SETS, type BuilderItem, type ItemChange } from '../model';
import type { BuiltWorkout } from '../reducer';
import type { SlotType } from '../rows';

/** The value that is being changed. The rounds of a circuit workout belong to no row. */
export interface OpenPicker {
  type: SlotType;
  item?: BuilderItem;
}

interface Props {
  picker: OpenPicker | null;
  workout: Pick<BuiltWorkout, 'type' | 'rounds'>;
  onClose: () => void;
}

export function RowPickers({ picker, workout, onClose }: Props) {
  const dispatch = useDispatch();
  const units = useAppSelector(longUnits);
  const userAge = useAge();
  const { type, item } = picker ?? {};
  const exercise = item && !isSet(item) ? item.exercise : undefined;
  const isCircuit = workout.type === 'workoutCircuit';
  const sets = item && isSet(item) ? item.sets : exercise?.sets;
  const apply = (values: ItemChange) => {
    onClose();
    if (isCircuit && values.sets) dispatch(workoutBuilderCircuitRounds(values.sets));
    else if (item) dispatch(workoutBuilderUpdateItem(values, item));
  };
  const answers = { onApply: apply, onClose };
  return (
    <>
      <SetPicker
        visible={type === 'sets' || type === 'rounds'}
        type={type === 'rounds' ? 'round' : 'set'}
        value={(isCircuit ? workout.rounds : sets) ?? SETS}
        {...answers}
      />
      <IntervalPicker
        visible={type === 'intervalTime' || type === 'restTime'}
        rest={type === 'restTime'}
        {...answers}
      />
      <TextTarget
        visible={type === 'target'}
        text={exercise?.target ?? ''}
        instructions={texts.targetInstructions}
        {...answers}
      />
      <CardioTarget
        visible={type === 'cardioTarget'}
        targetDetail={
          exercise?.targetDetail ? inUnitOf(exercise.targetDetail, units.unitDistance, exercise.id) : undefined
        }
        exerciseID={exercise?.id}
        units={units}
        userAge={userAge ?? undefined}
        isInterval={workout.type === 'workoutInterval'}
        onApply={(targetDetail) => apply({ targetDetail })}
        onClose={onClose}
      />
    </>
  );
}
