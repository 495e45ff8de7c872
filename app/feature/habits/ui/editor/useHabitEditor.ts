import { useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { useSave } from '@/base/saving/useSave';
import { returnHome } from '@/navigation/returnHome';
import { useClientID } from '@/navigation/useClientID';
import { useKeptFields } from '@/navigation/workflow/useKept';
import type { RootState } from '@/root/types';
import { closeHabit } from '../../actions';
import * as habitHelpers from '../../habitHelpers';

type Fields = Partial<Parameters<typeof habitHelpers.format>[0]> & { type: string };

/**
 * What the editors of habits share: the plan as it stands in the form, filled up with the usual values, and its save,
 * after which the user is back where the client's plans are.
 */
export function useHabitEditor(begin: () => Fields) {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const userID = useClientID();
  const [atOpening] = useState(() => habitHelpers.format({ userID, ...begin() }));
  const [plan, change] = useKeptFields('plan', atOpening);
  const { save, isSaving } = useSave(() => dispatch(returnHome(store.getState())));
  return {
    plan,
    change,
    save,
    isSaving,
    close: () => dispatch(closeHabit()),
  };
}
