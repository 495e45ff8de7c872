import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useStore } from 'react-redux';
import * as User from '@/base/account/selectors';
import { useSave } from '@/base/saving/useSave';
import { createKeeper } from '@/core/keepSame';
import { openEditExercise } from '@/feature/exercises/editorActions';
import { useShowGuide } from '@/feature/guides/guideEvents';
import { GUIDE_WORKOUT_BUILDER } from '@/feature/guides/model';
import { NoteEditor } from '@/feature/notes/ui/NoteEditor';
import { useAge } from '@/feature/profile/ui/useProfileOf';
import { count } from '@/feature/workout/groups';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { navigateBack } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { NavbarText, PrimaryText } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { useKept } from '@/navigation/workflow/useKept';
import { useWorkflowRoute } from '@/navigation/workflow/useWorkflowRoute';
import { showAlert } from '@/platform/alert';
import type { RootState } from '@/root/types';
import { DragList } from '@/ui/components/draggableSectionList/DragList';
import { Label } from '@/ui/components/Label';
import { LinkButton } from '@/ui/components/LinkButton';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { MeasureView } from '@/ui/components/measure';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { PageModal } from '@/ui/components/overlay/PageModal';
import { useBackButton } from '@/ui/components/useBackButton';
import { useSteady } from '@/ui/components/useSteady';
import { useToday } from '@/ui/components/useToday';
import { formatDateTitle } from '@/ui/format/dayTitles';
import { useAppSelector } from '@/ui/store';
import { navbar } from '@/ui/texts/dialogs';
import { workoutBuilder as texts } from '@/ui/texts/workouts';
import { colors } from '@/ui/theme/colors';
import {
  moveBuilderExercise,
  selectBuilderExercise,
  ungroupSuperset,
  updateWorkoutBuilderInstructions,
  workoutBuilderClear,
  workoutBuilderSave,
} from '../actions';
import { SETS, ungroup } from '../model';
import { toListRows, type BuilderListRow } from '../rows';
import { BuilderBottomBar, toExerciseSearch } from './BuilderBottomBar';
import { BuilderItemRow, type OnItemClick } from './BuilderItemRow';
import { InstructionsRow } from './InstructionsRow';
import { RowPickers, type OpenPicker } from './RowPickers';
import { useScrollToNew } from './useScrollToNew';

const hasRoute = ({ nav }: RootState, routeKey: string) => nav.routes.some(({ key }) => key === routeKey);

/** While it slides away, it shows what it held. */
function useShownWorkout(routeKey: string) {
  const workout = useAppSelector(({ workoutBuilder: { covered, workout: top } }) => covered[routeKey]?.workout ?? top);
  const isOpen = useAppSelector((state) => hasRoute(state, routeKey));
  const [shown, setShown] = useState(workout);
  if (isOpen && shown !== workout) setShown(workout);
  return isOpen ? workout : shown;
}

/** One workout is built or changed here, whatever it is for. */
export default function WorkoutBuilderScreen({ params, routeKey }: ScreenProps<'WorkoutBuilder'>) {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const today = useToday();
  const workout = useShownWorkout(routeKey);
  const { data, selected, type, name, mode, rounds } = workout;
  const instructions = workout.instructions ?? '';
  const userAge = useAge();
  const isTrainer = useAppSelector(User.isTrainer);
  const headHeight = useAppSelector((state) =>
    User.isClient(state) ? state.talkingHeadVisibility.position + LIST_SPACE : 0,
  );
  const [picker, setPicker] = useKept<OpenPicker | null>('picker', null);
  const [isWriting, setWriting] = useKept('writing', false);
  const [listTop, setListTop] = useState<number | null>(null);
  const list = useScrollToNew(data);

  useWorkflowRoute();
  useEffect(() => {
    // Another one may be open, below or since.
    return () => {
      const { routes } = store.getState().nav;
      if (!routes.some(({ routeName }) => routeName === 'WorkoutBuilder')) dispatch(workoutBuilderClear());
    };
  }, [dispatch, store]);
  const canArrange = data.length > 1;
  const showGuide = useShowGuide();
  const tellOfDrags = useEffectEvent((y: number) =>
    showGuide({ name: GUIDE_WORKOUT_BUILDER, config: { triggerLayout: { x: 200, y, width: 1, height: 1 } } }),
  );
  useEffect(() => {
    if (listTop !== null && canArrange) tellOfDrags(listTop + 60);
  }, [listTop, canArrange]);

  const leave = () => void dispatch(navigateBack());
  const { save, isSaving } = useSave(leave);
  const close = () => {
    const isNew = mode === null || mode === 'newWorkoutDef' || mode === 'newFreestyle';
    const { title, description, cancel, delete: discard } = texts.closeAlert;
    showAlert(title(!isNew), description, [
      { text: cancel, style: 'cancel' },
      {
        text: discard,
        style: 'destructive',
        onPress: leave,
      },
    ]);
  };
  useBackButton(close);
  const saveBuilt = () => {
    save(workoutBuilderSave());
    // It only goes back to the tracker.
    if (mode === 'localStateWorkout') leave();
    dispatch(qdUsageThrowEvent('workoutPreview.edit', { ...params.qdUsageInfo }));
  };
  const onItemClick: OnItemClick = (what, { item }) => {
    if (what === 'select') dispatch(selectBuilderExercise(item.listTrackingId));
    else if (what === 'ungroup') dispatch(ungroupSuperset(item.listTrackingId));
    else if (what !== 'openExercise') setPicker({ type: what, item });
    else if (item.type === 'exercise') dispatch(openEditExercise(item.exercise.id));
  };
  const { press } = useSteady({ press: onItemClick });
  const renderRow = (row: BuilderListRow) => <BuilderItemRow row={row} onPress={press} />;
  const [keep] = useState(() => createKeeper<BuilderListRow>());
  const rows = keep(toListRows(data, selected, type, userAge));
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: mode === 'newFreestyle' ? formatDateTitle(workout.dates, today, 'DD MMM YYYY') : name,
          headerTitleReplaceable: false,
          headerLeft: <NavbarText text={navbar.cancel} disabled={isSaving} onPress={close} />,
          headerRight: (
            <PrimaryText
              text={navbar.save}
              disabled={isSaving || !ungroup(data).some((row) => row.type === 'exercise')}
              onPress={saveBuilt}
            />
          ),
        })}
      />
      <View style={styles.body}>
        {isTrainer && <InstructionsRow instructions={instructions} onPress={() => setWriting(true)} />}
        {type === 'workoutCircuit' && data.length > 0 && (
          <View style={styles.rounds}>
            <Label style={styles.roundsText}>Circuit of </Label>
            <LinkButton text={count(rounds ?? SETS, 'round')} onPress={() => setPicker({ type: 'rounds' })} />
          </View>
        )}
        {data.length > 0 ? (
          <MeasureView onMeasure={({ pageY }) => setListTop(pageY)} style={styles.list}>
            <DragList
              ref={list}
              items={rows}
              renderItem={renderRow}
              holdToDrag
              rowHeight={ROW}
              onDrop={() => true}
              onRest={(from, to) => dispatch(moveBuilderExercise(from, to))}
              footer={<View style={{ height: headHeight }} />}
              style={styles.list}
            />
          </MeasureView>
        ) : (
          <View style={styles.list}>
            <NullScreen type="exercise" onRetry={() => dispatch(toExerciseSearch())} />
          </View>
        )}
        <BuilderBottomBar workout={workout} />
        <LoadingOverlay inProgress={isSaving} />
      </View>
      <RowPickers picker={picker} workout={workout} onClose={() => setPicker(null)} />
      <PageModal label={texts.instructionTitle} visible={isWriting} onRequestClose={() => setWriting(false)}>
        <NoteEditor
          title={texts.instructionTitle}
          placeholder={texts.instructionPlaceholder}
          value={instructions}
          validator={null}
          closeNoteEditor={() => setWriting(false)}
          saveNote={(text) => {
            setWriting(false);
            dispatch(updateWorkoutBuilderInstructions(text));
          }}
        />
      </PageModal>
    </View>
  );
}

/** Below the last row, so that it can be scrolled clear of the trainer's floating picture. */
const LIST_SPACE = 16;
const ROW = 101;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  body: { flex: 1 },
  list: { flex: 1 },
  rounds: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.listSeparatorColor,
  },
  roundsText: { fontSize: 16, color: colors.dark },
});
