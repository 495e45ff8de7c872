import { useContext, useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import * as User from '@/base/account/selectors';
import { useOnChange, useScreenState } from '@/navigation/workflow/useScreenState';
import type { RootState } from '@/root/types';
import { ScreenContext } from '@/ui/components/screenContext';
import { useAppSelector } from '@/ui/store';
import { keepDraft } from '../../actions';

/**
 * The text of a field. What its user wrote in this place and did not send is there again, also after a restart. Without a
 * place it belongs to the screen, and comes back with that.
 */
export function useDraft(place: string | undefined) {
  const store = useStore<RootState>();
  const self = useAppSelector(User.signedInId);
  const draftID = place && self ? `${self} ${place}` : '';
  // Not followed: each key would draw the field twice.
  const findDraft = () => store.getState().unsent.drafts[draftID] ?? '';
  const { isCovered } = useContext(ScreenContext);
  const { saved, save } = useScreenState<{ text: string }>();
  const [text, setText] = useState(() => findDraft() || (saved?.text ?? ''));
  useOnChange(draftID ? '' : text, (own) => save({ text: own || undefined }));
  const [last, setLast] = useState({ draftID, isCovered });
  if (draftID !== last.draftID || isCovered !== last.isCovered) {
    setLast({ draftID, isCovered });
    // The same place may have been open above, and the text sent from there.
    const isBack = last.isCovered && draftID !== '';
    if (text === '' || isBack) setText(findDraft());
  }
  useEffect(() => {
    if (draftID) store.dispatch(keepDraft({ draftID, text }));
  }, [store, draftID, text]);
  return [text, setText] as const;
}
