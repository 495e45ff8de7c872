import { backToFirst } from '@/navigation/backToFirst';
import type { RootState } from '@/root/types';

/** From a habit that was saved or deleted to where the client's plans are: not always inside the client's account. */
export const returnHome = (state: Pick<RootState, 'nav'>) => backToFirst(state, 'SessionMain', 'AllGoals');
