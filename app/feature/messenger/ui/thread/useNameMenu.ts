import type { RefObject } from 'react';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { messenger as texts } from '@/ui/texts/messenger';
import type { ComposerHandle } from '../composer/MessengerComposer';

/** The service puts in their place how each receiver is called. */
const FIRST_NAME = '{firstName}';
const LAST_NAME = '{lastName}';

/** Offers the names of those who each get the message alone. */
export function useNameMenu(composer: RefObject<ComposerHandle | null>) {
  const showSheet = useActionSheet();
  const add = (name: string) => () =>
    composer.current?.refSetComposerInput(`${composer.current.refGetComposerInput()} ${name}`);
  return () =>
    buildActionSheet(
      [
        { option: texts.firstName, action: add(FIRST_NAME) },
        { option: texts.lastName, action: add(LAST_NAME) },
        { option: texts.firstAndLastName, action: add(`${FIRST_NAME} ${LAST_NAME}`) },
        { option: texts.cancel1 },
      ],
      showSheet,
    )();
}
