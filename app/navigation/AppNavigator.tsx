import { useLayoutEffect } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { onBackButton } from '@/platform/backButton';
import type { RootState } from '@/root/types';
import { useAppSelector } from '@/ui/store';
import { cardClosed, navigateBack, transitionEnded } from './actions';
import { shouldCloseApp } from './reducer';
import { SlidingView } from './SlidingView';
import { StackView } from './StackView';

/** Draws the stack of routes, and lets Android's back button pop it. */
export function AppNavigator() {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const nav = useAppSelector((state) => state.nav);
  // Before the effects of the first screen: who listens last is asked first.
  useLayoutEffect(
    () =>
      onBackButton(() => {
        if (shouldCloseApp(store.getState().nav)) return false;
        dispatch(navigateBack());
        return true;
      }),
    [dispatch, store],
  );
  return (
    <SlidingView>
      <StackView
        nav={nav}
        onClosed={(key) => dispatch(cardClosed(key))}
        onTransitionEnd={() => dispatch(transitionEnded())}
      />
    </SlidingView>
  );
}
