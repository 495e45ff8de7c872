import { concat, concatMap, defer, EMPTY, filter, from, map, mergeMap, of, takeUntil, throwError } from 'rxjs';
import { OFFLINE } from '@/api/photos';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { clearData } from '@/core/actions';
import { refreshCalendar } from '@/feature/calendar/actions';
import { FileGoneError } from '@/platform/files/gone';
import type { AppEpic, RootState } from '@/root/types';
import { photos as texts } from '@/ui/texts/body';
import { dialogs } from '@/ui/texts/dialogs';
import * as actions from './actions';
import { tellChanged } from './changeEpics';
import {
  countDays,
  GALLERY_STEP,
  poseCodes,
  uploadTexts,
  type NewPhoto,
  type PhotoUploadState,
  type Pose,
} from './model';
import { photoListOf } from './selectors';

const NONE = { progress: 0, active: false };

const tellLost = (poses: Pose[]): Action[] =>
  poses.length === 0
    ? []
    : [
        showInfo(
          `Please take again: ${poses.map((pose) => texts.dialog[pose]).join(', ')}`,
          'What you took before is no longer on your phone.',
        ),
      ];

/** One day more than before is loaded: the photos may be older than all that the gallery holds. */
const showNew = (state: RootState, userID: number): Action[] => [
  refreshCalendar(),
  ...tellChanged(userID),
  actions.refreshPhotoGallery(userID, Math.max(countDays(photoListOf(state, userID).photos) + 1, GALLERY_STEP)),
];

const sendEpic: AppEpic = (action$, store, { PhotoService }) =>
  action$.pipe(
    ofAction(actions.uploadPhoto),
    mergeMap(({ payload: { userID, date, photos } }) => {
      const series = { owner: User.signedInId(store.getState()), userID, date };
      const tell = (upload: PhotoUploadState) => actions.photoProgress(series, upload);
      let left = photos;
      const lost: Pose[] = [];
      const again = () => ({ retryAction: actions.uploadPhoto(userID, date, left) });
      const send = ({ pose, fileInfo }: NewPhoto) => {
        const report = (progress: number) => tell({ progress, active: true, text: uploadTexts[pose], ...again() });
        const isDone = () => void (left = left.filter((photo) => photo.pose !== pose));
        return concat(of(report(0)), PhotoService.uploadPhoto$(userID, poseCodes[pose], date, fileInfo, report)).pipe(
          mergeMap((event) => {
            if ('type' in event) return [event];
            isDone();
            return [];
          }),
          orFail((error) => {
            if (!(error instanceof FileGoneError)) return throwError(() => error);
            isDone();
            lost.push(pose);
            return EMPTY;
          }),
        );
      };
      const end$ = defer(() =>
        // One that the system has cancelled ends without an answer.
        left.length > 0
          ? throwError(() => new Error('Not sent'))
          : of(tell(lost.length === photos.length ? NONE : { progress: 100, active: false })),
      );
      const send$ = concat(
        of(tell({ progress: 0, active: true, ...again() })),
        from(photos).pipe(concatMap(send)),
        end$,
      ).pipe(
        orFail((error) => [
          ...(String((error as Error).message).includes(OFFLINE) ? [showInfo('', dialogs.errorNoConnection)] : []),
          tell({ ...NONE, error: true, ...again() }),
        ]),
      );
      const isCancelled$ = action$.pipe(
        ofAction(actions.cancelPhotoUpload),
        filter(({ payload }) => payload.date === date && payload.userID === userID),
      );
      return concat(
        // Who has given them up is not asked to take them again.
        concat(
          send$,
          defer(() => tellLost(lost)),
        ).pipe(takeUntil(isCancelled$)),
        defer(() => showNew(store.getState(), userID)),
      ).pipe(takeUntil(action$.pipe(ofAction(clearData))));
    }),
  );

const cancelEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.cancelPhotoUpload),
    map(({ payload }) => actions.photoProgress({ owner: User.signedInId(store.getState()), ...payload }, NONE)),
  );

export const photoUploadEpics = combineEpics(sendEpic, cancelEpic);
