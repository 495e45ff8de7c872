import type { NullScreenType } from '@/ui/components/nullscreen/NullScreen';
import { messenger as texts } from '@/ui/texts/messenger';
import { ThreadType, type SendMode, type ThreadInfo } from './model';

export interface EmptyThread {
  isLoading?: boolean;
  errorState?: boolean;
  threadNotFoundErrState?: boolean;
  isTrainer?: boolean;
  threadInfo?: ThreadInfo;
  /** Members of the group. */
  totalUsers?: number | undefined;
  /** To whom a new message goes, and how; null once it has gone. */
  selectedClients?: readonly { firstName: string }[];
  messageSendType?: SendMode | null;
}

/** What stands in place of the messages. */
export type Explanation =
  | { kind: 'picture'; type: NullScreenType; title: string; text: string; offer?: 'addMember' | 'retry' }
  /** Of what groups are good for. */
  | { kind: 'video'; title: string; text: string }
  /** Below the names of those who were chosen. */
  | { kind: 'lines'; lines: string[] };

const picture = (type: NullScreenType, title: string, text = '') => ({ kind: 'picture', type, title, text }) as const;

const notYet = ({ firstName }: { firstName: string }) =>
  picture(
    'messages',
    texts.nullScreenNoMessagesTitle,
    `${texts.nullScreenNoMessagesTextBefore} ${firstName} ${texts.nullScreenNoMessagesTextAfter}`,
  );

/** Why no messages are shown. Null: nothing is to be said, or not yet. */
export function explainEmptyThread(thread: EmptyThread): Explanation | null {
  const { isLoading, errorState, threadNotFoundErrState, isTrainer, threadInfo = {}, totalUsers } = thread;
  const { selectedClients = [], messageSendType } = thread;
  if (isLoading) return null;
  if (errorState) {
    return { ...picture('connection', texts.unableToLoad, texts.checkYourInternetConnection), offer: 'retry' };
  }
  if (threadNotFoundErrState) return picture('data', texts.unableToLoad, texts.conversationDeleted);

  const { type, ccUsers = [], commentType = '' } = threadInfo;
  if (type === ThreadType.comment) {
    const item = texts.commentedItems[commentType] ?? 'this workout';
    const text = texts.nullScreenCommentText(isTrainer ? 'client' : 'trainer', item);
    return picture('comment', texts.nullScreenCommentTitle, text);
  }
  if (type === ThreadType.groupMessage) {
    if (!isTrainer) return picture('groupMessages', texts.nullScreenNoActivityTitle);
    if (totalUsers === 1) {
      return { ...picture('groupNoMembers', texts.nullScreenNoMembersTitle), offer: 'addMember' };
    }
    return { kind: 'video', title: texts.nullScreenNoActivityTitle, text: texts.nullScreenNoActivityText };
  }

  const [person] = ccUsers;
  if (type !== ThreadType.newMessageCompose) return person && ccUsers.length === 1 ? notYet(person) : null;
  if (messageSendType === 'group') {
    const people = `${texts.the1} ${selectedClients.length + 1} ${texts.ofYouHaventSpokenBefore}`;
    return { kind: 'lines', lines: [texts.sayHelloToEveryone, people, texts.sayHelloToEveryone] };
  }
  const [chosen = person] = selectedClients;
  if (chosen && selectedClients.length < 2) return notYet(chosen);
  return messageSendType === 'single'
    ? { kind: 'lines', lines: [texts.messagingEveryoneSeparately, texts.magicWandNull] }
    : null;
}
