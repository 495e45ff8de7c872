import { concat, mergeMap, of, type Observable, type ObservableInput } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { sendChange } from '@/base/effects/change';
import type { Action } from '@/base/effects/epic';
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

/** Whether the service has made a message of what waits here to be sent, as far as can be seen. */
export const isMadeOf = (waiting: MessengerMessage) => (message: MessengerMessage) =>
  (message.body !== '' || message.attachment !== null) &&
  message.body === waiting.body &&
  message.attachment?.fileName === waiting.attachment?.fileName &&
  message.sender.id === waiting.sender.id &&
  timeOf(message) > timeOf(waiting) - SAME_TIME;

interface Sent {
  messageID: number;
  linkInfo?: MessengerMessage['linkInfo'];
}

/**
 * Sends a text that has failed before. Its place is asked first, as only the answer may have been lost: it must not
 * arrive twice.
 */
export const sendAgain = (
  { unsent }: Pick<RootState, 'unsent'>,
  failed: UnsentText,
  page$: Observable<Pick<MessagePage, 'messages'>>,
  send: () => Observable<Sent>,
): Observable<Sent> =>
  page$.pipe(
    mergeMap(({ messages }) => {
      const made = messages.filter(isMadeOf(failed)).find(({ messageID }) => !unsent.sent.includes(messageID));
      return made ? of({ ...made, messageID: Number(made.messageID) }) : send();
    }),
  );

/** Shows a text in its place at once. There it waits for another try when it could not be sent, also after a restart. */
export const sendText = <Answer extends { messageID: number }>(
  text: UnsentText,
  send: () => ObservableInput<Answer>,
  toActions: (answer: Answer) => Action[],
  toFailure: (refusal: Refusal) => Action[],
): Observable<Action> => {
  const { messageID } = text;
  return concat(
    of(keepText(text)),
    sendChange(
      send,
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
