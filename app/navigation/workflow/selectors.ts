import * as User from '@/base/account/selectors';
import type { RootState } from '@/root/types';

const own = (state: RootState) => state.workflowState.byKey[User.signedInId(state)];

export const Workflow = {
  /** The stack that the signed-in user's work stands on. */
  routeState: (state: RootState) => own(state)?.route ?? null,
  state: (state: RootState) => own(state)?.state ?? null,
  screens: (state: RootState) => own(state)?.screens ?? null,
};
