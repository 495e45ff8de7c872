/** Who may write to a group. */
export type PostRule = 'anyone' | 'trainer';
/** "admin" shows as leader. */
export type GroupRole = 'admin' | 'member';

/** With more members a group posts nothing by itself. */
export const LARGE_GROUP_LIMIT = 200;
/** So many are too many. */
export const GROUP_MAX_LIMIT = 999;
/** Letters of a name. */
const LONGEST_NAME = 100;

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
  role: GroupRole;
  trainerRole?: string;
  /** Mentions call the member so. */
  profileName?: string;
}

export interface GroupMembers {
  users: GroupMember[];
  total: number;
}

/** What is waited for, by the id of the group. */
export const busyGroup = (id: number) => `group ${id}`;
export const busyMembers = (id: number) => `members of group ${id}`;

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

/** The business's owner and its admins stay leaders. */
export const trainerOwnerOrAmin = ({ trainerRole }: Pick<GroupMember, 'trainerRole'>): boolean =>
  trainerRole === 'owner' || trainerRole === 'admin';

export const withMasterProgram = ({ masterProgram }: Pick<UserGroupRecord, 'masterProgram'>): boolean =>
  Boolean(masterProgram?.id);
export const masterProgramName = ({ masterProgram }: Pick<UserGroupRecord, 'masterProgram'>): string =>
  masterProgram?.name ?? '';

export const isValidName = (name: string): boolean => name.trim() !== '' && name.length <= LONGEST_NAME;

export type SizeCheck = 'tooLarge' | 'becomesLarge' | 'fits';
const checkPosts = (members: number, joining: number): SizeCheck =>
  members <= LARGE_GROUP_LIMIT && members + joining > LARGE_GROUP_LIMIT ? 'becomesLarge' : 'fits';

/** Whether a group takes one more who joins, and what that does to it. */
export const checkJoining = (members: number): SizeCheck =>
  members >= GROUP_MAX_LIMIT ? 'tooLarge' : checkPosts(members, 1);
/** The same for people whom a leader adds: the last place stays free. */
export const checkAdding = (members: number, added: number): SizeCheck =>
  members + added >= GROUP_MAX_LIMIT ? 'tooLarge' : checkPosts(members, added);
