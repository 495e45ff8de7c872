/** A whole word such as "@Ann.Lee": letters of any script and digits, and of other signs these three: - . _ */
const MENTION = /(^|\s)@[^\s!-,/:-@[-^`{-~]+(?=\s|$)/;
export const stringIsMention = (text: string): boolean => MENTION.test(text);

const DAMAGED = '@everyon';

/**
 * The text after a backspace that damaged "@everyone": the mention goes as a whole, and what stands around it stays.
 * Null: nothing was damaged.
 */
export function overrideBackspaceBehaviour(text: string, { end }: { start: number; end: number }): string | null {
  const found = text.slice(end).search(/\s/);
  const blank = found === -1 ? -1 : end + found;
  // At the end of the text it was the blank behind the mention that went.
  const before = blank === -1 ? text.slice(0, -1) : text.slice(0, blank);
  const after = blank === -1 ? '' : text.slice(blank + 1);
  const start = before.length - DAMAGED.length;
  const isMention = before.endsWith(DAMAGED) && (start === 0 || /\s/.test(before.charAt(start - 1)));
  return isMention ? before.slice(0, start) + after : null;
}

/** Somebody whom a message can mention. */
export interface MentionUser {
  id: number;
  firstName: string;
  lastName: string;
  /** What stands after the "@". */
  profileName: string;
  profileIconUrl?: string | null;
}
type Person = Omit<MentionUser, 'profileName'> & { profileName?: string | undefined };

export const toMentionUser = (person: Person): MentionUser => ({
  ...person,
  profileName: person.profileName || `${person.firstName}.${person.lastName}`,
});

/** What is typed of a mention at the end of the text; null when the last word is none. Only a space ends a word. */
export function findMention(text: string): string | null {
  const word = text.slice(text.lastIndexOf(' ') + 1);
  if (!word.startsWith('@')) return null;
  const typed = word.slice(1);
  // The name itself has a dot between first and last name.
  const dot = typed.indexOf('.');
  return dot > 0 ? typed.slice(0, dot) : typed;
}

export const findMentioned = (users: readonly MentionUser[], typed: string): MentionUser[] =>
  users.filter(({ firstName, lastName }) => `${firstName} ${lastName}`.toLowerCase().includes(typed.toLowerCase()));

/** The text with this name in place of what was typed of it. */
export const completeMention = (text: string, name: string): string =>
  `${text.slice(0, text.lastIndexOf('@') + 1)}${name} `;
