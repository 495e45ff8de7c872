import { useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { useSave } from '@/base/saving/useSave';
import { navigateBack } from '@/navigation/actions';
import { useClientID } from '@/navigation/useClientID';
import type { RootState } from '@/root/types';
import { leaveEditor } from '../../leaveEditor';
import { getGoalsFromState } from '../../selectors';

/** What the editors of goals share: whose goal it is, and the way back once it is saved. */
export function useGoalEditor(id?: number) {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const userID = useClientID();
  // As it was when the editor opened: the list may be loaded anew meanwhile.
  const [goal] = useState(() => getGoalsFromState(store.getState(), userID).find((known) => known.id === id));
  const { save, isSaving } = useSave(() => dispatch(leaveEditor(store.getState())));
  return { userID, goal, save, isSaving, close: () => dispatch(navigateBack()) };
}
