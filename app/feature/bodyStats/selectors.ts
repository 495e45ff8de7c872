import * as User from '@/base/account/selectors';
import type { RootState } from '@/root/types';

/** Null for what a profile lacks. It may also say that this is left open. */
export function sexOf(state: RootState, userID: number): 'male' | 'female' | null {
  const sex = User.sex(state, userID);
  return sex === 'male' || sex === 'female' ? sex : null;
}
