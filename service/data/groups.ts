import type { Clock } from './clock';
import { createTable } from './table';

export interface UserGroup {
  id: number;
  businessID: number;
  threadID: number;
  name: string;
  icon: string;
  type: string;
  permission: { post: string };
  addons: Record<string, { enabled?: boolean; program?: { id: number }; startType?: string; startDate?: string }>;
  /** Role by member. */
  roles: Record<number, 'admin' | 'member'>;
}

/** What happened to a client, as the trainers' timeline tells it. */
export interface Activity {
  id: number;
  userID: number;
  type: string;
  /** "YYYY-MM-DD HH:mm:ss" in UTC. */
  date: string;
  data: object;
  /** A refund has these beside its data. */
  charge?: object;
  invoice?: object;
}

export interface Comment {
  id: number;
  userID: number;
  type: string;
  attachTo: number;
  comments: string;
  reactions: { reaction: string; userID: number }[];
  /** Effort from 1 to 10; 0 when none was given. */
  rpe: number;
  created: string;
}

export interface Accomplishment {
  id: number;
  userID: number;
  itemDate: string;
  type: string;
  data: Record<string, unknown>;
}

export function createCommunity(clock: Clock, newID: () => number) {
  const comments = createTable<Comment>('comment', newID);
  return {
    groups: createTable<UserGroup>('group', newID),
    /** Newest first. */
    activities: createTable<Activity>('activity', newID),
    accomplishments: createTable<Accomplishment>('accomplishment', newID),
    comments,
    addComment: (comment: Pick<Comment, 'userID' | 'type' | 'attachTo' | 'comments'> & Partial<Comment>) =>
      comments.add({ reactions: [], rpe: 0, created: `${clock.time()}.000`, ...comment }),
    countComments: (id: number) => comments.rows.filter(({ attachTo }) => attachTo === id).length,
  };
}
