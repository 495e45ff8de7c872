import * as User from '@/base/account/selectors';
import type { RootState } from '@/root/types';
import type { LocationRecord } from './model';

const UNKNOWN: LocationRecord = {};

/** That of the open account. */
export const openLocation = (state: RootState): LocationRecord => state.location[User.openAccountId(state)] ?? UNKNOWN;
