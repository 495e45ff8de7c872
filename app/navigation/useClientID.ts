import { createContext, useContext } from 'react';
import * as User from '@/base/account/selectors';
import { useAppSelector } from '@/ui/store';

/** The client for whom a trainer opened the screen that a component stands in. */
export const ClientContext = createContext<number | undefined>(undefined);

/**
 * Whose data a screen shows: those of the client for whom it was opened, else the open account's. Screens put it into the
 * actions that they send, so that no effect has to ask later who is in view by then.
 */
export function useClientID(): number {
  const clientID = useContext(ClientContext);
  return useAppSelector((state) => (User.isTrainer(state) && clientID) || User.openAccountId(state));
}
