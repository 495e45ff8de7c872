import { serverConfig } from '@/api/serverConfig';

/** What asks for photos, as the calendar calls it. */
export const REMINDER = 'reminderPhoto';

export type Pose = 'front' | 'side' | 'back';
const POSES: readonly Pose[] = ['front', 'side', 'back'];

export interface Photo {
  id: number;
  /** "YYYY-MM-DD" */
  date: string;
  pose: Pose;
}

/** The ids of the newest day's photos: front, side and back, with gaps. */
export function newestPhotos(photos: readonly Photo[]) {
  const lastRecordedDate = photos
    .map(({ date }) => date)
    .sort()
    .at(-1);
  const ofDay = photos.filter(({ date }) => date === lastRecordedDate);
  return { ids: POSES.map((pose) => ofDay.find((photo) => photo.pose === pose)?.id), lastRecordedDate };
}

/** Where a progress photo is found. Only the signed-in user may load it. */
export const buildPhotoSource = (
  userID: number,
  headers: Record<string, string>,
  photoID: number,
  isThumbnail = true,
) => ({
  uri: `${serverConfig.host}/photos/getById?userid=${userID}&photoid=${photoID}&thumbnail=${isThumbnail}`,
  headers,
});
