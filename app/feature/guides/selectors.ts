import type { RootState } from '../../root/types';
import * as User from '../account/selectors';

/** False once the signed-in user has closed the guide on this device. */
export const isShowGuide = (state: RootState) => (name: string) => state.guide[User.id(state, true)]?.[name] ?? true;
