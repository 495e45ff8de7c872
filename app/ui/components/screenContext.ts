import { createContext } from 'react';

/** The screen that a component stands in. What it draws above all screens stands in it, too. */
export interface ScreenPlace {
  /** Of the route; null outside all screens. */
  key: string | null;
  /** The client for whom a trainer opened it. */
  clientID?: number | undefined;
  /** Another screen lies over it. */
  isCovered: boolean;
  /** It lies above the screen, and mostly closes before it. */
  isSheet?: true;
}

export const ScreenContext = createContext<ScreenPlace>({ key: null, isCovered: false });
