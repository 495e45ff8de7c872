import type { RootState } from '@/root/types';
import { useAppSelector } from '@/ui/store';

/** Whether what `whileBusy` knows by this name is being waited for. */
export const isBusy = ({ busy }: Pick<RootState, 'busy'>, what: string): boolean => what in busy;
export const useIsBusy = (what: string): boolean => useAppSelector((state) => isBusy(state, what));
