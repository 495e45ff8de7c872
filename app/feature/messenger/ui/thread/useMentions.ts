import { useRef, useState, type RefObject } from 'react';
import { useBackButton } from '@/ui/components/useBackButton';
import { messenger as texts } from '@/ui/texts/messenger';
import {
  completeMention,
  findMention,
  findMentioned,
  overrideBackspaceBehaviour,
  type MentionUser,
} from '../../mentions';
import type { ComposerHandle } from '../composer/MessengerComposer';

interface Where {
  composer: RefObject<ComposerHandle | null>;
  /** People can be mentioned in this thread: these. */
  isOn: boolean;
  users: readonly MentionUser[];
  /** The user leads the group, and mostly writes to all. */
  callsAll: boolean;
}

/** Offers people while an "@" is being typed, and completes their names. */
export function useMentions({ composer, isOn, users, callsAll }: Where) {
  const [typed, setTyped] = useState<string | null>(null);
  const lastKeyPressed = useRef('');
  useBackButton(() => setTyped(null), isOn && typed !== null);
  const getText = () => composer.current?.refGetComposerInput() ?? '';
  const setText = (text: string) => composer.current?.refSetComposerInput(text);
  /** A browser takes the focus away with the touch. */
  const focus = () => composer.current?.refFocusComposerInput();
  const complete = (name: string) => {
    setText(completeMention(getText(), name));
    setTyped(null);
    focus();
  };
  return {
    /** Null: nobody is being mentioned. */
    offered: isOn && typed !== null ? findMentioned(users, typed) : null,
    choose: ({ profileName }: MentionUser) => complete(profileName),
    chooseAll: () => complete(texts.atEveryone.slice(1)),
    close: () => setTyped(null),
    onKeyPress: (key: string) => {
      lastKeyPressed.current = key;
      if (key !== 'Escape' || typed === null) return;
      setTyped(null);
      // It leaves the list alone, not the field, too.
      focus();
    },
    onChange: (text: string) => {
      const isDeleted = lastKeyPressed.current === 'Backspace';
      lastKeyPressed.current = '';
      const cursor = composer.current?.refGetInputCursorLocation();
      const mended = isDeleted && cursor ? overrideBackspaceBehaviour(text, cursor) : null;
      if (mended === null) setTyped(isOn ? findMention(text) : null);
      else setText(mended);
    },
    onFocus: () => {
      if (isOn && callsAll && getText() === '') setText(`${texts.atEveryone} `);
    },
    /** The button in the composer. */
    begin: () => {
      focus();
      setText(`${getText()}@`);
    },
  };
}
