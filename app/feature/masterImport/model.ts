import type { UnknownAction } from '@reduxjs/toolkit';
import type { ImageSourcePropType } from 'react-native';
import { getPrograms, getTrainingPlanList, getWorkoutList } from '@/feature/programs/actions';
import { nextWorkouts, type ProgramListType, type ProgramState } from '@/feature/programs/model';
import { trainingPlanImages } from '@/ui/media/trainingPlanImages';
import { nullScreen } from '@/ui/texts/nullScreens';
import { videoWorkout as texts } from '@/ui/texts/tracking';
import { fetchWorkoutList } from './actions';

/** A workout that the business keeps ready, as its list gives it. */
export interface MasterWorkout {
  id: number;
  name: string;
  type: string;
}

/** One row of the tree. Only workouts are without `items`. */
export interface ImportTreeNode {
  /** "null" for a text in place of missing rows. */
  id: string;
  title: string;
  icon?: ImageSourcePropType;
  items?: ImportTreeNode[];
  dataType?: 'program' | 'trainingPlan';
  /** Of a folder or phase whose list it is; of a master workout its own. */
  type?: string;
  from?: 'masterProgram' | 'masterWorkout';
  /** Asks again for rows that did not come. */
  retry?: UnknownAction;
}

export interface ImportState {
  workoutsByType: { [Type in ProgramListType]?: { total: number; workoutList: MasterWorkout[] } };
  /** What is to be copied, in the order in which it was chosen. */
  selectedWorkoutList: ImportTreeNode[];
  /** Workouts are being copied. */
  showProgressBar: boolean;
}

/** One copy into a phase. */
export interface WorkoutCopyRequest {
  workoutID: string;
  type: 'trainingPlan';
  userID: number;
  tags: never[];
  trainingPlanID: number | null;
  /** What is done when the name is taken: until that is known the service asks. */
  forceType: 'replace' | 'rename' | null;
  name: null;
}

const NULL_ID = 'null';
const nullNode = (title: string): ImportTreeNode => ({ id: NULL_ID, title });
export const isNullNode = ({ id }: ImportTreeNode) => id === NULL_ID;
/** Without `items` they are on their way, or did not come. */
const orNullNode = (items: ImportTreeNode[] | undefined, title: string, retry: UnknownAction) => {
  if (!items) return [{ ...nullNode(nullScreen.connection.title), retry }];
  return items.length > 0 ? items : [nullNode(title)];
};

interface Named {
  id: number;
  name: string;
}
const toLeaf = ({ id, name }: Named): ImportTreeNode => ({
  id: String(id),
  title: name,
  icon: trainingPlanImages.kettlebell,
});

/** A trainer's programs with as much of their phases and workouts as is loaded. */
export function restructureImportMasterProgram({ programs, trainingPlanList, workoutList }: ProgramState) {
  const build = (type: ProgramListType) =>
    orNullNode(
      programs[type]?.map(({ id, name }) => ({
        id: String(id),
        title: name,
        icon: trainingPlanImages.program,
        dataType: 'program',
        items: orNullNode(
          trainingPlanList[id]?.map(({ trainingPlanID, name: title }) => ({
            id: String(trainingPlanID),
            title,
            icon: trainingPlanImages.trainingPhase,
            dataType: 'trainingPlan',
            type,
            from: 'masterProgram',
            items: orNullNode(
              workoutList[trainingPlanID]?.workoutList.map(toLeaf),
              texts.noWorkoutFromTrainingPhase,
              getWorkoutList(trainingPlanID),
            ),
          })),
          texts.noWorkoutFromMasterProgram,
          getTrainingPlanList(id),
        ),
      })),
      texts.noMasterProgram,
      getPrograms(),
    );
  return { sharedProgram: build('shared'), personalProgram: build('mine') };
}

export function restructureImportMasterWorkout(workoutsByType: ImportState['workoutsByType']) {
  const build = (type: ProgramListType) =>
    orNullNode(
      workoutsByType[type]?.workoutList.map((workout) => ({ ...toLeaf(workout), type: workout.type })),
      texts.noMasterWorkout,
      fetchWorkoutList(),
    );
  return { sharedWorkouts: build('shared'), personalWorkouts: build('mine') };
}

/** What `usePages` calls the rest of an open branch. */
export const nextWorkoutsOf = ({ id, dataType, type }: ImportTreeNode) =>
  nextWorkouts(dataType ? Number(id) : type === 'mine' ? 'mine' : 'shared');

export const buildFolders = (
  from: NonNullable<ImportTreeNode['from']>,
  shared: ImportTreeNode[],
  personal: ImportTreeNode[],
): ImportTreeNode[] => {
  const icon = trainingPlanImages.folder;
  return [
    { id: 'shared', title: 'Shared', icon, items: shared, type: 'shared', from },
    { id: 'personal', title: 'Personal', icon, items: personal, type: 'mine', from },
  ];
};

export interface TreeRow {
  /** The way to it: a workout can stand in several phases. */
  key: string;
  node: ImportTreeNode;
  level: number;
  /** Below the last row of an open branch: its list may go on. */
  isEnd?: boolean;
}
/** The rows of all branches that are open. */
export const listRows = (
  nodes: readonly ImportTreeNode[],
  open: ReadonlySet<string>,
  parent = '',
  level = 0,
): TreeRow[] =>
  nodes.flatMap((node): TreeRow[] => {
    const key = `${parent}/${node.id}`;
    const row = { key, node, level };
    if (!node.items || !open.has(key)) return [row];
    const rows: TreeRow[] = [row, ...listRows(node.items, open, key, level + 1)];
    // Programs, and the folders they stand in, come whole.
    const mayGrow = node.from === 'masterWorkout' || node.dataType === 'trainingPlan';
    return mayGrow ? [...rows, { key: `${key}/end${node.items.length}`, node, level: level + 1, isEnd: true }] : rows;
  });

/** Taps choose a workout, or give it up. */
export function toggleWorkout(
  selected: readonly ImportTreeNode[],
  workout: ImportTreeNode,
  multipleSelect: boolean,
): ImportTreeNode[] {
  const others = selected.filter(({ id }) => id !== workout.id);
  if (others.length < selected.length) return others;
  return multipleSelect ? [...selected, workout] : [workout];
}

/** How much is done when so many of the started copies are left: two digits, from 0 to 1. */
export const importProgress = (started: number, left: number) =>
  started === 0 ? 0 : Number((1 - left / started).toPrecision(2));

/** As `useIsBusy` knows the lists of master workouts. */
export const BUSY_MASTER_WORKOUTS = 'master workouts';
