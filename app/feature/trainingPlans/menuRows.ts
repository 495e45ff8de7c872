import type { AddMenuItemProps } from '@/ui/components/menu/AddMenuItem';
import { workoutIcons } from '@/ui/media/statusIcons';
import { wodImages } from '@/ui/media/wodImages';
import { colors } from '@/ui/theme/colors';
import { getFirstAvailableSource } from './display';
import { getPlanByDateClient, getPlanByDateTrainer, type TrainingPlan, type WorkoutDefinition } from './model';

export interface MenuRow extends AddMenuItemProps {
  id: number;
}

/** In place of a workout's id. */
export const NEW_FREESTYLE = -1;

const freestyle: MenuRow = {
  id: NEW_FREESTYLE,
  title: 'New Freestyle',
  icon: wodImages.menuIcon,
  circleColor: colors.lightBlue,
};
const explanation = (id: number, title: string): MenuRow => ({
  id,
  title,
  imageWithBorder: true,
  circleColor: colors.transparent,
  borderColor: colors.white,
  smallFont: true,
  disabled: true,
});
const noPlan = explanation(-2, 'There is no training plan on the selected date.');
const noWorkouts = explanation(-3, 'There are no workouts within this training plan on the selected date.');

function getPicture(workout: WorkoutDefinition): Pick<MenuRow, 'icon' | 'imageSource'> {
  const { icon, source } = getFirstAvailableSource(workout);
  return source ? { imageSource: source } : { icon: icon ?? workoutIcons.icon };
}

const toRow = (workout: WorkoutDefinition): MenuRow => ({
  id: workout.id,
  title: workout.name,
  ...getPicture(workout),
  imageWithBorder: true,
  circleColor: colors.lightBlue,
  resizeModeCover: true,
});

/** The phase whose workouts the add menu offers on a day. */
export const getPlanOfDay = (plans: readonly TrainingPlan[], isTrainer: boolean, date: string) =>
  isTrainer ? getPlanByDateTrainer(plans, date) : getPlanByDateClient(plans, date);

/** What the add menu offers on a day: the workouts of its phase, or why there are none, and an empty workout. */
export function planWorkoutsForMenuRendering(
  plan: TrainingPlan | undefined,
  workouts: readonly WorkoutDefinition[],
  withFreestyle: boolean,
): MenuRow[] {
  const rows = workouts.length > 0 ? workouts.map(toRow) : [plan ? noWorkouts : noPlan];
  return withFreestyle ? [...rows, freestyle] : rows;
}
