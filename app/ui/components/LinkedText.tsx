import type { ReactNode } from 'react';
import { openLink } from '@/platform/links';
import { colors } from '../theme/colors';
import { Label, type LabelProps } from './Label';

/** What follows a link in a sentence is no part of it. */
const LINK = /((?:https?:\/\/|www\.)[^\s<>]*[^\s<>.,;:!?'")\]])/i;

/** As they stand in the text. */
export const findLinks = (text: string) => text.split(LINK).filter((_, index) => index % 2 === 1);

const toAddress = (text: string) => (/^www\./i.test(text) ? `https://${text}` : text);

export const openTextLink = (text: string): void => void openLink(toAddress(text));

interface Props extends Omit<LabelProps, 'children'> {
  children: string;
  /** Draws what stands between the links. */
  renderText?: (text: string) => ReactNode;
}

/** A text whose web links can be touched. */
export const LinkedText = ({ children, renderText, ...label }: Props) => (
  <Label {...label}>
    {children.split(LINK).map((part, index) =>
      // The links are the odd parts.
      index % 2 === 1 ? (
        <Label
          key={index}
          role="link"
          onPress={() => openTextLink(part)}
          style={[label.style, { color: colors.lightBlue }]}
        >
          {part}
        </Label>
      ) : (
        (renderText?.(part) ?? part)
      ),
    )}
  </Label>
);
