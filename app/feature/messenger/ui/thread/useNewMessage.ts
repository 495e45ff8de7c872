import { useState } from 'react';
import { useDispatch } from 'react-redux';
import type { ClientRecord } from '@/feature/clients/model';
import { navigateBack } from '@/navigation/actions';
import { useKept } from '@/navigation/workflow/useKept';
import { showAlert } from '@/platform/alert';
import { messenger as texts } from '@/ui/texts/messenger';
import { getThread } from '../../actions';
import type { SendMode } from '../../model';

const MOST_IN_A_GROUP = 10;

/**
 * To whom a new message goes, and whether to all together. What was written for the one is not for the other:
 * `clearText` empties the composer.
 */
export function useNewMessage(clearText: () => void) {
  const dispatch = useDispatch();
  const [selectedClients, setSelectedClients] = useKept<ClientRecord[]>('people', []);
  const [chosenType, setMessageSendType] = useKept<SendMode>('sendType', 'single');
  const [navHeaderShow, setNavHeaderShow] = useState(true);
  const messageSendType = navHeaderShow ? chosenType : null;

  const checkLimit = (chosen: ClientRecord[], mode: SendMode | null) => {
    if (mode !== 'group' || chosen.length <= MOST_IN_A_GROUP) return;
    showAlert(texts.maxClientsTitle, texts.maxClientMessage, [
      { text: 'OK', onPress: () => setMessageSendType('single') },
    ]);
  };
  /** Nobody is chosen any more. */
  const close = () => {
    setNavHeaderShow(false);
    setMessageSendType('single');
    setSelectedClients([]);
  };
  return {
    selectedClients,
    messageSendType,
    navHeaderShow,
    choose: (chosen: ClientRecord[]) => {
      setSelectedClients(chosen);
      checkLimit(chosen, messageSendType);
      dispatch(getThread(chosen.map(({ id }) => id)));
    },
    chooseSendType: (mode: SendMode) => {
      if (mode !== messageSendType) clearText();
      setMessageSendType(mode);
      checkLimit(selectedClients, mode);
    },
    close,
    leave: () => {
      close();
      dispatch(navigateBack());
    },
  };
}
export type NewMessage = ReturnType<typeof useNewMessage>;
