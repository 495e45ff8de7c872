import {
  concat,
  debounceTime,
  defer,
  EMPTY,
  from,
  merge,
  mergeMap,
  of,
  startWith,
  switchMap,
  takeUntil,
  throttleTime,
  type Observable,
} from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { whileBusy } from '@/base/busy/whileBusy';
import { sendChange } from '@/base/effects/change';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { saveOrEnterAnew } from '@/base/effects/entryErrors';
import { combineEpics, ofAction, switchMapBy, type Action, type StateReader } from '@/base/effects/epic';
import { forShownUser } from '@/base/effects/forShownUser';
import { orFail } from '@/base/effects/orFail';
import { pageEnded } from '@/base/pagedList/actions';
import { busyPage, type PageName } from '@/base/pagedList/loadPages';
import { saveAtService } from '@/base/saving/saveAtService';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic, RootState } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { dialogs } from '@/ui/texts/dialogs';
import * as actions from './actions';
import { busyNotes, busyWorkoutNote, getShownNotes, noteType, PAGE, type NoteList, type TrainerNote } from './model';

type Store = StateReader<RootState>;

/** Milliseconds. */
const PAUSE = 500;

/** As long as what it replaces: who has changed a note far down finds the same place again. */
const lengthOf = (shown: NoteList | undefined) => Math.max(shown?.notes.length ?? 0, PAGE);

const tellFailure = () => of(showInfo(dialogs.error, dialogs.errorRetrieve));

const load = (
  store: Store,
  clientID: number,
  ask: () => Observable<{ trainerNotes: TrainerNote[]; total: number }>,
  toActions: (notes: TrainerNote[], total: number) => Action[],
  page: PageName = 'first',
  isQuiet = false,
): Observable<Action> => {
  const list = busyNotes(clientID);
  return whileBusy(
    busyPage(list, page),
    forShownUser(store, ask).pipe(
      mergeMap(({ trainerNotes, total }) => [...toActions(trainerNotes, total), pageEnded(list)]),
      orFail(() => concat(of(pageEnded(list, page)), isQuiet ? EMPTY : tellFailure())),
    ),
  );
};

const open: AppEpic = (action$) =>
  merge(
    action$.pipe(
      ofAction(actions.openTrainerNote),
      mergeMap(({ payload: { transitionType: type = 'slideVertical', ...params } }) => [
        navigateTo('TrainerNotes', { title: 'Notes', ...params, transition: { type } }),
      ]),
    ),
    action$.pipe(
      ofAction(actions.openTrainerNoteFilter),
      mergeMap(({ payload }) => [
        // The choice counts when the screen is left by its arrow.
        navigateTo('TrainerNoteFilter', {
          title: 'Notes',
          ...payload,
          transition: { type: 'slideHorizontal', disableGesture: true },
        }),
      ]),
    ),
  );

const loadFirst: AppEpic = (action$, store, { trainerNoteService }) =>
  action$.pipe(
    ofAction(actions.getTrainerNotes),
    switchMapBy(
      ({ payload }) => payload.id,
      ({ payload: { id, isQuiet } }) =>
        load(
          store,
          id,
          () => trainerNoteService.getList$(id, undefined, undefined, 0, lengthOf(store.getState().notes.byId[id])),
          (notes, total) => [actions.updateNotes(id, notes, total)],
          'first',
          isQuiet,
        ),
    ),
  );

/** Searches and filters fill the same list: only the latest counts. */
const find: AppEpic = (action$, store, { trainerNoteService }) => {
  const ended$ = action$.pipe(ofAction(actions.resetNoteSearch));
  const search$ = ended$.pipe(
    startWith(null),
    switchMap(() =>
      action$.pipe(
        ofAction(actions.getSearchedNotes),
        throttleTime(PAUSE, undefined, { leading: true, trailing: true }),
      ),
    ),
  );
  return merge(action$.pipe(ofAction(actions.getFilteredNotes)), search$).pipe(
    switchMap((action) => {
      const { byId, searchListById, filter, searchTerm: shownTerm } = store.getState().notes;
      if (actions.getFilteredNotes.match(action)) {
        const { id, filter: chosen } = action.payload;
        if (!chosen)
          return [
            actions.resetNoteFilter(),
            actions.cleanSearchNoteListById(id),
            // The whole list has not failed with the search.
            byId[id] ? pageEnded(busyNotes(id)) : actions.getTrainerNotes(id),
          ];
        return load(
          store,
          id,
          () => trainerNoteService.getList$(id, shownTerm, chosen),
          (notes, total) => [actions.updateSearchNoteListById(id, notes, total)],
        );
      }
      const { userID, attachTo, searchTerm } = action.payload;
      if (!searchTerm) return [actions.resetNoteSearch(), actions.getFilteredNotes(userID, attachTo, filter[0])];
      const count = lengthOf(searchTerm === shownTerm ? searchListById[userID] : undefined);
      return load(
        store,
        userID,
        () => trainerNoteService.getList$(userID, searchTerm, filter[0], 0, count).pipe(takeUntil(ended$)),
        (notes, total) => [
          actions.updateNoteSearch(searchTerm),
          actions.updateSearchNoteListById(userID, notes, total),
        ],
      );
    }),
  );
};

const loadNext: AppEpic = (action$, store, { trainerNoteService }) =>
  action$.pipe(
    ofAction(actions.getMoreTrainerNotes),
    debounceTime(PAUSE),
    switchMap(({ payload: { userID } }) => {
      const now = () => getShownNotes(store.getState().notes, userID);
      const list = now();
      const { filter, searchTerm } = store.getState().notes;
      const append = filter[0] || searchTerm ? actions.appendSearchNoteListById : actions.appendNotes;
      return load(
        store,
        userID,
        () => trainerNoteService.getList$(userID, searchTerm, filter[0], list?.notes.length ?? 0),
        // A list that was loaded anew meanwhile goes on in another place.
        (notes, total) => (now() === list ? [append(userID, notes, total)] : []),
        'next',
      );
    }),
  );

/** What is on screen once a change is made: the search may have ended meanwhile. */
function reload(store: Store, userID: number, attachTo?: number | null): Action[] {
  const { filter, searchTerm } = store.getState().notes;
  const found = filter[0] || searchTerm ? [actions.getSearchedNotes(userID, attachTo, searchTerm)] : [];
  return [...found, actions.getTrainerNotes(userID)];
}

const save: AppEpic = (action$, store, { trainerNoteService }) =>
  action$.pipe(
    ofAction(actions.saveTrainerNote),
    mergeMap((action) => {
      const { noteID, userID, attachTo, content, injury } = action.payload;
      const type = attachTo ? noteType.workout : noteType.general;
      const add = () => trainerNoteService.add$(userID, content, type, attachTo, injury);
      const send = () =>
        noteID ? saveOrEnterAnew(() => trainerNoteService.save$(noteID, content, injury), add) : add();
      const end = () => {
        if (noteID) InfoBlock.showSavedBlock();
        else InfoBlock.showAddedBlock();
        return attachTo ? [actions.getTrainerNote(userID, type, attachTo)] : reload(store, userID, attachTo);
      };
      return saveAtService(action, send, end, noteID ? dialogs.errorSave : dialogs.errorAdd);
    }),
  );

const remove: AppEpic = (action$, store, { trainerNoteService }) =>
  action$.pipe(
    ofAction(actions.deleteTrainerNote),
    checkConnectionBefore(({ payload: { id, userID, attachTo } }) => {
      const ofWorkout = (note: TrainerNote | null | undefined) =>
        attachTo && note !== undefined ? [actions.updateWorkoutNote(note, userID, attachTo)] : [];
      const old = attachTo ? store.getState().notes.workoutNote[attachTo] : undefined;
      let isDeleted = false;
      const remove$ = concat(
        from(ofWorkout(null)),
        sendChange(
          () => trainerNoteService.delete$(id),
          () => {
            isDeleted = true;
            return reload(store, userID, attachTo);
          },
          dialogs.errorDelete,
        ),
        defer(() => (isDeleted ? EMPTY : ofWorkout(old))),
      );
      return whileBusy(busyNotes(userID), remove$);
    }),
  );

const loadOfWorkout: AppEpic = (action$, store, { trainerNoteService }) =>
  action$.pipe(
    ofAction(actions.getTrainerNote),
    switchMap(({ payload: { userID, type, attachTo } }) =>
      whileBusy(
        busyWorkoutNote(attachTo),
        forShownUser(store, () => trainerNoteService.get$(userID, type, attachTo)).pipe(
          mergeMap((note) => [actions.updateWorkoutNote(note, userID, attachTo)]),
          orFail(tellFailure),
        ),
      ),
    ),
  );

export const trainerNotesEpic = combineEpics(open, loadFirst, find, loadNext, save, remove, loadOfWorkout);
