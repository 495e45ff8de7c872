import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { useToday } from '@/ui/components/useToday';
import { formatMenuAddTitle } from '@/ui/format/dayTitles';
import { useAppSelector } from '@/ui/store';
import { cardio } from '@/ui/texts/tracking';
import * as User from '@/base/account/selectors';
import { usePages } from '@/base/pagedList/usePages';
import { addBodyStats } from '@/feature/bodyStats/actions';
import { menuDates } from '@/feature/calendar/actions';
import { DatePickerModal } from '@/feature/calendar/ui/datePicker/DatePickerModal';
import { addCardio } from '@/feature/cardio/actions';
import { CardioTarget } from '@/feature/cardio/ui/target/CardioTarget';
import { addFMS } from '@/feature/fms/actions';
import { schedulePhoto } from '@/feature/photos/actions';
import { units as unitsOf } from '@/base/settings/units';
import { fetchTrainingPlanWorkouts } from '@/feature/trainingPlans/actions';
import { getPlanOfDay, NEW_FREESTYLE, planWorkoutsForMenuRendering } from '@/feature/trainingPlans/menuRows';
import { workoutsOfPhase } from '@/feature/trainingPlans/model';
import { useSelectableDates } from '@/feature/trainingPlans/ui/useSelectableDates';
import { addDailyWorkouts } from '@/feature/workout/actions';
import { workoutBuilderAddWOD } from '@/feature/workoutBuilder/actions';
import { buildTypeSheet } from '@/feature/workoutBuilder/typeSheet';
import { useClientID } from '@/navigation/useClientID';
import { useKept } from '@/navigation/workflow/useKept';
import { CalendarAddMenu, type SubMenu } from './CalendarAddMenu';
import { cardioRows } from './cardioRows';

interface Props {
  isOpen: boolean;
  isRaised: boolean;
  openList: 'workout' | 'cardio' | null;
  onList: (list: 'workout' | 'cardio' | null) => void;
  onClose: () => void;
}

/** Plans things for a client's days. */
export function CalendarMenu({ isOpen, isRaised, openList, onList, onClose }: Props) {
  const dispatch = useDispatch();
  const userID = useClientID();
  const showActionSheet = useActionSheet();
  const today = useToday();
  const dates = useAppSelector((state) => state.menu.dates) ?? [today];
  const isTrainer = useAppSelector(User.isTrainer);
  const hasFms = useAppSelector((state) => Boolean(User.own.groupSettings(state).addons?.fms));
  const { plans = [], selectedPlanId } =
    useAppSelector((state) => state.trainingPlans[User.openAccountId(state)]) ?? {};
  const plan = getPlanOfDay(plans, isTrainer, dates[0] ?? today);
  const phase = plan?.id ?? 0;
  const { loading } = usePages(workoutsOfPhase(phase));
  // Only those of the selected phase are there already.
  const otherPhase = phase === selectedPlanId ? undefined : phase;
  const isOtherListed = openList === 'workout' && otherPhase !== undefined;
  useEffect(() => {
    if (isOtherListed) dispatch(fetchTrainingPlanWorkouts(true, otherPhase));
  }, [dispatch, isOtherListed, otherPhase]);
  const workouts = useAppSelector((state) => state.planWorkouts[phase]) ?? [];
  const withFreestyle = useAppSelector(User.showFreeStyleWorkout);
  const selectableDates = useSelectableDates();
  const units = useAppSelector(unitsOf);
  const [isPickingDates, setPickingDates] = useState(false);
  /** The session for which a trainer is to set a target, and its days. */
  const [planned, setPlanned] = useKept<{ cardioId: number; dates: string[] } | null>('planned', null);

  const closeAfter = (act: () => void) => () => {
    // A second touch reaches the menu while it fades out, and would add the same once more.
    if (!isOpen) return;
    onClose();
    act();
  };
  const buildWorkout = buildTypeSheet(showActionSheet, (type) => dispatch(workoutBuilderAddWOD(type, dates)));
  const lists: Record<'workout' | 'cardio', SubMenu> = {
    workout: {
      rows: planWorkoutsForMenuRendering(plan, workouts, withFreestyle),
      onPress: (id) => {
        if (id === NEW_FREESTYLE) buildWorkout();
        else dispatch(addDailyWorkouts(id, dates));
        onClose();
      },
      onEnd: () => dispatch(fetchTrainingPlanWorkouts(false, otherPhase)),
      inProgress: loading !== null,
    },
    cardio: {
      rows: cardioRows,
      onPress: (id) => {
        if (isTrainer) setPlanned({ cardioId: id, dates });
        else dispatch(addCardio(dates, id));
        onClose();
      },
    },
  };
  const isWithinPhase = selectableDates.includes(dates[0] ?? '');
  return (
    <>
      <CalendarAddMenu
        isOpen={isOpen}
        isRaised={isRaised}
        title={formatMenuAddTitle(dates, today)}
        subMenu={isOpen && openList ? lists[openList] : null}
        onWorkout={() => onList('workout')}
        onActivity={() => onList('cardio')}
        onFms={isTrainer && hasFms ? closeAfter(() => dispatch(addFMS(dates, userID))) : undefined}
        onPhotos={closeAfter(() => dispatch(schedulePhoto(dates, userID)))}
        onBodyStats={closeAfter(() => dispatch(addBodyStats(dates, userID)))}
        onDates={() => setPickingDates(true)}
        onBack={() => onList(null)}
        onClose={onClose}
      />
      <DatePickerModal
        mode="pick"
        visible={isPickingDates}
        isTrainer={isTrainer}
        dates={isTrainer && !isWithinPhase ? [] : dates}
        selectableDates={selectableDates}
        onDatesPicked={(picked) => dispatch(menuDates(picked))}
        onRequestClose={() => setPickingDates(false)}
      />
      <CardioTarget
        visible={planned !== null}
        title={cardio.targetTitle}
        units={units}
        exerciseID={planned?.cardioId}
        onApply={(target) => {
          if (planned) dispatch(addCardio(planned.dates, planned.cardioId, target));
          setPlanned(null);
        }}
        onClose={() => setPlanned(null)}
      />
    </>
  );
}
