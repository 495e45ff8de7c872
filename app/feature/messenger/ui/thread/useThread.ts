import { useMemo } from 'react';
import * as User from '@/base/account/selectors';
import { isPaymentEnabled } from '@/feature/payment/selectors';
import { isGroupAdmin, postPermission } from '@/feature/userGroups/model';
import { useToday } from '@/ui/components/useToday';
import { useAppSelector } from '@/ui/store';
import { toMentionUser } from '../../mentions';
import { ThreadType, type ThreadInfo } from '../../model';
import { threadOn } from '../../selectors';
import { messagesPrepToRend } from '../../shownMessages';
import { placeOfThread } from '../../unsent';
import { isGroupLikeThread, isGroupThread, populateThreadInfo, shouldShowOpenPMClientProfile } from '../../threadKinds';
import { useWithUnsent } from './useWithUnsent';

/** Whether the trainer lets the client write in private threads. */
const mayWriteInPrivate = (state: Parameters<typeof User.isTrainer>[0] & Parameters<typeof User.profile>[0]) =>
  User.isTrainer(state) || User.profile(state, User.signedInId(state)).settings?.enableMessage !== false;

const NONE: never[] = [];

type OpenThread = NonNullable<ReturnType<typeof threadOn>>;

/** Of the thread on the screen with this number; undefined until that is loaded. */
export const useOpenThread = <Part>(opening: number, pick: (thread: OpenThread) => Part): Part | undefined =>
  useAppSelector(({ messenger }) => {
    const thread = threadOn(messenger, opening);
    return thread && pick(thread);
  });

/**
 * The conversation on the screen with this number, and what the user may do in it. `passed` is what the screen was told
 * of it.
 */
export function useThread(opening: number, passed: ThreadInfo | undefined) {
  const stored = useOpenThread(opening, ({ threadInfo }) => threadInfo);
  const arrived = useOpenThread(opening, ({ messengerMessages }) => messengerMessages.messages) ?? NONE;
  const waiting = useOpenThread(opening, ({ stashedMessages }) => stashedMessages[0]);
  const uploader = useAppSelector((state) => state.uploader);
  const threadInfo = useMemo(
    () => populateThreadInfo({ threadInfo: stored, passedThreadInfo: passed }),
    [stored, passed],
  );
  const messages = useWithUnsent(placeOfThread(threadInfo.threadID), arrived);
  const today = useToday();
  const rowAt = useMemo(
    () => messagesPrepToRend(messages, threadInfo.threadID, uploader, today),
    [messages, threadInfo.threadID, uploader, today],
  );

  const isTrainer = useAppSelector(User.isTrainer);
  const hasWay = useAppSelector(mayWriteInPrivate);
  const userPermissions = useAppSelector(({ user }) => user.userPermissions);
  const isProductShareEnable = useAppSelector(isPaymentEnabled) && isTrainer;
  const isGroup = threadInfo.type === ThreadType.groupMessage;
  const members = useAppSelector(({ userGroups }) => userGroups.members[threadInfo.id ?? 0]?.users) ?? NONE;
  const people = isGroupThread(threadInfo) ? members : threadInfo.ccUsers;
  const mentions = isGroupLikeThread(threadInfo);
  const mentioned = useMemo(() => (mentions ? (people ?? []).map(toMentionUser) : []), [mentions, people]);
  return {
    threadInfo,
    messages,
    /** The newest message that the service has. It may wait to be shown. */
    newest: waiting ?? arrived[0],
    rowAt,
    isTrainer,
    isGroup,
    isGroupAdmin: isGroupAdmin(threadInfo),
    /** People can be mentioned: these. */
    mentions,
    mentioned,
    enableMessage: hasWay || isGroup,
    postPermission: postPermission(threadInfo, isTrainer),
    isProductShareEnable,
    showOpenPMClientProfile: shouldShowOpenPMClientProfile({ isTrainer, userPermissions, threadInfo }),
  };
}
export type Thread = ReturnType<typeof useThread>;
