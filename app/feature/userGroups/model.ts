/** A community inside the business, with a message thread of its own. */
export interface UserGroupRecord {
  id: number;
  threadID: number;
  name: string;
  /** "qd-emoji-" and a name. */
  icon: string;
  type: string;
  /** Absent: anyone may post. */
  permission?: { post?: string };
  /** Without an id there is none. */
  masterProgram?: { id?: number; name?: string };
  numberOfUsers: number;
  /** UTC. */
  lastSentTime?: string | null;
  unread: boolean;
  totalUnreadMessages: number;
  isCurrentUserInGroup: boolean;
  /** Of the signed-in user. */
  role?: string;
}

export interface GroupMember {
  id: number;
  firstName: string;
  lastName: string;
  profileIconUrl?: string | null;
  type: 'trainer' | 'client';
  /** "admin" shows as leader. */
  role: 'admin' | 'member';
  trainerRole?: string;
  /** Mentions call the member so. */
  profileName?: string;
}

/** What the group does by itself: posts by kind, and the program that its members follow. */
export interface GroupAddons {
  id: number;
  addons?: Record<
    string,
    { enabled?: boolean; program?: { id: number }; startType?: string; startDate?: string } | undefined
  >;
  permission?: { post?: string };
}

export const isGroupAdmin = (record?: { role?: string } | null): boolean => record?.role === 'admin';
/** Whether the user may write to the group. */
export const postPermission = ({ permission }: Pick<UserGroupRecord, 'permission'>, isAdmin: boolean): boolean =>
  isAdmin || (permission?.post ?? 'anyone') === 'anyone';
