import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { navigateBack } from '@/navigation/actions';
import { showAlert } from '@/platform/alert';
import { dialogs } from '@/ui/texts/dialogs';
import { messenger as texts } from '@/ui/texts/messenger';
import { getThread } from '../../actions';
import type { SendMode } from '../../model';

export interface Recipient {
  id: number;
  firstName: string;
  lastName: string;
  profileIconUrl?: string | null;
}

const MOST_IN_A_GROUP = 10;

/** To whom a new message goes, and whether to all together. `self` is the user who writes it. */
export function useNewMessage(self: number) {
  const dispatch = useDispatch();
  const [selectedClients, setSelectedClients] = useState<Recipient[]>([]);
  const [messageSendType, setMessageSendType] = useState<SendMode | null>('single');
  const [navHeaderShow, setNavHeaderShow] = useState(true);

  const checkLimit = (chosen: Recipient[], mode: SendMode | null) => {
    if (mode !== 'group' || chosen.length <= MOST_IN_A_GROUP) return;
    showAlert(texts.maxClientsTitle, texts.maxClientMessage, [
      { text: dialogs.ok, onPress: () => setMessageSendType('single') },
    ]);
  };
  /** Nobody is chosen any more. */
  const close = () => {
    setNavHeaderShow(false);
    setMessageSendType(null);
    setSelectedClients([]);
  };
  return {
    selectedClients,
    messageSendType,
    navHeaderShow,
    choose: (chosen: Recipient[]) => {
      setSelectedClients(chosen);
      checkLimit(chosen, messageSendType);
      dispatch(
        getThread(
          chosen.map(({ id }) => id),
          self,
        ),
      );
    },
    chooseSendType: (mode: SendMode) => {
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
