import type { Account } from './accounts';
import type { Clock } from './clock';
import { sample } from './files';
import { createTable } from './table';

export const POSES = ['front', 'side', 'back'] as const;
export type Pose = (typeof POSES)[number];

export interface Photo {
  id: number;
  userID: number;
  date: string;
  pose: Pose;
  /** The bytes, or the address of a sample. */
  content: Buffer | string | null;
}

/** A day on which something is to be done, such as taking photos. */
export interface Reminder {
  id: number;
  userID: number;
  date: string;
  type: string;
}

export const createPhotos = (newID: () => number) => ({
  photos: createTable<Photo>('photo', newID),
  reminders: createTable<Reminder>('reminder', newID),
});
export type Photos = ReturnType<typeof createPhotos>;

export function seedPhotos({ photos, reminders }: Photos, clock: Clock, client: Account) {
  for (const [index, day] of [-86, -58, -30, -2].entries())
    for (const pose of POSES) {
      // The first time nobody thought of the back.
      if (index === 0 && pose === 'back') continue;
      const content = sample(`progress-${pose}`, index) ?? sample('squat.png');
      photos.add({ userID: client.id, date: clock.day(day), pose, content });
    }
  reminders.add({ userID: client.id, date: clock.day(5), type: 'reminderPhoto' });
}
