import { useDeferredValue, type ReactNode } from 'react';

/** What lies below the fold of a page. It is drawn right after the page, which shows the sooner for it. */
export const Later = ({ children }: { children: ReactNode }) => useDeferredValue(true, false) && children;
