import { daysBetween } from '@/ui/format/dateHelper';
import { POSES, type Pose, type ProgressPhotoSet } from './model';

interface Place {
  pose: Pose;
  date: string;
}

/** Where the photo is, or else any one of that day. */
export function findPlace(sets: readonly ProgressPhotoSet[], id: number, date: string): Place | undefined {
  const places = POSES.flatMap((pose) =>
    sets.flatMap((set) => (set[pose] > 0 ? { pose, date: set.date, id: set[pose] } : [])),
  );
  const found = places.find((place) => place.id === id) ?? places.find((place) => place.date === date);
  return found && { pose: found.pose, date: found.date };
}

/** The index of a day, or of the nearest one. Of two that are equally near it is the oldest of all, else the newer. */
export function findNearest(sets: readonly { date: string }[], date: string): number {
  const distances = sets.map((set) => Math.abs(daysBetween(date, set.date)));
  const shortest = Math.min(...distances);
  return distances.at(-1) === shortest ? distances.length - 1 : distances.indexOf(shortest);
}
