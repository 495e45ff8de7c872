import { forkJoin, map, mergeMap, of, type Observable } from 'rxjs';
import { isBusy } from '@/base/busy/useIsBusy';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { toEntryError } from '@/base/effects/entryErrors';
import { orFail } from '@/base/effects/orFail';
import { loadPages, type Wish } from '@/base/pagedList/loadPages';
import { refreshCalendar } from '@/feature/calendar/actions';
import type { AppEpic, RootState, ServiceRegistry } from '@/root/types';
import { getCurrentDate } from '@/ui/format/dateHelper';
import * as actions from './actions';
import { busyPhotos, countDays, GALLERY_STEP, PHOTO_DIALOG_STEP, type ProgressPhoto } from './model';
import { photoListOf } from './selectors';

interface PhotoWish extends Wish {
  userID: number;
  ask: (service: ServiceRegistry['PhotoService']) => Observable<ProgressPhoto[]>;
  /** No indicator tells of it. */
  isQuiet?: boolean;
}

const photosOf = map(({ data }: { data: { photos: ProgressPhoto[] } }) => data.photos);

const GONE = new Error('The photo has been deleted');

/** Notifications know a photo, but not its day. */
const dayOf = (service: ServiceRegistry['PhotoService'], photoID = 0) =>
  service.getAllbyId$(photoID).pipe(
    map(({ data: { photos } }) => {
      if (!photos[0]) throw GONE;
      return photos[0].date;
    }),
  );

/** Each way to load has its own request, but all fill the same list of a user. */
function toWish(action: ReturnType<(typeof ASKING)[number]>, state: RootState): PhotoWish | null {
  const { userID } = action.payload;
  const loaded = countDays(photoListOf(state, userID).photos);
  // A list that is on its way counts the comments, too, and may be another day's surroundings.
  if (
    actions.refreshPhotoComments.match(action) &&
    !action.payload.size &&
    (isBusy(state, busyPhotos(userID)) || loaded === 0)
  )
    return null;
  const ofUser = { query: userID, userID };
  const newest =
    (count: number, start = 0): PhotoWish['ask'] =>
    (service) =>
      service.getList$(userID, count, start).pipe(photosOf);

  if (actions.loadPhotosAround.match(action)) {
    const { date, photoID } = action.payload;
    return {
      ...ofUser,
      start: 0,
      isChanged: true,
      ask: (service) =>
        (date ? of(date) : dayOf(service, photoID)).pipe(
          // Stored only together: without the days before it, the list would seem to end there.
          mergeMap((day) =>
            forkJoin([
              service.getStartEndList$(userID, day, getCurrentDate()).pipe(photosOf),
              service.getNextList$(userID, day, { previous: PHOTO_DIALOG_STEP }).pipe(photosOf),
            ]),
          ),
          map((lists) => {
            const photos = lists.flat();
            if (photoID && !photos.some((photo) => photo.id === photoID || photo.date === date)) throw GONE;
            return photos;
          }),
        ),
    };
  }
  if (actions.getPhotos.match(action)) {
    const { date } = action.payload;
    return {
      ...ofUser,
      start: loaded,
      isQuiet: true,
      ask: (service) => service.getNextList$(userID, date, { previous: PHOTO_DIALOG_STEP }).pipe(photosOf),
    };
  }
  if (actions.loadMoreGalleryItems.match(action))
    return { ...ofUser, start: loaded, pause: 500, ask: newest(GALLERY_STEP, loaded) };
  return {
    ...ofUser,
    start: 0,
    isChanged: true,
    isQuiet: actions.refreshPhotoComments.match(action),
    // What was around a day may be less than a page of the gallery.
    ask: newest(
      action.payload.size ?? (actions.refreshPhotoGallery.match(action) ? Math.max(loaded, GALLERY_STEP) : loaded),
    ),
  };
}

const ASKING = [
  actions.loadMoreGalleryItems,
  actions.refreshPhotoGallery,
  actions.refreshPhotoComments,
  actions.loadPhotosAround,
  actions.getPhotos,
] as const;

const listEpic = loadPages({
  on: ASKING,
  wish: toWish,
  listOf: ({ payload }) => payload.userID,
  name: ({ userID, isQuiet }) => (isQuiet ? null : busyPhotos(userID)),
  ask: ({ ask }, { PhotoService }) => ask(PhotoService),
  arrived: (photos, { userID, start }) => [
    start > 0 ? actions.photosListAppend(userID, photos) : actions.photosList(userID, photos),
  ],
  failed: ({ userID }, error) =>
    error === GONE || toEntryError(error) === 'ENTRY_DELETED' ? [actions.photoGone(userID), refreshCalendar()] : [],
});

const dayEpic: AppEpic = (action$, _store, { PhotoService }) =>
  action$.pipe(
    ofAction(actions.getPhotosByDate),
    mergeMap(({ payload: { startDate, endDate, userID } }) =>
      PhotoService.getRange$(userID, startDate, endDate).pipe(
        map(({ data }) => actions.photoDays(userID, data.photos)),
        orFail(),
      ),
    ),
  );

export const photoLoadEpics = combineEpics(listEpic, dayEpic);
