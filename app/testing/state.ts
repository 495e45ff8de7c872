import type { LoginResult } from '@/base/account/model';
import { buildRootReducer } from '@/root/slices';
import type { RootState } from '@/root/types';

export type StateParts = { [Name in keyof RootState]?: Partial<RootState[Name]> };

/** The app's state at the first start, with these members laid over their slices. */
export function makeState(parts: StateParts = {}): RootState {
  const initial = buildRootReducer()(undefined, { type: 'initial' });
  const filled = Object.entries(parts).map(([name, part]) => [
    name,
    { ...(initial[name as keyof RootState] as object), ...part },
  ]);
  return { ...initial, ...Object.fromEntries(filled) };
}

const account = (userid: number, accounttype: number): LoginResult => ({
  code: 1,
  userid,
  token: { access_token: `access-${userid}`, refresh_token: `refresh-${userid}`, token_type: 'bearer' },
  accounttype,
  groupID: 7,
  groupname: 'Harbour Gym',
  groupurl: 'harbour',
  message: null,
});

/** Sign-in answers. */
export const trainerAccount = account(1, 1);
export const clientAccount = account(21, 21);
