import * as User from '@/base/account/selectors';
import type { RootState } from '@/root/types';

/** Of the client whose entry is open; null for what their profile lacks. It may also say that this is left open. */
export function sexOfClient(state: RootState): 'male' | 'female' | null {
  const sex = User.sex(state, User.getClientContext(state));
  return sex === 'male' || sex === 'female' ? sex : null;
}
export const ageOfClient = (state: RootState) => User.age(state, User.getClientContext(state));
