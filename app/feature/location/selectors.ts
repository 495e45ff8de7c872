import * as User from '@/base/account/selectors';
import type { RootState } from '@/root/types';
import type { LocationRecord } from './model';

/** Not everybody has a place to go to. The business's pages on the web are shown all the same. */
const UNKNOWN: LocationRecord = { type: 'online' };

/** That of the open account. */
export const openLocation = (state: RootState): LocationRecord => state.location[User.openAccountId(state)] ?? UNKNOWN;
