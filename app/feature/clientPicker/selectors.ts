import type { RootState } from '@/root/types';

/** Whether the list answers this text: an empty one then means that there is nobody. */
export const isAnswered = ({ clientPicker: { foundBy, inProgress } }: RootState, text: string): boolean =>
  text !== '' && foundBy === text && !inProgress;
