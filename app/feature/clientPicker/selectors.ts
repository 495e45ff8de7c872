import { isBusy } from '@/base/busy/useIsBusy';
import type { RootState } from '@/root/types';

/** As `usePages` knows the search. */
export const FINDING_PEOPLE = 'people to choose';

/** Whether the list answers this text: an empty one then means that there is nobody. */
export const isAnswered = (state: RootState, text: string): boolean =>
  text !== '' && state.clientPicker.foundBy === text && !isBusy(state, FINDING_PEOPLE);
