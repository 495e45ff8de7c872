import * as User from '@/base/account/selectors';
import type { RootState } from '@/root/types';

const ownId = (state: RootState) => User.signedInId(state);

export const Workflow = {
  /** The stack that the signed-in user's work stood on. */
  routeState: (state: RootState) => state.workflowState.byKey[ownId(state)]?.route ?? null,
  state: (state: RootState, key = ownId(state)) => state.workflowState.byKey[key]?.state ?? null,
};
