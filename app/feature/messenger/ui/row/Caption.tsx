import type { ShownMessage } from '../../shownMessages';
import type { RowThread, ThreadItemEvents } from '../thread/rowModel';
import { Holdable } from './Holdable';
import { MessageText } from './MessageText';

interface Props {
  message: ShownMessage;
  thread: RowThread;
  events: ThreadItemEvents;
}

/** The words to a file. */
export const Caption = ({ message, thread, events }: Props) =>
  message.body !== '' && (
    <Holdable message={message} events={events}>
      <MessageText text={message.body} thread={thread} />
    </Holdable>
  );
