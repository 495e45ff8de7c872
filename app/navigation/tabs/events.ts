import { createEmitter } from '../../core/emitter';
import type { ScreenType } from './reducer';

export const TAB_NAVIGATION = 'tabNavigation';

export interface TabEvent {
  /** The tab that a main screen shows now; absent before the screen was drawn. */
  routeName: string | undefined;
  screenType: ScreenType;
}
type Observer = (event: TabEvent) => void;

const emitter = createEmitter<{ [TAB_NAVIGATION]: TabEvent }>();
const KNOWN = [TAB_NAVIGATION];

function check(type: unknown, observer: unknown): void {
  if (typeof type !== 'string') throw new TypeError(`Type must be a string instead ${typeof type} found`);
  if (!KNOWN.includes(type as typeof TAB_NAVIGATION))
    throw new Error(`Unknow type ${type}. Type must be one of ${KNOWN.join(',')}`);
  if (typeof observer !== 'function')
    throw new TypeError(`observer must be a function instead ${typeof observer} found`);
}

/** Tells at once of every change of a tab. Gives the way to stop. */
export function observe(type: typeof TAB_NAVIGATION, observer: Observer): () => void {
  check(type, observer);
  return emitter.on(type, observer);
}

export const tabNavigation = {
  type: TAB_NAVIGATION,
  navigated: (event: TabEvent) => emitter.emit(TAB_NAVIGATION, event),
} as const;
