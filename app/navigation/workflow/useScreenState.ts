import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import type { RootState } from '@/root/types';
import { ScreenContext } from '@/ui/components/screenContext';
import { updateWorkflowState } from './actions';
import { Workflow } from './selectors';

/** `saved` is what the screen held when the phone ended the app, `save` keeps what it holds now: then it comes back, too. */
export function useScreenState<State extends object>() {
  const store = useStore<RootState>();
  const { key } = useContext(ScreenContext);
  const [saved] = useState(() => {
    const screens = Workflow.screens(store.getState());
    return (key === null ? null : (screens?.[key] ?? null)) as Partial<State> | null;
  });
  return {
    saved,
    save: (state: Partial<State>) => {
      if (key !== null) store.dispatch(updateWorkflowState(state, key));
    },
  };
}

/** Only from the first change on: a form that nobody has touched does not come back. */
export function useOnChange<Value>(value: Value, keep: (value: Value) => void) {
  const last = useRef(value);
  const onChange = useEffectEvent(keep);
  useEffect(() => {
    if (value === last.current) return;
    last.current = value;
    onChange(value);
  }, [value]);
}
