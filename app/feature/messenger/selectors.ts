import type { RootState } from '@/root/types';
import * as User from '@/base/account/selectors';
import { ownItems } from '@/feature/files/uploadModel';
import type { MessageSender, MessageThread, MessengerMessage } from './model';
import { messageOfUpload } from './post';

/** What stands on the screen with this number. Without anything its thread is still to be loaded. */
export const threadOn = (messenger: RootState['messenger'], opening: number) =>
  messenger.visit.opening === opening ? messenger : messenger.covered[opening];

/** The thread that the user sees: no other screen lies over it. */
export const threadInSight = ({ messenger, nav }: Pick<RootState, 'messenger' | 'nav'>) =>
  (nav.routes.at(-1)?.opening ?? null) === messenger.visit.opening ? messenger.currThread : null;

/** The thread that is open on screen; null without one. */
export const currThread = ({ messenger }: RootState) => messenger.currThread;

const noThreads: { threads: MessageThread[]; total: number | null } = { threads: [], total: null };

/** The rows of the list that is wanted: all threads, or those with one client. `total` is null until it has come. */
export const threadsOf = (
  { byId, messengerThreads, messengerThreadsTotal: total }: RootState['messenger'],
  clientID: number | null | undefined,
): typeof noThreads =>
  (clientID ? byId[clientID] : total === null ? undefined : { threads: messengerThreads, total }) ?? noThreads;

/** Whether a new message has to wait, because the user reads older ones, or is on another screen. */
export const shouldStashMsg = (state: RootState) => !state.messenger.isLastMsgVisible || threadInSight(state) === null;

/** Who writes: the signed-in user, also inside a client's account. */
export function getSender(state: RootState) {
  const id = User.signedInId(state);
  const { firstName = '', lastName = '', profileIconUrl } = User.profile(state, id);
  const type = User.isTrainer(state) ? 'trainer' : 'client';
  return { id, userID: id, firstName, lastName, type, profileIconUrl } satisfies MessageSender;
}

/** Of the user's files that still wait to be sent into this thread, newest first. */
export const unsentMessages = (state: RootState, threadID: number): MessengerMessage[] =>
  ownItems(state.uploader, User.signedInId(state))
    .filter(({ type, done, fileInfo }) => type === 'messenger' && !done && fileInfo.threadID === threadID)
    .map(({ fileInfo }) => messageOfUpload(fileInfo, getSender(state)))
    .reverse();
