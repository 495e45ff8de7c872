const MAX_LENGTH = 30;

/**
 * Whether a goal's text may be changed so. There must always be room for its last character once more; a text that is too
 * long already may become shorter.
 */
export function mayBecome(text: string, next: string): boolean {
  const last = Array.from(next).at(-1) ?? '';
  return next.length < text.length || next.length + last.length <= MAX_LENGTH;
}
