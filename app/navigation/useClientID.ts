import { useContext } from 'react';
import * as User from '@/base/account/selectors';
import { ScreenContext } from '@/ui/components/screenContext';
import { useAppSelector } from '@/ui/store';

/**
 * Whose data a screen shows: those of the client for whom it was opened, else the open account's. Screens put it into the
 * actions that they send, so that no effect has to ask later who is in view by then.
 */
export function useClientID(): number {
  const { clientID } = useContext(ScreenContext);
  return useAppSelector((state) => User.ownerOf(state, clientID));
}
