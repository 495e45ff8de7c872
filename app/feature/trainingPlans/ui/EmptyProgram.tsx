import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { navigateTo } from '@/navigation/actions';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { useAppSelector } from '@/ui/store';
import { trainingPlanStrings } from '@/ui/texts/trainingPlans';

const { noTrainingPlan, noWorkouts } = trainingPlanStrings.nullScreen;

/** In place of a phase. */
export function NoPhase() {
  const dispatch = useDispatch();
  const isTrainer = useAppSelector(User.isTrainer);
  const fromProgram = useAppSelector((state) => state.program.fromProgram);
  const { title, description } = isTrainer ? noTrainingPlan.trainer : noTrainingPlan.client;
  const add = () => dispatch(navigateTo('editPlan', { newPlan: true }));
  return (
    <NullScreen
      type="plans"
      size="medium"
      title={title}
      text={description}
      retryText={noTrainingPlan.cta}
      {...(isTrainer && !fromProgram && { onRetry: add })}
    />
  );
}

/** In place of a phase's workouts. */
export function NoWorkouts() {
  const isTrainer = useAppSelector(User.isTrainer);
  const fromProgram = useAppSelector((state) => state.program.fromProgram);
  const { trainer, client } = noWorkouts;
  const { title, description } = isTrainer ? (fromProgram ? trainer.fromProgram : trainer.custom) : client;
  return <NullScreen type="exercise" size="medium" title={title} text={description} />;
}
