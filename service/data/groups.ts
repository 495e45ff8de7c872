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

export const createCommunity = (newID: () => number) => ({
  groups: createTable<UserGroup>('group', newID),
  activities: createTable<Activity>('activity', newID),
  comments: createTable<Comment>('comment', newID),
  accomplishments: createTable<Accomplishment>('accomplishment', newID),
});
export type Community = ReturnType<typeof createCommunity>;
