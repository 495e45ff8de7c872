import { createEmitter, createObserve } from '@/core/emitter';
import type { ScreenType } from './reducer';

export const TAB_NAVIGATION = 'tabNavigation';

export interface TabEvent {
  /** The tab that a main screen shows now; absent before the screen was drawn. */
  routeName: string | undefined;
  screenType: ScreenType;
}

const emitter = createEmitter<{ [TAB_NAVIGATION]: TabEvent }>();

/** Tells at once of every change of a tab. Gives the way to stop. */
export const observe = createObserve(emitter, TAB_NAVIGATION);

export const tabNavigation = {
  type: TAB_NAVIGATION,
  navigated: (event: TabEvent) => emitter.emit(TAB_NAVIGATION, event),
} as const;
