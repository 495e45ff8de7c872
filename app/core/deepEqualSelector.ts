import { createSelectorCreator, lruMemoize } from '@reduxjs/toolkit';
import { isDeepEqual } from './isDeepEqual';

/** Selectors that compute again only when a selected input says something else than at the last call. */
export const createDeepEqualSelector = createSelectorCreator({
  memoize: lruMemoize,
  memoizeOptions: { equalityCheck: isDeepEqual },
  argsMemoize: lruMemoize,
});
