import type { ReactElement } from 'react';
import { Label } from '@/ui/components/Label';
import { messenger as texts } from '@/ui/texts/messenger';
import { stringIsMention } from '../../mentions';

type TextPart = string | ReactElement<{ children: string }>;

/** Whether the word calls everybody, or one of these people. */
const isKnown = (word: string, users: readonly { profileName?: string }[]) =>
  stringIsMention(word) &&
  (word === texts.atEveryone || users.some(({ profileName }) => profileName === word.slice(1)));

/** A text with its known mentions in bold: to be laid into a text component or a text field. */
export function renderMentions(text: string, users: readonly { profileName?: string }[] = []): TextPart[] {
  // Every other part is what separates two words. Between two mentions the texts stay together.
  const parts: TextPart[] = [];
  let plain = '';
  text.split(/(\s)/).forEach((part, index) => {
    if (!isKnown(part, users)) {
      plain += part;
      return;
    }
    if (plain) parts.push(plain);
    plain = '';
    parts.push(
      <Label key={index} fontWeight="bold">
        {part}
      </Label>,
    );
  });
  return plain ? [...parts, plain] : parts;
}
