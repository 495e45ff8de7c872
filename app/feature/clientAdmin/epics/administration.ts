import type { Action, StateReader } from '@/base/effects/epic';
import { closeSession } from '@/base/session/actions';
import { reloadClientList } from '@/feature/clients/actions';
import { getUserProfiles } from '@/feature/profile/actions';
import { navigateBack } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import type { RootState } from '@/root/types';

/** Called before a request that may end a client's account. Afterwards it leaves that one's profile and account. */
export function leavingClient(store: StateReader<RootState>, userID: number): () => Action[] {
  const isShown = watchTop(store, 'Profile');
  return () => [
    ...(isShown() ? [navigateBack()] : []),
    ...(store.getState().session.userid === userID ? [closeSession()] : []),
  ];
}

/** What is shown of a client who was changed. */
export const reload = (userID: number): Action[] => [getUserProfiles([userID]), reloadClientList()];
