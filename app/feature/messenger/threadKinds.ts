import type { UserPermission } from '@/base/account/model';
import type { UserProfile } from '@/feature/profile/model';
import { SendType, ThreadType, type Participant, type SendMode, type ThreadInfo } from './model';

/** What is known of a thread that may be empty, or not there yet. */
type Header = Pick<ThreadInfo, 'ccUsers' | 'numberOfUsers' | 'threadID' | 'threadType' | 'type'>;

/** The thread of a user group. */
export const isGroupThread = ({ numberOfUsers = 0 }: Header) => numberOfUsers > 0;
/** A private thread of several people. */
export const isGroupPmThread = ({ ccUsers = [] }: Header) => ccUsers.length > 1;
/** Where people can be mentioned. */
export const isGroupLikeThread = (thread: Header) => isGroupThread(thread) || isGroupPmThread(thread);

/** No user group's: a private thread, a new message, or comments. */
export const isSimple = ({ type, threadType }: Header) =>
  type === ThreadType.newMessageCompose || (type !== ThreadType.groupMessage && threadType !== 'userGroupThread');

/** The client whose standing thread with the trainer this is. */
export function getMainPMClientID({ threadType, ccUsers = [] }: Header): number | null {
  const [first] = ccUsers;
  return threadType === 'mainThread' && ccUsers.length === 1 && first?.type === 'client' && first.id ? first.id : null;
}

/** Whether a way into the client's account is offered. */
export function shouldShowOpenPMClientProfile({
  isTrainer,
  userPermissions,
  threadInfo,
}: {
  isTrainer: boolean;
  userPermissions: Record<number, Partial<UserPermission>>;
  threadInfo: Header;
}): boolean {
  const client = getMainPMClientID(threadInfo);
  return isTrainer && client !== null && userPermissions[client]?.manageUser === true;
}

/** The header of a private thread that its first message will make. */
export const buildThreadInfo = ({ profile }: { profile: UserProfile }): ThreadInfo => {
  const { id = 0, firstName = '', lastName = '', type = 'client', profileIconUrl } = profile;
  return {
    threadID: null,
    ccUsers: [{ id, firstName, lastName, type, ...(profileIconUrl && { profileIconUrl }) }],
    threadType: 'mainThread',
  };
};

/** "Ann & 2 more" */
function namesOf([first, ...others]: readonly Participant[] = []): string {
  const name = first?.firstName ?? '';
  return others.length > 0 ? `${name} & ${others.length} more` : name;
}

function getTitle({ type, name, ccUsers }: ThreadInfo): string {
  if (type === ThreadType.comment) return 'Comments';
  return type === ThreadType.groupMessage ? (name ?? '') : namesOf(ccUsers);
}

export type ShownThread = ThreadInfo & { threadTitle: string; isComment?: boolean };

function shownType({ type, threadType, resetComposerView }: ThreadInfo, passed: ThreadInfo): ThreadType | undefined {
  if (resetComposerView) return ThreadType.simpleMessage;
  if (passed.type === ThreadType.newMessageCompose) return passed.type;
  return threadType === 'mainThread' ? type : (passed.type ?? type);
}

/**
 * The thread on screen: as the store knows it, once it is there or known to be still to be made, and until then as the
 * screen was told to open it.
 */
export function populateThreadInfo({
  threadInfo = {},
  passedThreadInfo = {},
}: {
  threadInfo?: ThreadInfo | undefined;
  passedThreadInfo?: ThreadInfo | undefined;
}): ShownThread {
  if (!threadInfo.threadID && threadInfo.ccUsers?.length !== 1) {
    const isComment = passedThreadInfo.type === ThreadType.comment;
    return { ...passedThreadInfo, isComment, threadTitle: getTitle(passedThreadInfo) };
  }
  const { type: _known, ...thread } = threadInfo;
  const type = shownType(threadInfo, passedThreadInfo);
  return { ...thread, ...(type && { type }), threadTitle: getTitle(threadInfo) };
}

/** Who gets a first message: those who were chosen, or the one person of a thread that is still to be made. */
export const getRecipients = ({ type, ccUsers = [] }: Header, chosen: readonly { id: number }[] = []): number[] =>
  (type === ThreadType.newMessageCompose ? chosen : ccUsers).map(({ id }) => id);

/** What becomes of a message that is written here. Null: it has nobody to go to. */
export function getSendType({
  threadInfo: { type, threadID, ccUsers = [] },
  messageSendType,
  recipientsCount = 0,
}: {
  threadInfo: Header;
  messageSendType?: SendMode | undefined;
  /** Of a new message. */
  recipientsCount?: number;
}): SendType | null {
  const isNew = type === ThreadType.newMessageCompose;
  if (isNew && recipientsCount > 1 && messageSendType === 'single') return SendType.sendSeparately;
  if (threadID && threadID > 0) return SendType.reply;
  return isNew || ccUsers.length === 1 ? SendType.sendFirstMessage : null;
}
