import type { UploadedPhoto } from '@/api/photos';
import { serverConfig } from '@/api/serverConfig';
import { dayjs, DisplayDateFormat } from '@/ui/format/day';
import { getCurrentDate } from '@/ui/format/dateHelper';
import { photos as texts } from '@/ui/texts/body';
import type { uploadPhoto } from './actions';

/** What asks for photos, as the calendar calls it. */
export const REMINDER = 'reminderPhoto';

/** So many days a page of the gallery brings, and so many older ones come with a day that is opened. */
export const GALLERY_STEP = 8;
export const PHOTO_DIALOG_STEP = 5;

export type Pose = 'front' | 'side' | 'back';
/** In the order in which they are taken, sent and shown. */
export const POSES: readonly Pose[] = ['front', 'side', 'back'];
/** What the service calls them when they are sent. */
export const poseCodes: Record<Pose, number> = { front: 0, side: 10, back: 20 };
export const uploadTexts: Record<Pose, string> = {
  front: 'Uploading front photo',
  side: 'Uploading side photo',
  back: 'Uploading back photo',
};

export interface ProgressPhoto {
  id: number;
  /** "YYYY-MM-DD" */
  date: string;
  pose: Pose;
  numberOfComments: number;
}

/** The ids of a day's photos; 0 or nothing where one is missing. */
export type PhotoIds = Partial<Record<Pose, number>>;
export type ProgressPhotoDay = PhotoIds & { date: string };

/** As `usePages` knows the photos of a user. */
export const busyPhotos = (userID: number) => `photos of ${userID}`;

/** How a photo is fetched. Only who is signed in may do so. */
export interface PhotoImageSource {
  uri: string;
  headers: Record<string, string>;
}

/** One day, as screens draw it. */
export interface ProgressPhotoSet extends Record<Pose, number> {
  date: string;
  /** "5 Mar" and "5 Mar 2025" */
  displayDate: string;
  fullDate: string;
  /** Absent where there is no photo. */
  sources: Partial<Record<Pose, PhotoImageSource>>;
  numberOfComments: Record<Pose, number>;
}

export interface NewPhoto {
  pose: Pose;
  fileInfo: UploadedPhoto;
}

/** The photos that somebody takes of a person on a day. */
export interface PhotoSeries {
  /** Who takes them. Nobody else sends or sees them before the service has them. */
  owner: number;
  /** Whose photos they are. */
  userID: number;
  date: string;
}

/** How far a day's photos are on their way to the service: taken, being sent, or refused. */
export interface PhotoUploadState {
  /** 0 to 100, of the photo that is being sent. */
  progress: number;
  active: boolean;
  /** What is being sent. */
  text?: string;
  error?: boolean;
  /** Sends what the service does not have yet. */
  retryAction?: ReturnType<typeof uploadPhoto>;
}

/** The ids of the newest day's photos: front, side and back, with gaps. */
export function newestPhotos(photos: readonly Pick<ProgressPhoto, 'id' | 'date' | 'pose'>[]) {
  const lastRecordedDate = photos
    .map(({ date }) => date)
    .sort()
    .at(-1);
  const ofDay = photos.filter(({ date }) => date === lastRecordedDate);
  return { ids: POSES.map((pose) => ofDay.find((photo) => photo.pose === pose)?.id), lastRecordedDate };
}

export const countDays = (photos: readonly Pick<ProgressPhoto, 'date'>[]) =>
  new Set(photos.map(({ date }) => date)).size;

/** The ids that are set, side first. */
export const idsOf = ({ side, front, back }: PhotoIds) => [side, front, back].flatMap((id) => id || []);

/** Where a progress photo is found; its key in the picture cache, too. */
export const buildUri = (userID: number, photoID: number, isThumbnail: boolean) =>
  `${serverConfig.host}/photos/getById?userid=${userID}&photoid=${photoID}&thumbnail=${isThumbnail}`;

export const buildPhotoSource = (
  userID: number,
  headers: Record<string, string>,
  photoID: number,
  isThumbnail = true,
): PhotoImageSource => ({ uri: buildUri(userID, photoID, isThumbnail), headers });

interface ListParts {
  userID: number;
  photos: readonly ProgressPhoto[];
  headers: Record<string, string>;
}

/** One set a day, newest first. Of two photos of one pose the later one counts. */
export function buildSets({ userID, photos, headers }: ListParts, isThumbnail = true): ProgressPhotoSet[] {
  const sets = new Map<string, ProgressPhotoSet>();
  for (const { id, date, pose, numberOfComments } of photos) {
    const set = sets.get(date) ?? {
      date,
      displayDate: dayjs(date).format('D MMM'),
      fullDate: dayjs(date).format(DisplayDateFormat),
      front: 0,
      side: 0,
      back: 0,
      sources: {},
      numberOfComments: { front: 0, side: 0, back: 0 },
    };
    set[pose] = id;
    set.sources[pose] = buildPhotoSource(userID, headers, id, isThumbnail);
    set.numberOfComments[pose] = numberOfComments;
    sets.set(date, set);
  }
  return [...sets.values()].sort((a, b) => b.date.localeCompare(a.date));
}

export const isAllowedToAddPhotos = (date: string) => date <= getCurrentDate();
/** Title and message for who wants to. */
export const NOT_TO_THE_FUTURE = [texts.dialog.undableToAddTitle, texts.dialog.unableToAddMessage] as const;
