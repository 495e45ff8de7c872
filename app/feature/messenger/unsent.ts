import { concat, EMPTY, mergeMap, of, type Observable } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { sendChange } from '@/base/effects/change';
import type { Action, StateReader } from '@/base/effects/epic';
import type { Refusal } from '@/base/effects/request';
import type { RootState } from '@/root/types';
import { keepText, messengerMessageError, messengerUpdateId } from './actions';
import type { MessagePage, MessengerMessage } from './model';

/** A text that the service does not have yet. It belongs to its sender. */
export interface UnsentText extends MessengerMessage {
  /** Where it stands: in a thread, or among the comments on an item. */
  place: string;
}

export const placeOfThread = (threadID: number | null | undefined) => `thread ${threadID}`;

export const findUnsent = ({ unsent }: Pick<RootState, 'unsent'>, id: MessengerMessage['messageID']) =>
  unsent.texts.find(({ messageID }) => messageID === id);

/** The clocks of phone and service may differ by so many milliseconds. */
const SAME_TIME = 60_000;
const timeOf = ({ sentTime }: MessengerMessage) => Date.parse(`${sentTime}Z`);

/**
 * The message that the service has made of what waits here to be sent, as far as can be seen: its answer may have been
 * lost. Those in `sent` stand for others.
 */
export const findMade = (
  waiting: MessengerMessage,
  messages: MessengerMessage[],
  sent: MessengerMessage['messageID'][],
) =>
  messages.find(
    (message) =>
      (message.body !== '' || message.attachment !== null) &&
      message.body === waiting.body &&
      message.attachment?.fileName === waiting.attachment?.fileName &&
      message.sender.id === waiting.sender.id &&
      timeOf(message) > timeOf(waiting) - SAME_TIME &&
      !sent.includes(message.messageID),
  );

interface Sent {
  messageID: number;
  linkInfo?: MessengerMessage['linkInfo'];
}

interface Sending {
  send: () => Observable<Sent>;
  /** The same text, where it has failed before. */
  failed: UnsentText | undefined;
  /** Loads what stands in its place. */
  load: () => Observable<Pick<MessagePage, 'messages'>>;
}

/**
 * Shows a text in its place at once. There it waits for another try when it could not be sent, also after a restart. Before
 * that its place is asked, as only the answer may have been lost: it must not arrive twice.
 */
export const sendText = (
  store: StateReader<RootState>,
  text: UnsentText,
  { send, failed, load }: Sending,
  toActions: (answer: Sent) => Action[],
  toFailure: (refusal: Refusal) => Action[],
): Observable<Action> => {
  const { messageID } = text;
  const sendAgain = (before: UnsentText) =>
    load().pipe(
      mergeMap(({ messages }) => {
        const state = store.getState();
        // A page that was loaded meanwhile may have brought it.
        if (!findUnsent(state, messageID)) return EMPTY;
        const made = findMade(before, messages, state.unsent.sent);
        return made ? of({ ...made, messageID: Number(made.messageID) }) : send();
      }),
    );
  return concat(
    // By its first time it is still found when it fails again.
    of(keepText({ ...text, sending: true, sentTime: (failed ?? text).sentTime })),
    sendChange(
      () => (failed ? sendAgain(failed) : send()),
      (answer) => [
        messengerUpdateId({ oldMessageID: messageID, newMessageID: answer.messageID }),
        ...toActions(answer),
      ],
      (refusal) => [messengerMessageError({ oldMessageID: messageID }), ...toFailure(refusal)],
    ),
  );
};

/** Why something was not sent: in the service's own words, or in these if it has none. */
export const tellUnsent = (refusal: Refusal, otherwise = 'Please try again.'): Action[] => [
  showInfo('Your message was not sent', refusal?.message || otherwise),
];

/** The same for a text that waits. That it does needs no words while it is in sight. */
export const tellWaiting = (refusal: Refusal, isInSight: boolean): Action[] =>
  isInSight && !refusal?.message ? [] : tellUnsent(refusal, 'Open the conversation again to retry.');
