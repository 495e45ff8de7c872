import {
  concat,
  defer,
  exhaustMap,
  filter,
  from,
  map,
  mergeMap,
  of,
  switchMap,
  takeUntil,
  type Observable,
} from 'rxjs';
import { whileBusy } from '@/base/busy/whileBusy';
import { changeAtService } from '@/base/effects/change';
import { combineEpics, ofAction, switchMapBy, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { saveAtService } from '@/base/saving/saveAtService';
import { cancelUpload, clearData } from '@/core/actions';
import { addFile } from '@/feature/files/actions';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic, ServiceRegistry } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { VideoRecording } from '@/ui/media/videoRecording';
import {
  addNewExercise,
  convertExerciseVideo,
  deleteExercise,
  getExercise,
  openEditExercise,
  openEditTags,
  openNewExercise,
  removeVideo,
  resetCurrentExercise,
  saveExistingExercise,
  setEditExerciseData,
  updateCurrentExercise,
  updateSearch,
  updateTag,
  videoFinishUpload,
} from './editorActions';
import type { ExerciseVideoFile } from './editorModel';
import { updateExercise } from './searchActions';
import { busyExercise, currentExercise, exerciseUploading } from './selectors';
import { buildNewTag } from './tags';

const showProgress = (id: number | 'newExercise') => (work$: Observable<Action>) => whileBusy(busyExercise(id), work$);

const load = ({ exerciseService }: ServiceRegistry, id: number): Observable<Action> =>
  exerciseService.get$(id).pipe(
    map(({ data }) => setEditExerciseData(data)),
    orFail(),
  );

const open: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(openEditExercise),
    mergeMap(({ payload }) => {
      const { searchExercise, workoutBuilder } = store.getState();
      const { id } = payload;
      const known = searchExercise.exercises.find((exercise) => exercise.id === id) ?? workoutBuilder.exerciseCache[id];
      return [resetCurrentExercise(known ?? { id }), navigateTo('ExerciseEdit', payload), getExercise(id)];
    }),
  );

const get: AppEpic = (action$, _store, services) =>
  action$.pipe(
    ofAction(getExercise),
    switchMapBy(
      ({ payload }) => payload.id,
      ({ payload: { id } }) => load(services, id).pipe(showProgress(id)),
    ),
  );

/** A swipe would drop what was entered, without a question. */
const KEEP = { type: 'slideHorizontal', disableGesture: true } as const;

const begin: AppEpic = (action$) =>
  action$.pipe(
    ofAction(openNewExercise),
    mergeMap(({ payload }) => [
      resetCurrentExercise(),
      updateCurrentExercise(payload),
      navigateTo('AddExercise', { transition: KEEP }),
    ]),
  );

const openTags: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(openEditTags),
    mergeMap(({ payload }) => {
      const { tags, originalTags = tags } = currentExercise(store.getState());
      return [
        updateCurrentExercise({ tags: originalTags }),
        navigateTo('ExerciseTags', { ...payload, transition: KEEP }),
      ];
    }),
  );

const tag: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(updateTag),
    map(({ payload: { type, value, singleChoice } }) => {
      const { tags } = currentExercise(store.getState());
      const chosen: Partial<Record<string, string | string[]>> = tags;
      return updateCurrentExercise({ tags: { ...tags, [type]: buildNewTag(chosen[type], value, singleChoice) } });
    }),
  );

const hasFile = (file: Partial<ExerciseVideoFile> = {}): file is ExerciseVideoFile => Boolean(file.uri);

/** One press on "Save" makes one exercise. */
const add: AppEpic = (action$, store, { exerciseService }) =>
  action$.pipe(
    ofAction(addNewExercise),
    exhaustMap((action) => {
      const { fileInfo, ...exercise } = action.payload;
      return saveAtService(
        action,
        () => exerciseService.add$(exercise),
        ({ id }) => {
          InfoBlock.showSavedBlock();
          const video = hasFile(fileInfo) ? [convertExerciseVideo(fileInfo, id)] : [];
          return [updateSearch(), ...video];
        },
      );
    }),
  );

const save: AppEpic = (action$, _store, services) =>
  action$.pipe(
    ofAction(saveExistingExercise),
    mergeMap(({ payload: { id, data } }) =>
      changeAtService(
        () => services.exerciseService.set$({ ...data, id }),
        () => {
          InfoBlock.showSavedBlock();
          const loaded$ = load(services, id).pipe(mergeMap((loaded) => [loaded, updateSearch()]));
          return concat(of(updateExercise(id, data)), loaded$);
        },
      ).pipe(showProgress(id)),
    ),
  );

const remove: AppEpic = (action$, store, { exerciseService }) =>
  action$.pipe(
    ofAction(deleteExercise),
    mergeMap(({ payload: { id } }) => {
      const isOnTop = watchTop(store, 'ExerciseEdit');
      return changeAtService(
        () => exerciseService.delete$(id),
        () => {
          InfoBlock.showDeletedBlock();
          const upload = exerciseUploading(store.getState(), id);
          return [
            ...(upload ? [cancelUpload({ id: upload.id })] : []),
            updateSearch(),
            ...(isOnTop() ? [navigateBack()] : []),
          ];
        },
      ).pipe(showProgress(id));
    }),
  );

/** A video without a still is as good. */
const withStill = (file: ExerciseVideoFile): Promise<ExerciseVideoFile> =>
  VideoRecording.videoThumbnail(file).catch(() => file);

/** The video counts at once; its still follows, unless another video or exercise has taken its place. */
const addStill: AppEpic = (action$, store) => {
  const chosen = () => currentExercise(store.getState()).fileInfo;
  return action$.pipe(
    ofAction(updateCurrentExercise),
    map(({ payload }) => payload.data.fileInfo),
    filter(hasFile),
    filter(({ previewUri }) => previewUri === undefined),
    switchMap((file) => from(withStill(file))),
    filter((file) => file.previewUri !== undefined && chosen()?.uri === file.uri),
    map((fileInfo) => updateCurrentExercise({ fileInfo })),
  );
};

const queueVideo: AppEpic = (action$) =>
  action$.pipe(
    ofAction(convertExerciseVideo),
    mergeMap(({ payload: { fileInfo, exerciseId } }) =>
      defer(() => (fileInfo.previewUri ? of(fileInfo) : withStill(fileInfo))).pipe(
        map((file) => addFile({ type: 'exerciseVideo', exerciseId, fileInfo: file })),
        takeUntil(action$.pipe(ofAction(clearData))),
        showProgress(exerciseId),
      ),
    ),
  );

const showSentVideo: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(videoFinishUpload),
    filter(({ payload: { id } }) => currentExercise(store.getState()).id === id),
    map(({ payload: { id } }) => getExercise(id)),
  );

const dropVideo: AppEpic = (action$) =>
  action$.pipe(
    ofAction(removeVideo),
    map(({ payload: { id } }) => saveExistingExercise(id, { videoType: 'none' })),
  );

export const manageExerciseEpics = combineEpics(
  open,
  get,
  begin,
  openTags,
  tag,
  add,
  save,
  remove,
  addStill,
  queueVideo,
  showSentVideo,
  dropVideo,
);
