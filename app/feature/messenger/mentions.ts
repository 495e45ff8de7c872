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
