import type { RootState } from '@/root/types';
import * as User from '@/base/account/selectors';

/** False once the signed-in user has closed the guide on this device. */
export const isShowGuide = (state: RootState) => (name: string) => state.guide[User.signedInId(state)]?.[name] ?? true;
