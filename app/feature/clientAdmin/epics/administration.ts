import { defer, EMPTY, of, type Observable } from 'rxjs';
import type { Action, StateReader } from '@/base/effects/epic';
import { closeSession } from '@/base/session/actions';
import { getUserProfiles } from '@/feature/profile/actions';
import type { RootState } from '@/root/types';
import { reloadClientList } from '@/feature/clients/actions';

type Store = StateReader<RootState>;

/** Leaves the account in which the trainer was then, and no other. */
export const leaveSessionOf = (store: Store, then: RootState): Observable<Action> =>
  defer(() => {
    const { userid } = then.session;
    return userid && store.getState().session.userid === userid ? of(closeSession()) : EMPTY;
  });

/** What is shown of a client who was changed. */
export const reload = (userID: number): Action[] => [getUserProfiles([userID]), reloadClientList()];
