import { messenger as texts } from '@/ui/texts/messenger';
import type { MessageThread, Participant } from './model';

// What a row of the thread list says.

const fullName = ({ firstName, lastName }: Participant) => `${firstName} ${lastName}`;

/** "Ann Lee", "Ann Lee & Bo Ek" or "Ann Lee & 2 more" */
export function namesInRow([first, second, ...others]: readonly Participant[]): string {
  if (!first) return '';
  if (!second) return fullName(first);
  const rest = others.length > 0 ? `${others.length + 1} ${texts.more}` : fullName(second);
  return `${fullName(first)} & ${rest}`;
}

/** The standing thread of a client and a trainer has this subject, which says nothing. */
const NO_TOPIC = ['', 'main conversation'];

export const topicOf = ({ subject }: Pick<MessageThread, 'subject'>): string =>
  NO_TOPIC.includes((subject ?? '').trim().toLowerCase()) ? '' : `${subject}: `;

export const onOneLine = (text: string | null | undefined): string => (text ?? '').replace(/\r\n|\r|\n/g, ' ');
