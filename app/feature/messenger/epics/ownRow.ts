import type { Action } from '@/base/effects/epic';
import type { RootState } from '@/root/types';
import * as actions from '../actions';

/** A reply from a notification may go to another thread than the one on screen. */
export const isOnScreen = ({ messenger: { currThread, threadInfo } }: RootState, threadID: number) =>
  threadID === currThread || threadID === threadInfo.threadID;

/** What the list of threads shows once the user's own message has arrived. */
export function tellRow(state: RootState, threadID: number, excerpt: string, lastSentTime: string): Action[] {
  const row = { threadID, excerpt, lastSentTime, receiving: false };
  return [
    actions.messengerUpdateThread(row, state.messenger.requestParams.clientID),
    // No thread is closed afterwards, which would load the whole row.
    ...(isOnScreen(state, threadID) ? [] : [actions.updateThread(threadID)]),
  ];
}
