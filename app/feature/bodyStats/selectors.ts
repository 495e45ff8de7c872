import * as User from '@/base/account/selectors';
import type { RootState } from '@/root/types';

/** Of the client whose entry is open; null for what their profile lacks. */
export const sexOfClient = (state: RootState) => User.sex(state, User.getClientContext(state));
export const ageOfClient = (state: RootState) => User.age(state, User.getClientContext(state));
